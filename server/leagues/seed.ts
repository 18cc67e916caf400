/*
 * Fills the store with demo competitions, their groups, registrations and paid entry fees. Each
 * plan is tied to a competition post, which gives the league its title, center, picture and
 * organiser. Times are counted in days from today, so a plan keeps its stage, such as open or
 * closed, whenever the seed runs. For each plan the league row goes in first, then its groups with
 * their entrants, and the demo member last. Payments go through the same order functions as real
 * ones.
 */
import type { League } from "../../src/features/leagues/types.ts";
import { people } from "../auth/demo.ts";
import { photosOf } from "../core/photos.ts";
import { shift, today, withClockAt } from "../clock.ts";
import { clubs } from "../clubs/demo.ts";
import { bookPayment, createOrder, settle } from "../core/orders.ts";
import { firstPostIds } from "../posts/demo.ts";
import type { Post } from "../posts/posts.ts";
import { bystanders } from "../posts/seeds/threads.ts";
import { createRandom } from "../random.ts";
import { insert, one, run } from "../store.ts";
import { groups, leagues } from "./demo.ts";

/**
 * postOf looks up rows that the posts seed must already have written.
 */
export const after = ["posts"];

interface GroupPlan {
  title: string;
  time: string;
  /**
   * Has to be at least taken, which nothing here checks; equal numbers make a full group.
   */
  places: number;
  /** By others than the demo member. */
  taken: number;
  message?: string;
  is_extra?: boolean;
  is_final?: boolean;
  /**
   * In won, for a final; the other groups go by the price of the plan.
   */
  price?: number;
}

interface Plan extends Pick<League, "id" | "price" | "handicaps" | "lanePattern"> {
  /** The place of its post in `posts/seeds/competition.txt`. */
  post: number;
  /** In days from today; the games are on the day after `closes`. */
  opens: number;
  closes: number;
  /**
   * Opens a window from 10:00 on the opening day to 18:00 three days from today, whatever closes
   * says.
   */
  hasPreRegistration?: boolean;
  club?: number;
  /**
   * At most three get colours, as tagColors is matched by position and a fourth tag would find no
   * entry.
   */
  tags?: string[];
  prizes?: string[];
  groups: GroupPlan[];
}

/**
 * Shared by several plans. A plan can override one kind with null, as the organised one does for
 * senior, or pick out a single kind.
 */
const handicaps = {
  female: { text: "여성", score: 12 },
  senior: { text: "시니어", score: 5, age: 60 },
  disabled: { text: "장애인", score: 7 },
  pro: { text: "프로·선수", score: -5 },
};
/**
 * It lacks places on purpose of the type: GroupPlan requires them, so each plan that spreads this
 * must add its own number.
 */
const final = { title: "결선", time: "19:00", taken: 0, is_final: true, price: 20_000 };

/**
 * The order of groups within a plan matters, because their ids are built from their position.
 */
