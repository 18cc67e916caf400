/*
 * Fills the clubs with games, answers, seats, teams and scores, all placed relative to today. Each
 * game is inserted first, then the members answer, and those who come are seated or put in teams
 * and bowl. Most dates and results come from the club's id and a named random generator. For the
 * demo member some evenings are also reported as lane machine games.
 */
import { people } from "../auth/demo.ts";
import { withClockAt, shift, today } from "../clock.ts";
import { clubs } from "../clubs/demo.ts";
import { handicapsIn } from "../clubs/figures.ts";
import { levels } from "../clubs/rules.ts";
import { createRandom, type Random } from "../random.ts";
import { asGames, bowl, reportLaneGames, setBowler } from "../records/bowling.ts";
import { linkLaneGames, writeGames } from "../records/scores.ts";
import { all, insert, run } from "../store.ts";
import { answerGame, type Choice } from "./attendance.ts";
import { games } from "./demo.ts";
import { saveTeams } from "./teams.ts";

/**
 * Clubs and their members are read from the store below, so they have to be there first.
 */
export const after = ["clubs"];

/** Lane machines keep games for so many days. */
const laneHistoryDays = 60;

/**
 * Each row is a member's id, level and progress. They are registered under the id as text, the
 * name that bowlerName later gives to bowl.
 */
const skills: [number, number, number][] = [
  [people.demo, 184, 1.2],
  [people.second, 162, 0.8],
  [people.teacher, 214, 0],
  [people.pro, 218, 0],
  [people.disabled, 148, 0.5],
  [people.senior, 156, -0.3],
];

interface ClubMember {
  id: number;
  member_id: number | null;
  /**
   * A day as text, so it compares directly with played_on. An unknown date becomes 2000-01-01,
   * which lets the member attend every seeded game.
   */
  joined_on: string;
}

interface Club {
  id: number;
  center_id: number;
  /**
   * Lane machine games are reported only for clubs where this is not 0.
   */
  is_lps: number;
  members: ClubMember[];
}

export function seed(): void {
  for (const [id, level, progress] of skills) setBowler(String(id), { level, progress });

  const rows = all<Club>`
    select clubs.id, center_id, is_lps from clubs join centers on centers.id = center_id
    where clubs.id <> ${clubs.lonely}`;
  // Members come highest level first because addGame makes the first one the owner. Levels outside
  // the condition, such as guests, take no part.
  const meeting = rows.map((club) => ({
    ...club,
    members: all<ClubMember>`
      select id, member_id, date(coalesce(joined_at, '2000-01-01')) as joined_on
      from club_members
      where club_id = ${club.id} and (level >= ${levels.associate} or level = ${levels.unregistered})
      order by level desc, id`,
  }));
  // These games bring fixed ids. They go in before the past games, whose automatic ids could
  // otherwise have taken one of them.
  seedSpecialGames(meeting);
  meeting.forEach(seedPast);
}

const titles = [
  "스페어 연습 모임",
  "치킨 내기 한판",
  "비 오는 날엔 볼링",
  "새 공 개시하는 날",
  "10번 핀 특훈",
  "신입 환영 벙개",
  "야식 먹기 전 세 게임",
  "정모 전 몸풀기",
  "200 도전의 밤",
  "꼴찌가 음료 쏘기",
  "에버 올리기 대작전",
  "생일 축하 볼링",
  "오랜만에 얼굴 봐요",
];

/** Titles that fit one day of the week only; Sunday is 0. */
const dayTitles: Record<number, string[]> = {
  1: ["월요병 날리기", "퇴근 후 한판"],
  5: ["불금 볼링", "금요일엔 스트라이크"],
  6: ["토요일 밤 벙개", "주말 저녁 한판"],
};

/** No title comes twice in a club. */
function meetupTitle(random: Random, day: string, used: Set<string>): string {
  const unused = (list: string[] = []) => list.filter((title) => !used.has(title));
  // A plain date is parsed as UTC, so the UTC weekday is right in any time zone. Days without
  // titles of their own give an empty list.
  const fitting = unused(dayTitles[new Date(day).getUTCDay()]);
  // The general list has 13 titles and a club gets 13 past meetups, so it cannot run out even if
  // no weekday title ever fits.
  const title = random.pick(fitting.length > 0 ? fitting : unused(titles));
  used.add(title);
  return title;
}

