import type { MyCenterRecord, ScoreRecord } from "../types";

/** "all", "practice", or the id of a club. */
type FilterBy = string;

const yearOf = ({ game_date }: Pick<ScoreRecord, "game_date">) => game_date.slice(0, 4);

/** The years to choose from, latest first; the one that is chosen stays, even without a record left. */
export const yearsOf = (records: ScoreRecord[], ...always: string[]) =>
  [...new Set([...always, ...records.map(yearOf)])]
    .filter((year) => /^\d{4}$/.test(year))
    .sort()
    .reverse();

/** A tab for everything, for each club by its id, and for practice. */
export function tabsOf(records: ScoreRecord[]): { id: FilterBy; title: string }[] {
  const clubs = new Map<string, string>();
  for (const { club_idx, club_name } of records)
    if (club_idx && !clubs.has(club_idx)) clubs.set(club_idx, club_name);
  return [
    { id: "all", title: "전체" },
    ...[...clubs]
      .sort(([one], [other]) => Number(one) - Number(other))
      .map(([id, title]) => ({ id, title })),
    { id: "practice", title: "연습게임" },
  ];
}

export const filtered = (records: ScoreRecord[], filterBy: FilterBy, year: string) =>
  records.filter(
    (record) =>
      yearOf(record) === year &&
      (filterBy === "all" ||
        (filterBy === "practice" ? record.is_practice === "T" : record.club_idx === filterBy)),
  );

/** Whether the member has games of any kind at a centre. */
export const hasGames = (center: MyCenterRecord) =>
  [
    center.my_center_game_cnt,
    center.my_center_meetup_game_cnt,
    center.my_center_practics_game_cnt,
  ].some((count) => Number(count) > 0);
