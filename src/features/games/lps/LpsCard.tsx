/*
 * Lays out one record's lane games as a card: a band with date and place, the bowler beside the
 * totals, and the games in a scroll area of fixed height. It computes no figures, since the
 * summary brings them ready. LpsRecordModal places it inside the view that is captured for
 * sharing.
 */
import { ScrollView, View } from "react-native";

import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import type { ClubMember, GameSchedule } from "@/features/clubs/types";
import { Band, LaneGames, TotalsLine } from "@/features/records/shared/recordCard";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";

import type { LaneSummary } from "./summary";

export interface LpsCardProps {
  game: GameSchedule;
  /** Whose record it is. */
  clubMember: Pick<ClubMember, "clubNickName" | "userId" | "user">;
  summary: LaneSummary;
}

export function LpsCard({
  game,
  clubMember,
  summary: { average, sum, figures, games },
}: LpsCardProps) {
  // A missing club or centre name becomes an empty string, so the band never prints "undefined". A
  // null user is turned into undefined before it goes to picture.
  return (
    <View style={classes("bg-slate50")}>
      <Band
        date={game.gameDate}
        place={`${game.club?.clubName ?? ""} | ${game.centerName ?? ""}`}
      />
      <View style={classes("flex-row align-center gap-16 px-30 py-24")}>
        <Picture
          source={picture(clubMember.user ?? undefined)}
          style={classes("w-72 h-72 rounded-36")}
        />
        <Base size={28} isBold numberOfLines={2} style={classes("flex")}>
          {clubMember.clubNickName}
        </Base>
        <TotalsLine average={average} sum={sum} gameCount={figures.game_count} />
      </View>
      <ScrollView persistentScrollbar style={classes("h-580")}>
        <LaneGames figures={figures} games={games} />
      </ScrollView>
    </View>
  );
}
