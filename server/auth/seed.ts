import { now, shift, twoDigits } from "../clock.ts";
import { clamp } from "../numbers.ts";
import { createRandom, type Random } from "../random.ts";
import { all, insert, run } from "../store.ts";
import { demoMember, newcomer, people, secondMember } from "./demo.ts";
import type { Member } from "./members.ts";
import { hashPassword } from "./passwords.ts";

export const after = ["core"];

const size = 160;

export function seed(): void {
  const random = createRandom("members");
  const password_hash = hashPassword(demoMember.password);
  const homes = homesBySido();
  const ownNames = random.shuffled(nickNames);
  const taken = new Set(special.map(({ nick_name }) => nick_name));

  for (let id = 1; id <= size; id++) {
    const gender = random.chance(0.6) ? "male" : "female";
    const year = Math.round(clamp(random.around(1981, 12), 1951, 2004));
    const home = random.pick(homes.get(random.pick(population)) ?? []);
    const member = {
      id,
      email: `member${id}@tovrin.app`,
      nick_name: nickName(random, home.gugun, ownNames, taken),
      name: random.pick(surnames) + random.pick(year < 1975 ? elder[gender] : younger[gender]),
      gender,
      birth: `${year}${twoDigits(random.between(1, 12))}${twoDigits(random.between(1, 28))}`,
      phone: `010-${random.between(2000, 9999)}-${random.between(1000, 9999)}`,
      is_identified: random.chance(0.9),
      is_pro: random.chance(0.02),
      is_disabled: random.chance(0.02),
      ...home,
      ...special.find((one) => one.id === id),
    };
    insert("members", {
      ...member,
      password_hash,
      picture: random.chance(0.85)
        ? `drawn/portrait/${member.gender}-${member.birth.slice(0, 4)}-${id}.jpg`
        : "",
      deleted_at: id === people.withdrawn ? shift(now(), { days: -40 }) : null,
      ref_code: random.next().toString(36).slice(2, 8).toUpperCase(),
      joined_at: shift(now(), {
        days: -random.between(20, 1400),
        minutes: -random.between(0, 900),
      }),
    });
  }
  linkAccounts();
}

/** The demo member may sign in through every company; another member has no password of its own. */
function linkAccounts(): void {
  for (const provider of ["kakao", "naver", "google", "apple"])
    insert("social_accounts", {
      provider,
      account: `${provider}-demo`,
      member_id: people.demo,
    });
  insert("social_accounts", {
    provider: "kakao",
    account: "kakao-only",
    member_id: people.withFewGames,
  });
  run`update members set password_hash = null where id = ${people.withFewGames}`;
}

type Home = Pick<Member, "sido" | "gugun" | "dong">;

function homesBySido(): Map<string, (Home & { gugun: string })[]> {
  const regions = all<{ sido: string; gugun: string; dong: string }>`
    select sido, gugun, dong from regions where gugun not like '%군' order by id`;
  return Map.groupBy(regions, ({ sido }) => sido);
}

/** About one mark for a million people. */
const population = [
  ...Array<string>(13).fill("경기"),
  ...Array<string>(10).fill("서울"),
  ...["부산", "부산", "부산", "경남", "경남", "경남", "인천", "인천", "인천", "경북", "경북"],
  ...["대구", "대구", "충남", "충남", "전남", "전남", "전북", "전북", "충북", "강원"],
  ...["대전", "광주", "울산", "제주", "세종"],
];

const surnames = Array.from(
  "김김김김김이이이이박박박최최정정강조윤장임한오서신권황안송류홍전고문양손배백허남심노하곽성차",
);

const elder = {
  male: "영수 영호 정호 상철 성호 광수 종수 병철 동식 기섭 재호 만식 용석 태식 경호".split(" "),
  female: "영숙 정숙 미경 경희 순자 명숙 은주 미숙 현숙 혜경 영희 옥순 정희 선희 복순".split(" "),
};
const younger = {
  male: "민준 지훈 현우 준호 동현 성민 태영 재현 승우 도윤 시우 건우 상윤 우진 형준 진혁".split(
    " ",
  ),
  female: "지영 수진 은지 민지 서연 유진 혜진 지은 예린 하은 소영 다혜 보라 가영 세아 윤아".split(
    " ",
  ),
};