const plans: Plan[] = [
  {
    id: leagues.open,
    post: 0,
    price: 40_000,
    opens: -1,
    closes: 13,
    hasPreRegistration: true,
    tags: ["개인전", "예선 4게임", "핸디 적용"],
    handicaps,
    lanePattern: { name: "미디엄 41피트", image: "drawn/oil/41.jpg" },
    prizes: ["상금 100만 원 + 트로피", "상금 50만 원", "상금 30만 원"],
    groups: [
      { title: "1조", time: "09:00", places: 12, taken: 12, message: "정원이 찼어요" },
      { title: "2조", time: "11:30", places: 12, taken: 11 },
      { title: "3조", time: "14:00", places: 24, taken: 7 },
      { title: "재도전조", time: "16:30", places: 12, taken: 0, is_extra: true },
    ],
  },
  {
    id: leagues.organised,
    post: 1,
    price: 30_000,
    opens: -2,
    closes: 6,
    tags: ["5인조", "클럽 대항"],
    handicaps: { ...handicaps, senior: null },
    lanePattern: { name: "하우스 패턴" },
    prizes: ["상금 150만 원", "상금 70만 원"],
    groups: [
      { title: "오전조", time: "10:00", places: 20, taken: 15 },
      { title: "오후조", time: "14:00", places: 20, taken: 10 },
      { ...final, places: 5 },
    ],
  },
  {
    id: leagues.unpaid,
    post: 2,
    price: 20_000,
    opens: -3,
    closes: 9,
    tags: ["초보 환영", "에버 150 이하"],
    handicaps: { female: handicaps.female },
    prizes: ["볼링공", "볼링화", "볼링백"],
    groups: [
      { title: "1조", time: "13:00", places: 16, taken: 6 },
      { title: "한 번 더 조", time: "16:00", places: 16, taken: 0, is_extra: true },
    ],
  },
  {
    id: leagues.paid,
    post: 3,
    price: 60_000,
    opens: -6,
    closes: 20,
    club: clubs.joined,
    tags: ["스크래치", "6게임"],
    lanePattern: { name: "롱 45피트", image: "drawn/oil/45.jpg" },
    prizes: ["상금 200만 원"],
    groups: [
      { title: "A조", time: "09:30", places: 18, taken: 9 },
      { title: "B조", time: "14:00", places: 18, taken: 4 },
    ],
  },
  {
    id: leagues.upcoming,
    post: 4,
    price: 25_000,
    opens: 7,
    closes: 27,
    groups: [{ title: "혼성 2인조", time: "15:00", places: 32, taken: 0 }],
  },
  {
    id: leagues.final,
    post: 5,
    price: 35_000,
    opens: -14,
    closes: -2,
    tags: ["전국 대회", "개인전"],
    handicaps,
    prizes: ["상금 300만 원", "상금 100만 원", "상금 50만 원"],
    groups: [
      { title: "예선 1조", time: "10:00", places: 16, taken: 15 },
      { title: "예선 2조", time: "14:00", places: 16, taken: 14 },
      { ...final, places: 8 },
    ],
  },
  {
    id: leagues.closed,
    post: 9,
    price: 30_000,
    opens: -70,
    closes: -45,
    handicaps,
    groups: [{ title: "본선", time: "13:00", places: 96, taken: 96 }],
  },
];

const tagColors = [
  { colorBackground: "#0047bb", colorText: "#ffffff" },
  { colorBackground: "#d0f3eb", colorText: "#066a56" },
  { colorBackground: "", colorText: "#e30250" },
];

const terms = `<h3>참가 자격</h3>
<p>본인인증을 마친 토브린 회원이면 누구나 참가할 수 있습니다. 에버리지나 선수 경력을 사실과 다르게 적으면 실격 처리됩니다.</p>
<h3>참가비와 환불</h3>
<p>참가비를 결제하면 접수가 끝납니다. 접수 마감 전에는 신청내역에서 전액 환불을 요청할 수 있습니다.</p>
<h3>경기 진행</h3>
<p>경기 30분 전까지 접수대에서 확인을 마쳐주세요. 레인은 주최 측이 배정합니다.</p>
<h3>개인정보</h3>
<p>이름, 성별, 생년월일, 연락처는 대회 운영을 위해 주최 측에 제공됩니다.</p>`;

/**
 * The parts run from year to second at fixed widths, so these texts sort and compare in order of
 * time.
 */
const dayAt = (days: number, time: string) => `${shift(today(), { days })} ${time}:00`;

/** Registers a member, and has the entry fee paid unless told otherwise. */
function enter(plan: Plan, member_id: number, groupIds: number[], isPaid = true): void {
  // The demo member's is near the one that the registration form works out from their games.
  const average =
    member_id === people.demo ? 186 : createRandom(`league average ${member_id}`).between(145, 212);
  const reg_id = insert("league_regs", { league_id: plan.id, member_id, average });
  for (const group_id of groupIds) insert("league_entries", { reg_id, group_id });
  // An unpaid registration gets no order at all, rather than an open one.
  if (!isPaid) return;

  // Noon on the opening day is two hours after opens_at. Without the shifted clock, the payments
  // for a competition that closed two days ago would be dated after its closing.
  withClockAt(dayAt(plan.opens, "12:00"), () => {
    // The demo member's two groups at 20,000 would make 40,000, the same sum per group that
    // registration charges.
    const price = plan.price * groupIds.length;
    const name = postOf(plan).title;
    const order = createOrder({ member_id, kind: "league", ref_id: reg_id, name, price });
    // The payment is booked for the full price before the order is settled.
    bookPayment(order.code, price);
    settle(order);
  });
}

