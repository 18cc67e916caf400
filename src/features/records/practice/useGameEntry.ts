import { useRef, useState } from "react";
import type { UseFormReturn } from "react-hook-form";

import { wasAnswered } from "@/core/api/client";
import { haptics } from "@/core/haptics";
import { flash } from "@/core/utils/flash";
import type { CenterSummary } from "@/features/centers/types";

import type { PracticeFields } from "./form";
import { type FoundGame, readGame } from "../shared/foundGames";
import { useFetchLanes, useSearchLaneGames } from "./queries";
import type { LanesRequest } from "../types";
import type { CenterProposal } from "./types";

/** "general": scores are typed. "lps": games are picked from those of the centre's lane machines. */
export type EntryMode = "general" | "lps";

export type LaneNoticeKind = "notLinked" | "noResults";

/**
 * The entry mode of the practice form and its search for lane games. Found and picked games belong to
 * the form's centre and date, and are dropped when either changes.
 */
export function useGameEntry({ getValues, setValue }: UseFormReturn<PracticeFields>) {
  const [mode, setMode] = useState<EntryMode>("general");
  const [lanes, setLanes] = useState<number[]>([]);
  const [found, setFound] = useState<FoundGame[]>([]);
  const [page, setPage] = useState<"search" | "results">("search");
  const [notice, setNotice] = useState<LaneNoticeKind>();
  const lanesRequest = useFetchLanes();
  const searchRequest = useSearchLaneGames();
  /** A lane list that arrives late must not switch the mode while the member types scores. */
  const choseManualEntry = useRef(false);

  function centerAndDate(): LanesRequest | undefined {
    const { center_idx, game_date } = getValues();
    return center_idx ? { center_idx, game_date } : undefined;
  }

  const isCurrent = ({ center_idx, game_date }: LanesRequest) =>
    center_idx === getValues("center_idx") && game_date === getValues("game_date");

  /** Fetches the lane list, for the form's date unless `date` is given, then switches to lane games. */
  function loadLanes({ date, onSettled }: { date?: string; onSettled?: () => void } = {}) {
    const target = centerAndDate();
    if (!target) return setNotice("notLinked");
    const isWanted = () => isCurrent(target) && !choseManualEntry.current;
    lanesRequest.mutate(
      { ...target, game_date: date ?? target.game_date },
      {
        onSuccess(numbers) {
          if (!isWanted()) return;
          setLanes(numbers);
          if (!numbers.includes(Number(getValues("lane")))) setValue("lane", null);
          setPage("search");
          setMode("lps");
        },
        onError(error) {
          if (wasAnswered(error) && isWanted()) setNotice("notLinked");
        },
        onSettled,
      },
    );
  }

  function search() {
    const { bname, lane, intime, endtime } = getValues();
    const target = centerAndDate();
    if (!bname) return flash("이름을 입력해주세요.");
    if (!lane) return flash("레인을 선택해주세요.");
    if (!target) return;
    searchRequest.mutate(
      { ...target, bname, lane, intime, endtime },
      {
        onSuccess(games) {
          if (!isCurrent(target)) return;
          if (games.length === 0) return setNotice("noResults");
          setFound(games.map(readGame));
          setPage("results");
        },
      },
    );
  }

  function clearLaneGames() {
    setFound([]);
    setPage("search");
    setValue("lpsData", []);
  }

  function switchToManual() {
    choseManualEntry.current = true;
    setMode("general");
  }

  function switchToLaneGames() {
    void haptics.selection();
    choseManualEntry.current = false;
    if (found.length === 0) return loadLanes();
    setPage(mode === "lps" ? "results" : "search");
    setMode("lps");
  }

  /** A centre that the member has picked in the meantime stays. */
  function applyProposal({ center_idx, center_name, is_lps, game_date }: CenterProposal) {
    if (!center_idx || getValues("center_idx")) return;
    setValue("center_idx", center_idx);
    setValue("center_name", center_name ?? "");
    if (is_lps === "T") loadLanes({ date: game_date || undefined });
  }

  function changeCenter({ center_idx, center_name, is_lps }: CenterSummary) {
    setValue("center_idx", center_idx);
    setValue("center_name", center_name);
    clearLaneGames();
    if (is_lps !== "T") return switchToManual();
    choseManualEntry.current = false;
    loadLanes();
  }

  function clearCenter() {
    void haptics.selection();
    setValue("center_idx", undefined);
    setValue("center_name", "");
    clearLaneGames();
    switchToManual();
  }

  function changeDate(date: string) {
    setValue("game_date", date);
    clearLaneGames();
    if (mode === "lps") loadLanes();
  }

  return {
    mode,
    lanes,
    found,
    page,
    notice,
    isSearching: searchRequest.isPending,
    search,
    switchToManual,
    switchToLaneGames,
    applyProposal,
    changeCenter,
    clearCenter,
    changeDate,
    /** Repeats the search of a stored record, so that its games show as picked. */
    restoreSearch: () => loadLanes({ onSettled: search }),
    searchAgain: () => setPage("search"),
    closeNotice: () => setNotice(undefined),
  };
}

export type GameEntry = ReturnType<typeof useGameEntry>;
