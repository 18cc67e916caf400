/*
 * Holds the choice of which games a member's page lists, and draws the chips that change it. The
 * hook is called by the page, which passes its result both to this header and to the game list.
 * The chips keep no state: a press goes out through `onChange` and returns as a new `filter`.
 */
import { useState } from "react";
import { View } from "react-native";

import type { MemberClub } from "@/core/member/types";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

import type { RecordType } from "../types";

interface Filter {
  type: RecordType;
  /** With the type "club". */
  club?: MemberClub;
}

/**
 * One shared object, so falling back to it gives the same reference at every render.
 */
const everything: Filter = { type: "all" };

/** The filter goes back to "all" when other clubs arrive, not when one of them has news. */
export function useRecordFilter(clubs: MemberClub[] | undefined) {
  // Clubs 3 and 8 give "3,8". A renamed club leaves that as it is, while a new club 12 makes it
  // "3,8,12". Before the profile arrives it is undefined, which differs from the empty text of a
  // member without clubs.
  const clubIds = clubs?.map(({ club_idx }) => club_idx).join();
  // The ids are stored with the choice and compared while rendering, so no effect is needed and no
  // render shows the games of an outdated filter. If the former ids return, so does the choice.
  const [chosen, setChosen] = useState({ clubIds, filter: everything });
  return {
    filter: chosen.clubIds === clubIds ? chosen.filter : everything,
    // A club is kept only with the type "club"; with other types it would upset the comparison
    // that marks the active chip.
    onChangeTab: (type: RecordType, club?: MemberClub) =>
      setChosen({ clubIds, filter: type === "club" ? { type, club } : { type } }),
  };
}

interface RecordFilterProps {
  clubs: MemberClub[];
  filter: Filter;
  onChange: (type: RecordType, club?: MemberClub) => void;
}

/** The header of the game list: which games it shows. */
export function RecordFilter({ clubs, filter, onChange }: RecordFilterProps) {
  const chip = (label: string, type: RecordType, club?: MemberClub) => {
    // Chips without a club compare undefined with undefined, so their type alone decides. Club
    // chips share one type and differ by id: with club 8 chosen, chip 8 lights up and chip 3 does
    // not.
    const isActive = filter.type === type && filter.club?.club_idx === club?.club_idx;
    const rest = type === "practice" ? "bg-light-pink" : "bg-gray400";
    return (
      <ScaleButton
        key={`${type}-${club?.club_idx}`}
        role="tab"
        aria-selected={isActive}
        onPress={() => onChange(type, club)}
        style={classes(`h-70 px-28 rounded-35 flex-center xw-660 ${isActive ? "bg-blue" : rest}`)}
      >
        <Base size={24} numberOfLines={1} color={isActive ? palette.white : palette.black}>
          {label}
        </Base>
      </ScaleButton>
    );
  };

  return (
    <View
      style={classes(
        "px-30 pt-30 pb-24 gap-24 bg-white shadow2 rounded-bottom-left-20 rounded-bottom-right-20",
      )}
    >
      <Base size={34} isBold>
        나의기록
      </Base>
      <View role="tablist" style={classes("flex-row flex-wrap gap-12")}>
        {chip("전체", "all")}
        {clubs.length > 0 && chip("클럽전체", "all-clubs")}
        {clubs.map((club) => chip(club.club_name, "club", club))}
        {chip("연습게임", "practice")}
      </View>
    </View>
  );
}
