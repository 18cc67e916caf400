/*
 * Draws one hall of fame entry as a card that leads to MembersShow for its member. The numeric
 * type decides on the official mark, the color, the club line and the icon, while honor decides
 * between the badge of a perfect game and the score of a series. KindIcon and Series work from the
 * values that HonorCard has derived.
 */
import dayjs from "dayjs";
import { Fragment } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import type { Honor } from "../types";
import { OfficialMark, PerfectBadge, SeriesMedal } from "./medals";

interface HonorCardProps {
  honor: Honor;
  style?: StyleProp<ViewStyle>;
}

/** An entry of the hall of fame. It has no margins of its own. */
export function HonorCard({ honor, style }: HonorCardProps) {
  // The comparisons below are strict, so a type sent as "1" must become a number first. Types 1
  // and 2 show the club's name; 3 doesn't, nor does an undefined type, since NaN < 3 is false.
  const type = Number(honor.type);
  const isPerfect = honor.honor === "perfect";
  const color = type === 1 ? palette.red : palette.blue;

  // Whitespace in the title becomes non-breaking, so a line no longer breaks between its words.
  // center_name is tested with a ternary because && would leave an empty string directly inside a
  // View, and React Native wants text inside a text component.
  return (
    <ScaleButton
      testID="honor"
      scale={0.98}
      style={[
        classes("h-274 flex-row align-center pl-30 rounded-20 bg-white"),
        classes(isPerfect ? "pr-30" : "pr-10"),
        style,
      ]}
      onPress={() => navigate("MembersShow", { member_idx: String(honor.member_idx) })}
    >
      {type === 1 && <OfficialMark />}
      <View>
        <Picture
          source={picture(honor)}
          fallback={picture()}
          style={classes("w-100 h-100 rounded-50")}
        />
        <SeriesMedal honor={honor.honor} />
      </View>
      <View style={classes("flex ml-20 mr-10")}>
        <Base size={32} isBold numberOfLines={1} style={classes("lh-44")}>
          {honor.club_nick_name}({honor.member_name})
        </Base>
        {type < 3 && (
          <Base numberOfLines={1} style={classes("lh-32")}>
            {honor.club_name}
          </Base>
        )}
        <View style={classes("flex-row gap-6")}>
          <View style={classes("h-32 justify-center")}>
            <KindIcon type={type} />
          </View>
          <Base color={palette.gray200} numberOfLines={2} style={classes("flex lh-32")}>
            {honor.title?.replace(/\s/g, "\u00a0")}
          </Base>
        </View>
        {honor.center_name ? (
          <Base color={palette.gray700} numberOfLines={2} style={classes("lh-32")}>
            {honor.center_name}
          </Base>
        ) : null}
        <Base color={palette.blue} style={classes("lh-32")}>
          {dayjs(honor.game_date).format("YY’ MM’ DD")}
        </Base>
      </View>
      {isPerfect ? <PerfectBadge color={color} /> : <Series honor={honor} color={color} />}
    </ScaleButton>
  );
}

/**
 * Any type other than 1 and 2 ends at the practice icon, NaN included.
 */
function KindIcon({ type }: { type: number }) {
  if (type === 1) return <SmallIcon type="users" fill={palette.red} />;
  if (type === 2) return <SmallIcon type="thunder" fill={palette.green} size={vw(18)} />;
  return <SmallIcon type="practice" fill={palette.blue} size={vw(18)} />;
}

/**
 * The score is rounded down, so 712.5 shows as 712.
 */
function Series({ honor, color }: { honor: Honor; color: string }) {
  // Without a game list the array is empty, and the whole box is dropped instead of leaving an
  // empty frame. The divider stands before each game but the first, so three games have two
  // dividers.
  const games = honor.honor_game_list ?? [];
  return (
    <View style={classes("align-center")}>
      <Base size={55} isBold color={color}>
        {Math.floor(Number(honor.honor_score))}
      </Base>
      {games.length > 0 && (
        <View
          style={classes("flex-row align-center h-44 px-14 rounded-25 border-2 border-gray100")}
        >
          {games.map(({ score }, index) => (
            <Fragment key={index}>
              {index > 0 && <View style={classes("w-2 h-10 mx-10 bg-gray100")} />}
              <Base size={22} isBold color={scoreColor(score)}>
                {score}
              </Base>
            </Fragment>
          ))}
        </View>
      )}
    </View>
  );
}