/** Thirteen months: two regular games and one meetup in each. */
function seedPast(club: Club): void {
  const random = createRandom(`games ${club.id}`);
  const time = random.pick(["19:30", "20:00", "19:00", "14:00"]);
  for (let index = 0; index < 26; index++) {
    // The latest game lies 3 to 13 days back, depending on the club. For club 12 it is 4 days,
    // then 19, 34 and so on.
    const played_on = shift(today(), { days: -(3 + (club.id % 11) + index * 15) });
    // Days 1 to 15 give the first word, 16 to 30 the second and the 31st the third. Games 15 days
    // apart therefore never share a title within one month.
    const part = ["첫째", "둘째", "마지막"][Math.floor((Number(played_on.slice(8)) - 1) / 15)];
    const title = `${Number(played_on.slice(5, 7))}월 ${part} 정모`;
    const game_count = 3 + (club.id % 2);
    const id = addGame(club, 1, { title, played_on, start_time: time, game_count, state: "final" });
    play(random, club, { id, played_on, start_time: time, game_count });
  }
  const used = new Set<string>();
  for (let index = 0; index < 13; index++) {
    // The latest meetup lies 5 to 24 days back; for club 7 these are 6, 36, 66 days.
    const played_on = shift(today(), { days: -(5 + ((club.id * 3) % 20) + index * 30) });
    const title = meetupTitle(random, played_on, used);
    const meetup = { title, played_on, start_time: "20:00", game_count: 3 };
    // A past meetup stays started: its scores and the passed day are what make it count as
    // finished.
    const id = addGame(club, 2, { ...meetup, state: "started" });
    playMeetup(random, club, { id, ...meetup }, 3);
  }
}

/**
 * The keys are column names, as addGame hands them straight to the insert. Without an id the
 * database picks one, and without a state the game is open.
 */
interface GameForm {
  id?: number;
  title: string;
  played_on: string;
  start_time: string;
  game_count: number;
  state?: "open" | "started" | "final";
  content?: string;
}

const addGame = (club: Club, type: 1 | 2, form: GameForm): number =>
  insert("games", {
    club_id: club.id,
    type,
    center_id: club.center_id,
    fee: type === 1 ? "20,000원 (게임비 포함)" : "",
    owner_id: club.members[0]?.id,
    ...form,
  });

interface Played {
  id: number;
  played_on: string;
  start_time: string;
  game_count: number;
}

/** Gives who comes: two of three, and the demo member always in the own club. */
function attend(random: Random, club: Club, { id, played_on }: Played) {
  // Answers come five hours or more before this, so none lies in the future.
  const deadline = played_on < today() ? `${played_on} 12:00:00` : `${today()} 05:00:00`;
  // Nobody answers for a game held before they joined.
  return club.members
    .filter(({ joined_on }) => joined_on <= played_on)
    .flatMap(({ id: clubMemberId, member_id }) => {
      const isHome = member_id === people.demo && club.id === clubs.own;
      // Outside the own club the demo member comes less often than the others. Who does not come
      // is F or W.
      const share = member_id === people.demo ? 0.4 : 0.66;
      const choice: Choice = isHome || random.chance(share) ? "T" : random.pick(["F", "W"]);
      // Undecided is the same as having no entry, so none is written.
      if (choice === "W") return [];
      const at = shift(deadline, { minutes: -random.between(300, 9000) });
      // The clock is set back so that the answer is given at that moment and not at the time of
      // seeding.
      const entryId = withClockAt(at, () => answerGame(id, clubMemberId, choice));
      // F leaves an entry in the database but is not returned, so the callers seat and score only
      // those who come.
      return choice === "T" ? { entryId, clubMemberId, member_id } : [];
    });
}

type Entry = ReturnType<typeof attend>[number];

const daysSince = (day: string) => (Date.parse(today()) - Date.parse(day)) / 86_400_000;

/**
 * The member's id gives one person the same skill in every club. The prefix keeps a club member's
 * id from being taken for a member's id of the same number.
 */
const bowlerName = ({ member_id, clubMemberId }: Entry) => String(member_id ?? `c${clubMemberId}`);

function seatOnLanes(entries: Entry[]): void {
  entries.forEach(({ entryId }, index) => {
    // Four to a lane from lane 5 on: index 5 sits on lane 6, seat 2.
    const [lane, seat] = [5 + Math.floor(index / 4), 1 + (index % 4)];
    run`update game_entries set lane = ${lane}, seat = ${seat} where id = ${entryId}`;
  });
}

function play(random: Random, club: Club, game: Played): void {
  const entries = random.shuffled(attend(random, club, game));
  seatOnLanes(entries);
  for (const [index, entry] of entries.entries()) {
    const { entryId } = entry;
    const ago = daysSince(game.played_on);
    // The last argument is the age of the game in months of 30 days.
    const marks = bowl(random, bowlerName(entry), game.game_count, ago / 30);
    writeGames({ entryId }, asGames(marks));

    if (entry.member_id !== people.demo || !club.is_lps || ago > laneHistoryDays) continue;
    // The machine missed a frame of the older nights, whose games are attached already.
    const isAttached = ago > 14;
    // In the second game the fifth frame becomes ER: the pattern keeps four frames with their
    // double spaces and replaces the next. The written scores come from the untouched marks.
    const seen = marks.map((frames, place) =>
      isAttached && place === 1 ? frames.replace(/^((?:\S+  ){4})\S+/, "$1ER") : frames,
    );
    // The lane must follow the same formula as seatOnLanes, or the machine's games would lie on
    // another lane than the bowler's seat.
    const laneGames = reportDemoGames(club, game, 5 + Math.floor(index / 4), seen, "LEAGUE");
    // Games of the last 14 days are reported but stay unattached.
    if (isAttached) linkLaneGames({ entryId }, laneGames);
  }
}

