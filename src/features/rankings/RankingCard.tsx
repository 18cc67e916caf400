/*
 * Draws one entry of a personal or club ranking as a pressable card. The same row object goes down
 * to the small components: the place and its change on the left, picture, trophy and name in the
 * middle, the score on the right. A filled `member_idx` makes the entry a person and otherwise it
 * is treated as a club, which decides the target of a press, the picture, the name and the wording
 * of the guide. The guide hangs over the top of the own card and holds its own closed state.
 */
import { useState } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { asset, dummy, picture } from "@/core/utils/images";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";
import { Touch } from "@/ui/Touch";

import { Bubble, ChangeArrow, Trophy } from "./drawings";
import { minimums, oneDecimal } from "./rules";
import type { RankingRow } from "./types";

interface RowProps {
  ranking: RankingRow;
}

/** A member or a club of a ranking. */
export function RankingCard({ ranking }: RowProps) {
  // A missing `percent`, or the number 0, prints as "-" with the percent sign still after it.
  const { member_idx, club_idx, percent, tier, average } = ranking;
  // Zero stands for no place. It prints as "-", and Trophy then looks up index -1 and draws
  // nothing.
  const place = Number(ranking.ranking ?? 0);
  // The flag is a string, so a plain truth test would take "F" for the own row too.
  const isOwn = ranking.is_me === "T";

  function open() {
    // The member id is tested first, so a row that carries both ids opens the person. With
    // neither, a press does nothing.
    if (member_idx) navigate("MembersShow", { member_idx: String(member_idx) });
    else if (club_idx) navigate("ClubsNavigation", { club_idx });
  }

  // The guide is a sibling of the button, not its child, so closing it is no press on the card and
  // it doesn't shrink along with the card. The three columns share the width as 1.35 to 1.65 to
  // 1.1.
  return (
    <View testID="ranking" style={classes("mx-30 mb-20")}>
      <ScaleButton
        scale={0.98}
        style={[
          classes("h-156 flex-row align-center px-20 rounded-20 border-1 bg-white"),
          classes(isOwn ? "border-black" : "border-white"),
        ]}
        onPress={open}
      >
        <View style={[classes("align-flex-start gap-6"), { flex: 1.35 }]}>
          <Base size={30} isBold numberOfLines={1}>
            {place ? KrCurrency(place) : "-"}{" "}
            <Base size={30} isBold color={palette.blue}>
              ({percent ? oneDecimal(percent) : "-"}
              <Base size={20} isBold color={palette.blue}>
                %
              </Base>
              )
            </Base>
          </Base>
          <View
            style={classes("flex-row flex-center gap-10 h-34 px-15 ml-n6 rounded-10 bg-gray400")}
          >
            <Increment ranking={ranking} />
          </View>
        </View>
        <View style={[classes("flex-row align-center gap-12 pl-8"), { flex: 1.65 }]}>
          <RowPicture ranking={ranking} />
          <Trophy place={place} />
          {/* A long name may reach into the score column, whose text is narrower than it is. */}
          <View style={classes("flex mr-n48")}>
            <Base size={30} isBold numberOfLines={2} style={classes("lh-38")}>
              {member_idx ? ranking.nick_name : ranking.club_name}
            </Base>
            {tier ? (
              <Base size={22} color={palette.gray200}>
                {tier}
              </Base>
            ) : null}
          </View>
        </View>
        <View style={[classes("align-flex-end"), { flex: 1.1 }]}>
          <Base size={40} isBold color={scoreColor(average)}>
            {oneDecimal(average)}
          </Base>
          <Base size={30} style={classes("mt-n8")}>
            {ranking.game_count ?? 0}G
          </Base>
        </View>
      </ScaleButton>
      {isOwn && ranking.visibleGuide && <Guide ranking={ranking} />}
    </View>
  );
}

function Increment({ ranking: { ranking, rankingInc } }: RowProps) {
  // Null together with a place marks a new entry. This has to come before the next test, because
  // Number(null) is 0 and would draw the dash.
  if (rankingInc === null && Number(ranking)) return <Base color={palette.red}>new</Base>;
  // Zero, undefined, and null without a place all end in the flat dash. Below this line the change
  // is a nonzero number: -3 gives the downward arrow and a 3.
  if (!Number(rankingInc)) return <View style={classes("w-12 h-2 bg-black")} />;
  return (
    <>
      <ChangeArrow isUp={Number(rankingInc) > 0} />
      <Base size={22} isBold>
        {Math.abs(Number(rankingInc))}
      </Base>
    </>
  );
}

function RowPicture({ ranking }: RowProps) {
  // The lazy initialiser runs once per mounted card, so a club keeps the same placeholder through
  // later renders. The hook stands before the branch, as it must run for members too.
  const [placeholder] = useState(() => dummy("club"));
  return ranking.member_idx ? (
    <Picture
      source={picture(ranking)}
      fallback={picture()}
      style={classes("w-72 h-72 rounded-36")}
    />
  ) : (
    <Picture
      source={ranking.symbol && asset(ranking.symbol, { w: 300 })}
      fallback={placeholder}
      style={classes("w-76 h-76 rounded-8")}
    />
  );
}

/** Tells how far the own row still is from a place. */
function Guide({ ranking }: RowProps) {
  // Closing lasts as long as this component stays mounted. RankingList puts the filter into the
  // key of the own cards, so another region or gender mounts a new guide, open again.
  const [isVisible, setVisible] = useState(true);
  if (!isVisible) return null;

  const { member_idx, game_count, moim_count, club_member_count } = ranking;
  return (
    <View style={classes("absolute top-n75 left-25 w-413 h-127 pt-18 pl-38")}>
      <Bubble />
      <Base size={22} color={palette.white} style={classes("lh-32")}>
        랭킹산정 기준 충족시 노출됩니다.
      </Base>
      <Base size={22} color={palette.cyan} style={classes("lh-32")}>
        {member_idx
          ? `게임수 ${game_count ?? 0}/${minimums.games}`
          : `정모횟수 ${moim_count ?? 0}/${minimums.meetings}, 클럽원수 ${club_member_count ?? 0}/${minimums.members}`}
      </Base>
      <Touch
        aria-label="안내 닫기"
        hitSlop={vw(18)}
        style={classes("absolute top-18 right-19 w-30 h-30 rounded-15 flex-center bg-black")}
        onPress={() => setVisible(false)}
      >
        <SmallIcon type="times" fill={palette.white} size={vw(14)} />
      </Touch>
    </View>
  );
}
