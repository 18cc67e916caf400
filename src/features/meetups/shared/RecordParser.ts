import { appliedHandicap } from "@/core/utils/format";
import { highestScore } from "@/core/utils/score";
import type { Flag } from "@/core/wire";

import type { Figure } from "../types";

/** One member's scores as a flat row: the fields of a game carry its number in their name. */
type ScoreRow = {
  member_handi?: Figure;
  club_member_handi?: Figure;
  avr?: Figure;
  /** May hold a thousands comma. */
  sum?: string | null;
  member_aver?: Figure;
  club_member_avr?: Figure;
  aver?: Figure;
  ocha?: number | null;
  one_game?: Figure;
  row?: Figure;
  lpsData?: unknown[] | null;
  [mark: `game${number}_is_${"allcover" | "perfect"}`]: Flag;
  [score: `game${number}_${"org" | "handicap"}_score`]: Figure;
};

type Row = ScoreRow | null | undefined;

/** What is missing, empty or no number counts as 0. */
export const numberOf = (value: Figure | undefined): number => Number(value) || 0;

/** A handicap as it is shown: "+5", "-3", and nothing for none. */
export function signed(value: Figure | undefined): string {
  const points = numberOf(value);
  return points === 0 ? "" : `${points > 0 ? "+" : ""}${value}`;
}

function differ(a: Figure | undefined, b: Figure | undefined): boolean {
  if (a == null || b == null) return (a ?? null) !== (b ?? null);
  return typeof a === typeof b ? a !== b : Number(a) !== Number(b);
}

export const RecordParser = {
  handi: (row?: Pick<ScoreRow, "member_handi" | "club_member_handi"> | null) =>
    signed(appliedHandicap(row?.member_handi, row?.club_member_handi)),
  aver: (row: Row) => row?.avr || "-",
  sum: (row: Row) => row?.sum?.replace(",", "") ?? "-",
  allCover: (row: Row, n: number) => row?.[`game${n}_is_allcover`] === "T",
  perfect: (row: Row, n: number) => row?.[`game${n}_is_perfect`] === "T",
  different: (row: Row, n: number) =>
    differ(row?.[`game${n}_handicap_score`], row?.[`game${n}_org_score`]),
  score: (row: Row, n: number) => (row ? row[`game${n}_org_score`] : "-"),
  handiScore: (row: Row, n: number) => (row ? row[`game${n}_handicap_score`] : "-"),
  standAver(
    row?: Pick<ScoreRow, "member_aver" | "club_member_avr" | "aver"> | null,
    summary?: { stand_avr?: Figure },
  ) {
    if (summary) return summary.stand_avr ?? "-";
    // An empty club average is 0: only a row without that field falls back to the general one.
    const fallback = row && "club_member_avr" in row ? (row.club_member_avr ?? 0) : row?.aver;
    return numberOf(row?.member_aver) || Number(fallback);
  },
  ocha: (row: Row) => row?.ocha ?? "-",
  oneGame: (row: Row) => row?.one_game || "-",
  highRow: (row: Row) => (row ? Number(row.one_game) - Number(row.row) : 0),
  hasLpsData: (row: Row) => Boolean(row?.lpsData?.length),
  clamp: (score: number) => Math.min(score, highestScore),
};
