import { people } from "../auth/demo.ts";
import { places } from "../centers/demo.ts";
import { openClubRoom } from "../chats/rooms.ts";
import { now, shift } from "../clock.ts";
import { createRandom, type Random } from "../random.ts";
import { all, insert } from "../store.ts";
import { clubs } from "./demo.ts";
import { levels } from "./rules.ts";

export const after = ["centers"];

interface Plan {
  name: string;
  center: number;
  size: number;
  categories: string[];
  intro: string;
  /** Columns that differ from a new club's defaults. */
  policy?: object;
}

const plans: Plan[] = [
  {
    name: "잠실 스트라이커즈",
    center: places.home,
    size: 24,
    categories: ["1", "2", "4"],
    intro:
      "잠실에서 매달 두 번 정모하는 직장인 볼링 클럽입니다.\n처음 오시는 분도 편하게 오세요. 볼은 빌려드립니다!",
    policy: { is_official: 1, has_senior: 1, has_disabled: 1 },
  },
  {
    name: "송파 핀클럽",
    center: places.managed,
    size: 30,
    categories: ["1", "4", "9"],
    intro: "에버 180을 향해 함께 연습하는 클럽입니다. 정모 후 레슨 시간이 있습니다.",
    policy: { has_senior: 1, has_total: 1, total_max: 15 },
  },
  {
    name: "한강 볼러스",
    center: 6,
    size: 18,
    categories: ["1", "3"],
    intro: "볼링도 치고 한강도 걷는 친목 클럽. 벙개가 많습니다.",
    policy: { avr_period: "lq" },
  },
  {
    name: "강남 퍼펙트",
    center: 7,
    size: 35,
    categories: ["9", "10"],
    intro: "대회 입상을 목표로 합니다. 꾸준히 연습하실 분을 모십니다.",
    policy: { has_pro: 1, avr_period: "r6", avr_games: 20 },
  },
  {
    name: "분당 골든레인",
    center: 12,
    size: 22,
    categories: ["4", "8"],
    intro: "가족과 함께하는 주말 볼링. 아이들도 환영합니다.",
  },
  {
    name: "수원 화요볼링",
    center: 13,
    size: 16,
    categories: ["2", "3"],
    intro: "화요일 퇴근길에 시작된 모임. 지금은 요일을 가리지 않아요.",
  },
  {
    name: "홍대 스플릿",
    center: 9,
    size: 20,
    categories: ["3", "7"],
    intro: "스플릿 나도 웃는 사람들. 20대와 30대가 많아요.",
  },
  {
    name: "인천 훅볼러",
    center: 15,
    size: 14,
    categories: ["1", "9"],
    intro: "훅볼을 배우고 싶다면 인천 훅볼러로 오세요.",
  },
  {
    name: "부산 갈매기볼링",
    center: 16,
    size: 19,
    categories: ["1", "4"],
    intro: "서면에서 모이는 부산 볼러들의 아지트입니다.",
  },
  {
    name: "대구 터키클럽",
    center: 18,
    size: 12,
    categories: ["1", "2"],
    intro: "정모에서 터키를 치면 회비가 면제됩니다!",
  },
  {
    name: "대전 새벽핀",
    center: 19,
    size: 9,
    categories: ["1"],
    intro: "한번 모이면 새벽까지 치는 사람들. 딱 한 게임만 더!",
  },
  {
    name: "일산 호수볼러",
    center: 14,
    size: 17,
    categories: ["4", "8"],
    intro: "호수공원 옆에서 모이는 동네 볼링 클럽입니다.",
  },
  {
    name: "노원 더블업",
    center: 10,
    size: 13,
    categories: ["2", "9"],
    intro: "더블 다음은 터키. 서로 자세를 봐주며 성장합니다.",
  },
  {
    name: "은빛 레인",
    center: 5,
    size: 8,
    categories: ["6"],
    intro: "60대부터 시작하는 볼링. 무리하지 않고 오래 칩니다.",
    policy: { has_senior: 1, senior_max: 10 },
  },
  {
    name: "창원 올커버",
    center: 29,
    size: 6,
    categories: ["1"],
    intro: "스페어만 잘 잡아도 180!",
    policy: { include: "T" },
  },
  {
    name: "혼자라도 볼링",
    center: 4,
    size: 1,
    categories: ["1", "3"],
    intro: "이제 막 만든 클럽입니다. 첫 회원을 기다립니다.",
  },
];

