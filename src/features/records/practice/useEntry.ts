import { useRef, useState } from "react";
import type { UseFormReturn } from "react-hook-form";

import { messageOf } from "@/core/api/client";
import { haptics } from "@/core/haptics";
import { flash } from "@/core/utils/flash";

import type { PracticeFields } from "./form";
import { type FoundGame, readGame } from "./foundGames";
import { fetchLanes, searchLaneGames } from "./queries";
import type { Center } from "./types";

/** "general": scores are typed. "lps": games are picked from those of the centre's lane machines. */
export type Mode = "general" | "lps";

/** Why there are no lane games to pick from: the centre has no such machines, or the search found none. */
export type Lack = "unlinked" | "nothing";

/** How games get into the form. Lane games belong to its centre and day, and go when these change. */
export function useEntry({ getValues, setValue }: UseFormReturn<PracticeFields>) {
  const [mode, setMode] = useState<Mode>("general");
  const [lanes, setLanes] = useState<number[]>([]);
  const [found, setFound] = useState<FoundGame[]>([]);
  const [page, setPage] = useState<"search" | "results">("search");
  const [isSearching, setSearching] = useState(false);
  const [lack, setLack] = useState<Lack>();
  /** Once the member has begun, the form no longer chooses the way by itself. */
  const hasBegun = useRef(false);

  const place = () => {
    const { center_idx, game_date } = getValues();
    return center_idx ? { center_idx, game_date } : undefined;
  };
  /** Whether an answer still is about the centre and the day of the form. */
  const isCurrent = (asked: object) => JSON.stringify(asked) === JSON.stringify(place());

  async function openLanes(isWanted = () => true) {
    const asked = place();
    if (!asked) return setLack("unlinked");
    const answer = await fetchLanes(asked).catch(() => undefined);
    if (!isCurrent(asked) || !isWanted()) return;
    if (!answer) return setLack("unlinked");
    setLanes(answer);
    if (!answer.includes(Number(getValues("lane")))) setValue("lane", null);
    setPage("search");
    setMode("lps");
  }

  async function search() {
    const { bname, lane, intime, endtime } = getValues();
    const asked = place();
    if (!bname) return flash("이름을 입력해주세요.");
    if (!lane) return flash("레인을 선택해주세요.");
    if (!asked) return;
    setSearching(true);
    const games = await searchLaneGames({ ...asked, bname, lane, intime, endtime }).catch(
      (error: unknown) => flash(messageOf(error)),
    );
    setSearching(false);
    if (!games || !isCurrent(asked)) return;
    if (games.length === 0) return setLack("nothing");
    setFound(games.map(readGame));
    setPage("results");
  }

  function forgetGames() {
    setFound([]);
    setPage("search");
    setValue("lpsData", []);
  }

  return {
    mode,
    lanes,
    found,
    page,
    isSearching,
    lack,
    search,
    closeLack: () => setLack(undefined),
    searchAgain: () => setPage("search"),

    /** The lane machines of the centre that the form begins with, unless the member was faster. */
    offerLanes: () => openLanes(() => !hasBegun.current),

    async restore() {
      await openLanes();
      await search();
    },

    type() {
      hasBegun.current = true;
      setMode("general");
    },

    async pickGames() {
      void haptics.selection();
      hasBegun.current = true;
      if (found.length === 0) return openLanes();
      setPage(mode === "lps" ? "results" : "search");
      setMode("lps");
    },

    async changeCenter({ center_idx, center_name, is_lps }: Center) {
      hasBegun.current = true;
      setValue("center_idx", center_idx);
      setValue("center_name", center_name);
      forgetGames();
      if (is_lps === "T") await openLanes();
      else setMode("general");
    },

    clearCenter() {
      void haptics.selection();
      setValue("center_idx", undefined);
      setValue("center_name", "");
      forgetGames();
      setMode("general");
    },

    async changeDay(day: string) {
      setValue("game_date", day);
      forgetGames();
      if (mode === "lps") await openLanes();
    },
  };
}

export type Entry = ReturnType<typeof useEntry>;
