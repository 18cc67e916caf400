/*
 * Draws one row of the club list as a card that opens the club when pressed. The row is first
 * turned into the shape that the shared outline takes, which then draws it with the member count
 * and the distance.
 */
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import type { CardClub } from "@/ui/cards/club";
import { ClubOutline, MemberCount } from "@/ui/cards/ClubCard";
import { ScaleButton } from "@/ui/ScaleButton";

import { Distance } from "../shared/Distance";
import type { ClubListRow } from "./types";

export function ClubCardv2({ row }: { row: ClubListRow }) {
  // The spread comes first, so the fields named after it win, while those such as `symbol` keep
  // their own names.
  const club: CardClub = {
    ...row,
    club_idx: String(row.id),
    club_name: row.clubName,
    center_name: row.centerName,
    category: row.categories?.map((item_value) => ({ item_value })),
    member_count: row.members,
    club_avr: row.average,
    club_game_count: row.games,
  };
  // Null becomes 0, and undefined or unreadable text becomes NaN; neither is above 0, so the
  // corner stays empty. "1.5" is shown.
  const distance = Number(row.distance) > 0 && (
    <View style={classes("flex-row align-center gap-6 pr-6")}>
      <Distance km={row.distance} />
    </View>
  );

  return (
    <ScaleButton
      scale={0.98}
      style={classes("mb-8 p-24 rounded-20 bg-white")}
      pressedStyle={classes("bg-slate100")}
      onPress={() => navigate("ClubsNavigation", { club_idx: club.club_idx })}
    >
      <ClubOutline
        club={club}
        regionGap=" "
        badge={<MemberCount club={club} />}
        corner={distance}
      />
    </ScaleButton>
  );
}