const nickNames = (
  "스트라이크 퍼펙트300 터키사냥꾼 핀브레이커 훅볼장인 스핀마스터 거터요정 핀쓰리 열번핀 헤드핀 " +
  "럭키세븐 더블더블 올커버 스페어왕 볼링하는곰 투핸드 크랭커 스트로커 백스윙 팔로우쓰루 " +
  "레인위의별 오일패턴 하우스볼 십육파운드 열네파운드 손목보호대 핀소리 새벽볼러 퇴근후한판 " +
  "주말엔볼링 볼린이 만년백오십 에버이백 에버백팔십 초보탈출 왼손잡이 엄지없이 빅포 스플릿요정 " +
  "베이비스플릿 포켓히트 브루클린 매직넘버 파운데이션 일곱번핀 클린게임 하이스코어 느린공 직구승부 " +
  "막둥이 곰돌이 감자칩 라떼한잔 초코송이 두부 콩이네 " +
  "바람돌이 무지개 별사탕 구름빵 딸기우유 호두과자 밤하늘 나무늘보 고등어 오렌지 " +
  "토마토 햇살가득 푸른하늘 겨울나무 붕어빵 커피중독 야근대장 김대리"
).split(" ");

/** Half of them took a name of their own, the others that of their town. */
function nickName(random: Random, gugun: string, ownNames: string[], taken: Set<string>): string {
  const town = gugun.length > 2 ? gugun.slice(0, -1) : gugun;
  const endings = ["볼러", "핀왕", "훅볼", "스핀", "에이스", "볼링", "고수", "새내기", "한판"];
  const towns = endings.map((ending) => `${town.slice(0, 3)}${ending}`);
  const free = (name: string) => !taken.has(name);

  const own = random.chance(0.55) ? ownNames.find(free) : undefined;
  const name = own ?? random.pick(towns.filter(free));
  taken.add(name);
  return name;
}

/** Where these people differ from the rest, and what the seeds of other features rely on. */
const special = [
  {
    id: people.demo,
    email: demoMember.email,
    nick_name: "볼링하늘",
    name: "김하늘",
    gender: "male",
    birth: "19880412",
    is_identified: true,
    is_pro: false,
    is_disabled: false,
    sido: "서울",
    gugun: "송파구",
    dong: "잠실동",
  },
  {
    id: people.second,
    email: secondMember.email,
    nick_name: "두번째공",
    name: "이서윤",
    gender: "female",
    birth: "19940923",
    is_identified: true,
    sido: "경기",
    gugun: "성남시",
    dong: "분당동",
  },
  { id: people.operator, email: "operator@tovrin.app", nick_name: "토브린", name: "운영자" },
  { id: people.reporter, nick_name: "핀리포터", is_reporter: true, is_identified: true },
  { id: people.teacher, nick_name: "레슨프로", is_pro: true, is_identified: true },
  { id: people.pro, nick_name: "프로볼러", is_pro: true, is_identified: true },
  { id: people.disabled, nick_name: "한손볼러", is_disabled: true, is_identified: true },
  {
    id: people.senior,
    nick_name: "백발백중",
    name: "배정호",
    gender: "male",
    birth: "19510307",
    is_identified: true,
  },
  { id: people.uncertified, nick_name: "아직새내기", is_identified: false },
  { id: people.barred, nick_name: "광고도배", is_barred: true },
  { id: people.blocked, nick_name: "시끄러운공" },
  { id: people.refusesFollowers, nick_name: "조용히볼링", is_followable: false },
  { id: people.refusesChats, nick_name: "채팅사절", is_chat: false, is_chat_invite: false },
  { id: people.withdrawn, nick_name: "떠난볼러" },
  { id: people.withoutGames, email: newcomer.email, nick_name: "첫볼링", is_identified: true },
  { id: people.withFewGames, nick_name: "여덟게임" },
  { id: people.withManyGames, nick_name: "매일볼링" },
];
