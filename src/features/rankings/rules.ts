import dayjs from "dayjs";

import type { RankingFilter, RankingListAnswer, RankingRow } from "./types";

/** What a place in the rankings takes: games of a member; regular games and members of a club. */
export const minimums = { games: 9, meetings: 3, members: 5 };

/** The three months up to a day: "24.02.16~24.05.15". */
export function periodLabel(day: Date): string {
  const today = dayjs(day);
  const threeMonthsAgo = today.subtract(3, "month").add(1, "day");
  return `${threeMonthsAgo.format("YY.MM.DD")}~${today.format("YY.MM.DD")}`;
}

export const oneDecimal = (value: RankingRow["average"]) => (Number(value) || 0).toFixed(1);

/** The own rows that stand before a list; the first that falls short of the minimums has the guide. */
export function ownRows(answer: RankingListAnswer, { type, gender }: RankingFilter): RankingRow[] {
  if (type === "P") {
    const own = answer.my_ranking;
    if (!own || (gender !== "all" && own.gender !== gender)) return [];
    return [{ ...own, visibleGuide: Number(own.game_count ?? 0) < minimums.games }];
  }

  const clubs = answer.my_club_ranking ?? [];
  const guided = clubs.find(
    (club) =>
      Number(club.moim_count) < minimums.meetings ||
      Number(club.club_member_count) < minimums.members,
  );
  return clubs.map((club) => ({ ...club, is_me: "T", visibleGuide: club === guided }));
}
