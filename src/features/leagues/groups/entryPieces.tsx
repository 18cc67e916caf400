/*
 * Shared pieces for the lists of entrants. entryList makes the list's props and works out each
 * row's place, and the card that it renders passes this place on to EntryRow. NameAndHandicaps and
 * Average fill a row from the entry's own values.
 */
import type { ReactElement, ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";

import { formatAverage } from "./format";
import type { LeagueGroupMember } from "./types";

export interface RowPlace {
  /** From 0. */
  index: number;
  /**
   * In a list of one entry, both this and isLast are true, and the row is rounded at both ends.
   */
  isFirst: boolean;
  isLast: boolean;
}

/** The properties that the lists of entrants share. */
export function entryList<Entry extends Pick<LeagueGroupMember, "id">>(
  entries: Entry[],
  renderEntry: (entry: Entry, place: RowPlace) => ReactElement,
) {
  // The last row is found by the length of the entries given to this call, so data and renderItem
  // must come from the same call, or the wrong row would be rounded.
  return {
    data: entries,
    // With the id as key, and not the index, a row stays tied to its entrant when the sort
    // changes.
    keyExtractor: ({ id }: Entry) => String(id),
    // Of three entries, index 0 is first, index 2 is last and index 1 is neither.
    renderItem: ({ item, index }: { item: Entry; index: number }) =>
      renderEntry(item, { index, isFirst: index === 0, isLast: index === entries.length - 1 }),
    maintainVisibleContentPosition: { disabled: true },
    contentContainerStyle: classes("px-30 pb-100"),
  };
}

/** A numbered white row; consecutive ones read as one card. */
export function EntryRow({
  index,
  isFirst,
  isLast,
  isCompact = false,
  children,
}: RowPlace & { isCompact?: boolean; children: ReactNode }) {
  // The number shown is the index plus one, so it follows the present order of the list and says
  // nothing lasting about the entrant.
  return (
    <View
      role="listitem"
      style={[
        classes(`flex-row align-center gap-24 px-30 bg-white ${isCompact ? "py-16" : "py-26"}`),
        isFirst && classes("rounded-top pt-30"),
        isLast && classes("rounded-bottom pb-30"),
      ]}
    >
      <View style={classes("w-72 h-72 rounded-20 flex-center bg-slate50")}>
        <Base size={28} isBold color={palette.stone700}>
          {index + 1}
        </Base>
      </View>
      {children}
    </View>
  );
}

/** The name with the side game's mark, and the handicaps below. */
export function NameAndHandicaps({ entry }: { entry: LeagueGroupMember }) {
  // Missing handicaps become an empty list, and then the line below the name is left out. A kind
  // with an empty value is skipped when drawn. A score below 0 is blue; 0 and above are red.
  const handicaps = Object.entries(entry.handicaps ?? {});
  return (
    <View style={classes("gap-4")}>
      <View style={classes("flex-row align-center gap-10")}>
        <Base size={30} isBold numberOfLines={1} wordBreak>
          {entry.name}
        </Base>
        {!!entry.side && (
          <View
            role="img"
            aria-label="사이드 참가"
            style={classes("w-32 h-32 rounded-16 flex-center bg-red")}
          >
            <Base size={20} isBold color={palette.white}>
              S
            </Base>
          </View>
        )}
      </View>
      {handicaps.length > 0 && (
        <View style={classes("flex-row flex-wrap")}>
          {handicaps.map(
            ([kind, handicap]) =>
              handicap && (
                <Base key={kind} color={palette.dark100} style={classes("mr-12")}>
                  · {handicap.text}{" "}
                  <Base color={handicap.score < 0 ? palette.blue : palette.red}>
                    {handicap.score}
                  </Base>
                </Base>
              ),
          )}
        </View>
      )}
    </View>
  );
}

/**
 * The colour is chosen from the unrounded average, while the text has one decimal, or a dash if
 * there is no number.
 */
export function Average({ average }: Pick<LeagueGroupMember, "average">) {
  return (
    <Base size={34} isBold color={scoreColor(average)}>
      {formatAverage(average)}
    </Base>
  );
}
