/*
 * Draws one row of an entrant list: number, name with handicaps, birth and phone, then the
 * average. The place goes on unchanged to EntryRow, which turns it into the number and the rounded
 * ends.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { Average, EntryRow, NameAndHandicaps, type RowPlace } from "./entryPieces";
import { formatBirth } from "./format";
import type { LeagueGroupMember } from "./types";

interface MemberCardProps extends RowPlace {
  item: LeagueGroupMember;
  /** The short form, without date of birth and phone number. */
  onlyShowHandi?: boolean;
}

/**
 * Empty parts are dropped before the join, so a member without a phone shows the date alone, with
 * no stray slash.
 */
export function MemberCard({ item, onlyShowHandi = false, ...place }: MemberCardProps) {
  return (
    <EntryRow {...place} isCompact={onlyShowHandi}>
      <View style={classes("flex gap-4")}>
        <NameAndHandicaps entry={item} />
        {!onlyShowHandi && (
          <Base selectable color={palette.stone700}>
            {[formatBirth(item.birth), item.phone].filter(Boolean).join(" / ")}
          </Base>
        )}
      </View>
      <Average average={item.average} />
    </EntryRow>
  );
}