function postOf(plan: Plan): Post {
  const post = one<Post>`select * from posts where id = ${firstPostIds.competition + plan.post}`;
  // Stops the seed with the plan's id, where a missing row would otherwise fail later on a field
  // of undefined.
  if (!post) throw new Error(`Competition ${plan.id} has no post.`);
  return post;
}

/** Where the demo member is registered. */
const demoGroups: Record<number, number[] | undefined> = {
  [leagues.unpaid]: [groups.unpaid, groups.unpaidExtra],
  [leagues.paid]: [groups.paid],
  [leagues.final]: [groups.qualifying],
};

function seedLeague(plan: Plan): void {
  const post = postOf(plan);
  // Staff, groups and registrations refer to this row, so it comes first. A post that announces
  // results loses that ending in the title, and a post without photos gives an empty image.
  insert("leagues", {
    id: plan.id,
    post_id: post.id,
    club_id: plan.club,
    center_id: post.center_id,
    title: post.title.replace(" 결과 안내", ""),
    image: photosOf("post", post.id)[0]?.file_path ?? "",
    price: plan.price,
    opens_at: dayAt(plan.opens, "10:00"),
    closes_at: dayAt(plan.closes, "18:00"),
    pre_from_at: plan.hasPreRegistration ? dayAt(plan.opens, "10:00") : null,
    pre_to_at: plan.hasPreRegistration ? dayAt(3, "18:00") : null,
    tags: (plan.tags ?? []).map((title, index) => ({ id: index + 1, title, ...tagColors[index] })),
    handicaps: plan.handicaps ?? {},
    lane_pattern: plan.lanePattern,
    prizes: (plan.prizes ?? []).map((title, index) => ({ rank: index + 1, title })),
    terms,
  });
  insert("league_staff", { league_id: plan.id, member_id: post.member_id });

  // splice below takes members out of this list, so nobody enters two groups of one competition,
  // which the unique pair of league and member forbids. The list has to be long enough for all
  // groups together, 96 in the largest plan; a shorter one would just fill fewer places.
  const entrants = createRandom(`league ${plan.id}`).shuffled(bystanders);
  plan.groups.forEach(({ time, taken, ...group }, index) => {
    // Plan 6 would number its groups 61, 62 and so on. The ids in `groups` must agree with this,
    // so moving a group within its plan needs care.
    const id = plan.id * 10 + index + 1;
    // Qualifying is the day after closing and the final four days later. With closes at -2 they
    // fall on yesterday and three days from today.
    const starts_at = dayAt(plan.closes + (group.is_final ? 5 : 1), time);
    // time and taken were split off above because the table has no such columns.
    insert("league_groups", { id, league_id: plan.id, starts_at, ...group });
    for (const member of entrants.splice(0, taken)) enter(plan, member, [id]);
  });

  // Comes after the other entrants so that the demo member's entry has the highest id in its
  // group, which the choice of the last four in seed relies on.
  const own = demoGroups[plan.id];
  if (own) enter(plan, people.demo, own, plan.id !== leagues.unpaid);
}

export function seed(): void {
  plans.forEach(seedLeague);
  // Added to the organiser that seedLeague took from the post. The post must be by somebody else,
  // or the same pair would be inserted twice.
  insert("league_staff", { league_id: leagues.organised, member_id: people.demo });

  // The demo member was the last to enter the qualifying group: the last four of it are invited.
  run`update league_entries set final = 'join' where id in (
    select id from league_entries where group_id = ${groups.qualifying} order by id desc limit 4)`;
}