const reportDemoGames = (
  club: Club,
  { played_on, start_time }: Played,
  lane: number,
  marks: string[],
  mode: "OPEN" | "LEAGUE",
) =>
  reportLaneGames(
    { center_id: club.center_id, lane, played_on, start_time, player_name: "김하늘", mode },
    marks,
  );

/** Sets and scores the first games of a meetup. */
function playMeetup(random: Random, club: Club, game: Played, scored: number, set = scored): void {
  const entries = attend(random, club, game).slice(0, 12);
  const handicaps = handicapsIn(club.id);
  // Two teams need at least six bowlers and a club with an odd id; otherwise all are in one group.
  const names = entries.length > 5 && club.id % 2 ? ["A팀", "B팀"] : ["개인전"];
  // More games may be set than scored, which leaves teams without results. Bowlers are dealt in
  // turn, so with two teams the indexes 0, 2, 4 go to the first. A handicap of 0 is stored as
  // null.
  for (let gameNo = 1; gameNo <= set; gameNo++) {
    const teams = names.map((name, place) => ({
      name,
      bowlers: entries
        .filter((_, index) => index % names.length === place)
        .map(({ entryId, clubMemberId }) => ({
          entryId,
          handicap: handicaps.get(clubMemberId)?.applied || null,
        })),
    }));
    saveTeams(game.id, gameNo, teams);
  }
  // Teams are saved before this because the scores of a meetup belong to a team of their game.
  for (const entry of entries) {
    const marks = bowl(random, bowlerName(entry), scored, daysSince(game.played_on) / 30);
    writeGames({ entryId: entry.entryId }, asGames(marks));
    if (
      entry.member_id === people.demo &&
      club.is_lps &&
      daysSince(game.played_on) <= laneHistoryDays
    )
      reportDemoGames(club, game, 3, marks, "OPEN");
  }
}

/** What the demo member finds to answer, running and just over. */
function seedSpecialGames(all: Club[]): void {
  const random = createRandom("special games");
  const [own, managed, joined] = [clubs.own, clubs.managed, clubs.joined].map((id) =>
    all.find((club) => club.id === id),
  );
  if (!own || !managed || !joined) throw new Error("The demo member's clubs are missing.");
  const on = (days: number) => shift(today(), { days });
  const evening = { start_time: "19:30", game_count: 3 };

  // Leaves the demo member out of the random answers, so that their answer stays open or is given
  // by demoEntry. The owner is still taken from the full club.
  const others = (club: Club) => ({
    ...club,
    members: club.members.filter(({ member_id }) => member_id !== people.demo),
  });
  // Taken from the day of the game and not from today, which may lie in the month before.
  const month = Number(on(4).slice(5, 7));

  const toAnswer = { ...evening, id: games.toAnswer, played_on: on(4) };
  addGame(own, 1, {
    ...toAnswer,
    title: `${month}월 정기 모임`,
    content: "이번 달 우승 상품은 볼링 아대입니다.\n10분 전까지 도착해주세요!",
  });
  attend(random, others(own), toAnswer);

  const tonight = { ...evening, id: games.tonight, played_on: today() };
  addGame(managed, 1, { ...tonight, title: "오늘의 정모", content: "레인이 배정되었습니다." });
  // The demo member has to be on a lane tonight, so the answer is fixed and not drawn.
  const { entryId, clubMemberId } = demoEntry(managed, games.tonight);
  seatOnLanes([
    ...attend(random, others(managed), tonight),
    { entryId, clubMemberId, member_id: people.demo },
  ]);

  const yesterday = { ...evening, id: games.yesterday, played_on: on(-1) };
  addGame(own, 1, { ...yesterday, title: "클럽 챔피언 결정전", state: "final" });
  play(random, own, yesterday);

  const soon = { ...evening, id: games.meetupToAnswer, played_on: on(2) };
  addGame(joined, 2, { ...soon, title: "시험 끝! 벙개", content: "끝나고 떡볶이 먹어요." });
  attend(random, others(joined), soon);

  const running = { id: games.meetupToday, played_on: today(), start_time: "09:30", game_count: 3 };
  addGame(own, 2, { ...running, title: "아침 팀전", state: "started" });
  // The guest belongs to this meetup through guest_of, so the game is inserted first. The member
  // list was read earlier and lacks the guest, who therefore answers separately and is in no team.
  const guest = insert("club_members", {
    club_id: own.id,
    level: levels.guest,
    nick_name: "민준친구",
    is_female: false,
    is_disabled: false,
    is_pro: false,
    guest_of: running.id,
  });
  answerGame(running.id, guest, "T");
  // One game is scored, a second only has its teams and the third is untouched.
  playMeetup(random, own, running, 1, 2);
}

function demoEntry(club: Club, gameId: number) {
  const member = club.members.find(({ member_id }) => member_id === people.demo);
  if (!member) throw new Error("The demo member is not in this club.");
  return { entryId: answerGame(gameId, member.id, "T"), clubMemberId: member.id };
}