/** Members kept out of every club, because other seeds and tests need them without one. */
const outsiders: number[] = [
  people.operator,
  people.barred,
  people.withdrawn,
  people.withoutGames,
  people.withFewGames,
  people.withManyGames,
];

/** What the demo member is in each of the first four clubs. */
const demoLevels: Record<number, number> = {
  [clubs.own]: levels.master,
  [clubs.managed]: levels.manager,
  [clubs.joined]: levels.regular,
  [clubs.applied]: levels.applicant,
};

export function seed(): void {
  const random = createRandom("clubs");
  for (const [index, { name, center, size, categories, intro, policy }] of plans.entries()) {
    const id = index + 1;
    const isPlain = id === clubs.plain;
    insert("clubs", {
      id,
      name,
      intro,
      symbol: isPlain ? "" : `drawn/emblem/${id}.jpg`,
      center_id: center,
      categories,
      ...policy,
    });
    if (!isPlain) openClubRoom(id);
    seedMembers(random, id, center, size);
  }
  insert("centers", {
    name: "위례 새볼링장",
    sido: "경기",
    gugun: "하남시",
    latitude: 37.478,
    longitude: 127.148,
    requested_by: clubs.own,
  });
  seedPopup();
}

function seedPopup(): void {
  const button = { textColor: "#ffffff", backgroundColor: "#1d3179" };
  insert("banners", {
    location: "CLUB",
    club_id: clubs.advertising,
    title: "주말 가족 볼링",
    image: "drawn/banner/friends-poster.jpg",
    link: "",
    buttons: [
      { ...button, id: 1, text: "볼링장 보기", buttonUri: "tovrin://center/12" },
      {
        ...button,
        id: 2,
        text: "클럽 랭킹 보기",
        backgroundColor: "#0047bb",
        buttonUri: "tovrin://ranking",
        additionalText: "이번 달 순위",
        additionalBackgroundColor: "#ffe400",
        additionalTextColor: "#000000",
      },
    ],
  });
}

function seedMembers(random: Random, club_id: number, center: number, size: number): void {
  const neighbours = all<{ id: number; nick_name: string; is_near: number }>`
    select id, nick_name, sido = (select sido from centers where id = ${center}) as is_near
    from members
    where id <> ${people.demo} and id not in (select value from json_each(${outsiders}))`;
  const near = neighbours.filter(({ is_near }) => is_near);
  const far = neighbours.filter(({ is_near }) => !is_near);
  const demoLevel = demoLevels[club_id];
  const isDemoMaster = demoLevel === levels.master;

  const closest = random.some(near, Math.ceil(size * 0.8));
  const joining = [...closest, ...random.some(far, size - closest.length)];
  const join = (member_id: number, nick_name: string, level: number, days: number) =>
    insert("club_members", {
      club_id,
      member_id,
      level,
      nick_name: nick_name.slice(0, 6),
      joined_at:
        level < levels.associate ? null : shift(now(), { days: -days, minutes: -days * 7 }),
    });

  if (demoLevel !== undefined) join(people.demo, "하늘", demoLevel, 900);
  joining.forEach(({ id, nick_name }, place) => {
    const isFounder = place === 0 && !isDemoMaster;
    const isManager = place < 3 && size > 8;
    const level = isFounder
      ? levels.master
      : isManager
        ? levels.manager
        : random.chance(0.8)
          ? levels.regular
          : levels.associate;
    const days = isFounder
      ? 1000
      : random.chance(0.8)
        ? random.between(420, 990)
        : random.between(30, 400);
    join(id, nick_name, level, days);
  });
  if (size === 1) return;

  for (const name of random.some(strangers, random.between(0, 2)))
    insert("club_members", {
      club_id,
      level: levels.unregistered,
      nick_name: name,
      birth: `${random.between(1960, 1999)}0${random.between(1, 9)}${random.between(10, 28)}`,
      is_female: random.chance(0.4),
      is_disabled: false,
      is_pro: false,
    });
  const applicant = far.find(({ id }) => !joining.some((member) => member.id === id));
  if (applicant && (club_id === clubs.own || random.chance(0.4)))
    join(applicant.id, applicant.nick_name, levels.applicant, 0);
}

const strangers = ["박철민", "이순영", "최기태", "정말자", "한수연", "오대성", "윤미라", "서동구"];
