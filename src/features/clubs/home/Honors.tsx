/*
 * Lists up to three hall of fame entries of a club under a heading that opens the full list.
 * Honors loads them with honorsQuery, and HonorCardv2 renames the fields of each entry to those
 * the shared HonorCard takes. A failed first load shows a retry in place of the cards.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { HonorCard } from "@/features/rankings/shared/HonorCard";
import { Base } from "@/ui/Base";
import { FailedSection } from "@/ui/lists/FailedSection";

import { honorsQuery } from "./queries";
import { SectionLink } from "./SectionLink";
import type { Honor } from "./types";

/** The latest entries of the club's hall of fame. */
export function Honors({ clubId }: { clubId: number }) {
  // isLoadingError is true only when the request failed and there is no earlier data, so a failed
  // refresh keeps the cards on screen. The default list lets the code below map and count without
  // checking for undefined.
  const { data: honors = [], isLoadingError, refetch } = useQuery(honorsQuery(clubId));

  return (
    <View style={classes("pt-58 gap-30")}>
      <SectionLink
        caption="명예의 전당"
        title="#우리 클럽 최고!! #HOF"
        onPress={() => navigate(["ClubsNavigation", "HonorsIndex"], { club_idx: String(clubId) })}
      />
      <View style={classes("p-30 gap-20 bg-slate50")}>
        {honors.map((honor) => (
          <HonorCardv2 key={honor.id} honor={honor} />
        ))}
        {isLoadingError && (
          <FailedSection onRetry={() => void refetch()}>
            명예의 전당을 불러오지 못했습니다.
          </FailedSection>
        )}
        {!isLoadingError && honors.length === 0 && (
          <View style={classes("h-100 flex-center")}>
            <Base size={26} color={palette.gray200}>
              등록된 회원 정보가 없습니다.
            </Base>
          </View>
        )}
      </View>
    </View>
  );
}

/** The card of the full hall of fame, which reads the other host's names. */
function HonorCardv2({ honor }: { honor: Honor }) {
  // Two names change meaning on the way: `series` becomes `honor`, and `score` becomes
  // `honor_score`. A scoreList of "234,245,256" becomes three objects whose scores are still
  // strings. The check before the split matters, because splitting an empty string gives one empty
  // entry rather than none.
  return (
    <HonorCard
      honor={{
        member_idx: honor.memberId,
        picture: honor.picture,
        club_nick_name: honor.clubNickName,
        member_name: honor.memberName,
        club_name: honor.clubName,
        honor: honor.series,
        type: honor.type,
        title: honor.title,
        center_name: honor.centerName,
        game_date: honor.gameDate,
        honor_score: honor.score,
        honor_game_list: honor.scoreList
          ? honor.scoreList.split(",").map((score) => ({ score }))
          : [],
      }}
    />
  );
}
