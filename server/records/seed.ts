import { people } from "../auth/demo.ts";
import { places } from "../centers/demo.ts";
import { now, shift, today, twoDigits, withClockAt } from "../clock.ts";
import { createRandom, type Random } from "../random.ts";
import { all } from "../store.ts";
import { asGames, bowl, reportLaneGames, setBowler } from "./bowling.ts";
import { type Game, type PracticeInput, savePractice } from "./scores.ts";

export const after = ["games"];

const memos = [
  "스페어 연습에 집중한 날. 10번 핀은 아직 어렵다.",
  "새 볼 첫 투구! 훅이 생각보다 크게 들어간다.",
  "어깨에 힘 빼기.\n스탠스 두 쪽 오른쪽으로.",
  "오일이 말라서 후반에 고생함",
  "친구들과 한판",
  "레슨 받고 복습. 타이밍이 조금 빨랐다.",
];

/** Those whose games are counted exactly, and the demo member, practise by a plan of their own. */
const planned: number[] = [
  people.demo,
  people.operator,
  people.withdrawn,
  people.withoutGames,
  people.withFewGames,
  people.withManyGames,
];

export function seed(): void {
  const random = createRandom("practices");
  const members = all<{ id: number; center_id: number }>`
    select id, coalesce(
      (select center_id from club_members join clubs on clubs.id = club_id
        where member_id = members.id limit 1),
      (select id from centers where sido = members.sido order by id limit 1)) as center_id
    from members where id not in (select value from json_each(${planned}))`;
  for (const { id, center_id } of members)
    for (let count = random.between(0, 11); count > 0; count--)
      practise(random, id, random.between(1, 395), { center_id, games: random.between(2, 6) });

  for (const days of [9, 20])
    practise(random, people.withFewGames, days, { center_id: 3, games: 4 });
  for (let index = 0; index < 600; index++)
    practise(random, people.withManyGames, 2 + index * 3, { center_id: 9, games: 5 });
  save(people.pro, before(33), {
    center_id: places.home,
    memo: "",
    games: highSeries(random, 800),
  });
  seedDemoMember(random);
}

/** The hall of fame needs such series, which nobody would see in a year of such bowlers. */
function highSeries(random: Random, least: number): Game[] {
  setBowler("on fire", { level: 240, progress: 0 });
  let games: Game[];
  do games = asGames(bowl(random, "on fire", 3, 0));
  while (games.reduce((sum, { score }) => sum + (score ?? 0), 0) < least);
  return games;
}

function practise(
  random: Random,
  memberId: number,
  daysAgo: number,
  { center_id = null, games }: { center_id?: number | null; games: number },
): void {
  const marks = bowl(random, String(memberId), games, daysAgo / 30);
  save(memberId, before(daysAgo), {
    center_id,
    memo: random.chance(0.25) ? random.pick(memos) : "",
    games: asGames(marks),
  });
}

const before = (days: number) => shift(today(), { days: -days });

/** Late in the evening, at another minute each day. */
const savedAt = (day: string) =>
  shift(`${day} 22:40:00`, { seconds: -((Number(day.slice(8)) * 437) % 2400) });

const save = (memberId: number, played_on: string, form: Omit<PracticeInput, "played_on">) =>
  withClockAt(savedAt(played_on), () => savePractice(memberId, { played_on, ...form }));

/** Lane machines show this name. */
const player_name = "김하늘";

function seedDemoMember(random: Random): void {
  // Enough for the diary of last year, whatever the day.
  const lastYear = Number(today().slice(0, 4)) - 1;
  for (let days = 66; before(days) >= `${lastYear}-01-01`; days += random.between(9, 21))
    practise(random, people.demo, days, {
      center_id: random.pick([places.home, places.home, places.managed, 3, 6, 9, 12, 16]),
      games: random.between(3, 6),
    });
  practise(random, people.demo, 6, { center_id: 6, games: 3 });
  save(people.demo, `${lastYear}-10-17`, {
    center_id: places.home,
    memo: "오늘은 뭘 해도 되는 날!",
    games: highSeries(random, 700),
  });

  /** Recent visits to centers with lane machines, with every frame. */
  const visit = (daysAgo: number, center_id: number, marks: string[], memo: string) => {
    const played_on = before(daysAgo);
    const night = { center_id, lane: 11, played_on, start_time: "20:10", player_name };
    const laneGames = reportLaneGames({ ...night, mode: "OPEN" }, marks);
    save(people.demo, played_on, { center_id, memo, player_name, games: [], laneGames });
  };
  const practice = (games: number) => bowl(random, String(people.demo), games, 0);
  const perfect = [...Array<string>(9).fill("X"), "XXX"].join("  ");

  visit(2, places.home, practice(4), "");
  visit(16, places.managed, practice(3), "볼 바꾸고 첫 연습");
  visit(23, places.home, [...practice(2), perfect], "드디어 퍼펙트!!\n손이 아직도 떨린다.");
  visit(47, 12, practice(5), "분당 원정");
  seedToday(random);
}

/** Games of the last hours that nobody has put into a record yet, beside those of a friend. */
function seedToday(random: Random): void {
  const [hour = 0, minute = 0] = now().slice(11, 16).split(":").map(Number);
  const sinceMidnight = hour * 60 + minute;
  const minutes = Math.min(25, Math.floor(sinceMidnight / 6));
  const start = sinceMidnight - 5 * minutes;
  const start_time = [Math.floor(start / 60), start % 60].map(twoDigits).join(":");

  for (const [name, bowler] of [
    [player_name, people.demo],
    ["이민준", people.second],
  ] as const)
    reportLaneGames(
      {
        center_id: places.home,
        lane: 7,
        played_on: today(),
        start_time,
        player_name: name,
        mode: "OPEN",
      },
      bowl(random, String(bowler), 4, 0),
      minutes,
    );
}
