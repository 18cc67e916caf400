import { z } from "zod";

import type {
  DiaryCards,
  PaidInfo,
  SummaryAverages,
  SummaryHonorRow,
  SummaryUser,
} from "../../../src/features/records/yearly/types.ts";
import { today } from "../../clock.ts";
import { setting } from "../../core/settings.ts";
import { id } from "../../fields.ts";
import { forbid, refuse } from "../../refusal.ts";
import { hasPinEntry, spendPins } from "../../rewards/pins.ts";
import { apiv2 } from "../../routes.ts";
import { one } from "../../store.ts";
import { yearAverages, yearOf, yearRanks } from "../diary.ts";
import { type Honor, kinds } from "../figures.ts";
import { diaryYears } from "../rules.ts";

/** In pins: what a look before the day costs those who hardly came by in December. */
const price = setting("diary-price", 10);
/** So many check-ins in December open the diary on New Year's Day, and not a week later. */
const fewestCheckins = setting("diary-checkins", 8);

const bought = (memberId: number, year: number) => `diary:${year}:${memberId}`;

/** Why a member's diary can't be read yet. Phones know these reasons by their texts. */
function closedBy(memberId: number): string | undefined {
  const { prevYear, year } = diaryYears(today());
  if (today() < `${year}-01-01`) return "WRONG_PERIOD";
  if (today() >= `${year}-01-08` || hasPinEntry(bought(memberId, prevYear))) return undefined;
  const inDecember = one<{ checkins: number }>`
    select count(*) as checkins from checkins
    where member_id = ${memberId} and made_on like ${`${prevYear}-12-%`}`;
  const checkins = inDecember?.checkins ?? 0;
  return checkins < fewestCheckins.read() ? `LOW_ATTENDANCE_${checkins}` : undefined;
}

const memberBy = (memberId: number) =>
  one<{ nick_name: string; picture: string }>`
    select nick_name, picture from members where id = ${memberId} and deleted_at is null` ??
  refuse("존재하지 않는 회원입니다.", { status: 404 });

/** One's own diary, or that of whoever is named. */
const owner = z.object({ memberId: id.optional() });

type Answers = DiaryCards & { paid: PaidInfo };

/** Registers a route that answers only when the diary may be read. */
function diaryRoute<Name extends keyof Answers>(
  name: Name,
  read: (memberId: number, year: number) => Answers[Name],
): void {
  apiv2.get(`records/summary/${name}`, { query: owner }, ({ query, member }): Answers[Name] => {
    const memberId = query.memberId ?? member.id;
    memberBy(memberId);
    const reason = closedBy(memberId);
    if (reason) return forbid(reason);
    return read(memberId, diaryYears(today()).prevYear);
  });
}

diaryRoute("paid", (_, year) => ({ year }));

apiv2.post("records/summary/paid", {}, ({ member }): PaidInfo => {
  const { prevYear: year } = diaryYears(today());
  const reason = closedBy(member.id);
  if (reason === "WRONG_PERIOD") return forbid(reason);
  if (reason)
    spendPins(member.id, {
      price: price.read(),
      title: `${year} 볼링 다이어리`,
      once: bought(member.id, year),
    });
  return { year };
});

/** What everybody averaged: no secret, whatever the day. */
apiv2.get("records/summary/total", { guest: true }, (): SummaryAverages => {
  const { total, male, female } = yearAverages(diaryYears(today()).prevYear);
  const group = (average: number | undefined) => (average ? { average } : undefined);
  return { total: group(total), male: group(male), female: group(female) };
});

diaryRoute("years", (memberId, year) => {
  const { gameCount, average } = yearOf(memberId, year);
  return { count: { total: gameCount }, average };
});

diaryRoute("percent", yearRanks);

diaryRoute("month", (memberId, year) =>
  yearOf(memberId, year).months.map(({ month, average, games }) => ({
    month,
    average,
    count: games,
  })),
);

diaryRoute("indicator", (memberId, year) => {
  const { honors, ...figures } = yearOf(memberId, year);
  const series = (kind: Honor["series"]) => honors.filter((honor) => honor.series === kind).length;
  return {
    allcover: figures.allcover,
    up200: figures.up200,
    bestScore: figures.bestScore ?? 0,
    series700: series("700"),
    series800: series("800"),
    perfect: figures.perfect,
    visitedCenterCount: figures.centers,
    gameCountLeague: figures.regular,
    gameCountPractice: figures.practice,
  };
});

diaryRoute("honor", (memberId, year) => yearOf(memberId, year).honors.map(serializeHonor));

function serializeHonor({ series, played_on, scores, ...honor }: Honor): SummaryHonorRow {
  const names = one<{ center: string | null; club: string | null; game: string | null }>`
    select (select name from centers where id = ${honor.center_id}) as center,
      (select name from clubs where id = ${honor.club_id}) as club,
      (select title from games where id = ${honor.game_id}) as game`;
  return {
    series,
    gameDate: played_on,
    centerName: names?.center ?? "",
    clubName: names?.club ?? "",
    title: honor.kind === kinds.practice ? "연습게임" : (names?.game ?? ""),
    scores,
  };
}

/** A member as a diary shows them. */
apiv2.get("users/:memberId/simple", {}, ({ params }): SummaryUser => {
  const { nick_name: nickName, picture } = memberBy(params.memberId);
  return { nickName, picture };
});
