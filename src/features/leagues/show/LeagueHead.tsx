/*
 * Draws the upper part of a competition's page: the gradient with back button, picture and title,
 * the card with the center's address, and the tags. The three exported components each take what
 * they need of the same league and are stacked by the page. Only the admin button asks the server
 * for something of its own. The gradient's bottom padding and the card's negative margin belong
 * together, since the card lies partly over the gradient.
 */
import { useQuery } from "@tanstack/react-query";
import { View, type PressableProps } from "react-native";

import { wasAnswered } from "@/core/api/client";
import { goBackOrHome, navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { copyText } from "@/core/utils/copyText";
import { Base } from "@/ui/Base";
import { HeaderBar } from "@/ui/headers/HeaderBar";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import { LeagueGradient } from "../LeagueGradient";
import type { League } from "../types";
import { isAdminQuery } from "./queries";
import { ZoomableImage } from "./ZoomImage";

export function LeagueHead({ league: { id, title, image } }: { league: League }) {
  return (
    <LeagueGradient style={classes("rounded-bottom-left-60 rounded-bottom-right-60 pb-140")}>
      <HeaderBar style={classes("bg-transparent justify-between")}>
        <ScaleButton aria-label="뒤로" scale={1.1} hitSlop={12} onPress={goBackOrHome}>
          <DefaultIcon type="back" fill={palette.white} />
        </ScaleButton>
        <LeagueAdminButton
          leagueId={id}
          onPress={() => navigate(["LeagueNavigation", "Management"], { leagueId: id, title })}
        />
      </HeaderBar>
      <View style={classes("flex-row align-center gap-30 px-30 pt-10")}>
        <ZoomableImage urls={[image]} className="w-160 h-160 rounded-30" />
        <Base role="heading" size={40} isBold wordBreak numberOfLines={3} color={palette.white}>
          {title}
        </Base>
      </View>
    </LeagueGradient>
  );
}

function LeagueAdminButton(props: { leagueId: number } & Pick<PressableProps, "onPress">) {
  // An error that the server itself has answered hides the button even if an earlier true is still
  // cached, while a lost connection keeps it. Before the first answer isAdmin is undefined, and
  // nothing is drawn.
  const { data: isAdmin, isError, error } = useQuery(isAdminQuery(props.leagueId));
  // Without an answer the last one stands.
  if (!isAdmin || (isError && wasAnswered(error))) return null;
  return (
    <ScaleButton hitSlop={12} onPress={props.onPress}>
      <Base size={30} isBold color={palette.white}>
        대회관리
      </Base>
    </ScaleButton>
  );
}

export function LeagueMainCenter({ center }: Pick<League, "center">) {
  function copyAddress() {
    void copyText(center.address, "복사되었습니다.");
  }

  // The margin of -110 lifts half of the card's height of 220 over the gradient. Of the gradient's
  // bottom padding of 140, that leaves 30 between the title row and the card. A change to one of
  // these numbers needs the others checked.
  return (
    <View
      style={classes(
        "flex-row align-center gap-20 h-220 mt-n110 px-40 bg-white rounded-40 shadow2",
      )}
    >
      <View style={classes("flex gap-8")}>
        <Base size={32} isBold numberOfLines={1}>
          {center.name}
        </Base>
        <Base size={28} color={palette.stone700} numberOfLines={3}>
          {center.address}
        </Base>
      </View>
      <ScaleButton
        style={classes("h-70 px-26 rounded-35 bg-slate100 flex-center")}
        onPress={copyAddress}
      >
        <Base isBold>주소복사</Base>
      </ScaleButton>
    </View>
  );
}

export function LeagueTags({ tags }: Pick<League, "tags">) {
  // Returning null, rather than an empty row, also spares the page the gap it puts between its
  // children.
  if (!tags?.length) return null;
  // The background comes from the data, so it is a plain style set after the classes. With || an
  // empty colour falls back to white just as null does.
  return (
    <View style={classes("flex-row flex-wrap gap-16")}>
      {tags.map(({ id, title, colorText, colorBackground }) => (
        <View
          key={id}
          style={[
            classes("nw-180 h-70 px-24 rounded-35 flex-center"),
            { backgroundColor: colorBackground || palette.white },
          ]}
        >
          <Base size={28} color={colorText} numberOfLines={1}>
            {title}
          </Base>
        </View>
      ))}
    </View>
  );
}
