/*
 * Fills the demo data with thirty centers, their photos, staff and applications. Each line of
 * `list` becomes one center whose id is its place in the list; a line marked P also gets an owner,
 * an accepted application and information photos through `addPartner`. After the loop the centers
 * named in `places` are adjusted, which needs their rows to exist.
 */
import { people } from "../auth/demo.ts";
import { createRandom } from "../random.ts";
import { insert, one, run } from "../store.ts";
import { places } from "./demo.ts";
import type { Position } from "./places.ts";

/**
 * The staff and applications below refer to members by id.
 */
export const after = ["auth"];

/** P partner, L lane machines; then lanes, region, district, quarter, street and name. */
const list = `
  PL 32 서울 송파구 잠실동   올림픽로 212       잠실 스트라이크센터
  PL 24 서울 송파구 방이동   위례성대로 18      올림픽 볼링홀
  -- 20 서울 송파구 석촌동   백제고분로 431     석촌호수 볼링장
  -- 16 서울 송파구 문정동   송파대로 155       문정 레인스퀘어
  -- 28 서울 강동구 천호동   천호대로 1027      천호 은하볼링장
  P- 18 서울 광진구 구의동   자양로 131         구의 핀하우스
  PL 36 서울 강남구 삼성동   봉은사로 524       삼성 텐핀라운지
  -- 14 서울 강남구 대치동   도곡로 408         대치 볼링클럽
  P- 22 서울 마포구 서교동   양화로 147         홍대 네온볼
  -- 20 서울 노원구 상계동   동일로 1414        상계 한마음볼링장
  -- 18 서울 영등포구 당산동 당산로 121         당산 레인트리
  PL 30 경기 성남시 서현동   서현로 192         분당 골든핀
  -- 24 경기 수원시 인계동   효원로 278         수원 화성볼링센터
  P- 26 경기 고양시 마두동   중앙로 1228        일산 호수볼링장
  -- 20 인천 남동구 구월동   예술로 152         구월 볼링타운
  PL 28 부산 부산진구 부전동 서면로 25          서면 파도볼링장
  -- 18 부산 해운대구 우동   해운대로 620       해운대 레인비치
  P- 24 대구 수성구 범어동   달구벌대로 2421    수성 빅토리볼링장
  PL 20 대전 서구 둔산동     둔산로 73          둔산 볼링플라자
  -- 16 광주 서구 상무동     상무중앙로 61      상무 무지개볼링장
  -- 18 울산 남구 삼산동     삼산로 288         삼산 고래볼링장
  -- 12 세종 세종시 보람동   한누리대로 2130    세종 금강볼링장
  -- 14 강원 춘천시 퇴계동   영서로 2279        춘천 호반볼링장
  -- 20 충북 청주시 복대동   직지대로 436       청주 직지볼링센터
  -- 18 충남 천안시 불당동   불당대로 110       천안 호두볼링장
  -- 16 전북 전주시 효자동   효자로 194         전주 한옥볼링장
  -- 12 전남 순천시 조곡동   팔마로 240         순천만 볼링장
  -- 16 경북 포항시 상대동   중흥로 231         포항 일출볼링장
  -- 22 경남 창원시 상남동   마디미로 30        창원 벚꽃볼링장
  -- 14 제주 제주시 연동     노연로 80          제주 한라볼링장`;

/**
 * Needs an entry for each region in `list`, as the code begins the phone number.
 */
const phoneCodes: Record<string, string> = {
  서울: "02",
  경기: "031",
  인천: "032",
  부산: "051",
  대구: "053",
  대전: "042",
  광주: "062",
  울산: "052",
  세종: "044",
  강원: "033",
  충북: "043",
  충남: "041",
  전북: "063",
  전남: "061",
  경북: "054",
  경남: "055",
  제주: "064",
};

/** Taken in turns, so that neighbours in a list differ. */
const hours = [
  (closes: string) => `평일 11:00~${closes} / 주말 09:00~03:00`,
  (closes: string) => `매일 09:00~${closes}`,
  (closes: string) => `평일 12:00~${closes} / 주말 10:00~03:00`,
  (closes: string) => `10:00~${closes} (첫째 월요일 휴무)`,
  (closes: string) => `매일 10:30~${closes}`,
];
const closingTimes = ["24:00", "01:00", "02:00", "01:30"];

/** Where a club of the demo community bowls before work. */
const OPEN_ALL_NIGHT = 19;

const scenes = ["lanes", "front", "lounge"];

/**
 * The patterns repeat every five ids: center 7 gets the second one, as (7 - 1) % 5 is 1. The
 * closing time is drawn by the caller even for the center that never closes, so the draws after it
 * don't shift.
 */
const hoursOf = (id: number, closes: string) =>
  id === OPEN_ALL_NIGHT ? "24시간 연중무휴" : hours[(id - 1) % hours.length]?.(closes);

export function seed(): void {
  // All draws come from this one generator, in order. A draw added or moved changes the values of
  // those that follow.
  const random = createRandom("centers");
  // Ids follow the order of the lines, so a new line belongs at the end. Put in between, it would
  // shift the later centers away from the ids in `places` and `OPEN_ALL_NIGHT`.
  for (const [index, line] of list.trim().split("\n").entries()) {
    // Blanks part the columns, so the seven before the name must be single words. The name takes
    // what is left: "잠실 스트라이크센터" arrives as two words and is joined again.
    const [marks = "", lanes, sido = "", gugun, dong, street, number, ...name] = line
      .trim()
      .split(/\s+/);
    const middle = one<Position>`
      select latitude, longitude from regions
      where sido = ${sido} and gugun = ${gugun} and dong = ${dong}`;
    // Stops the seed, since a center takes its position from the row of its quarter.
    if (!middle) throw new Error(`There is no such place: ${line}`);

    // In won, and kept for `addPartner`: a draw of 40 gives 4,000 on weekdays, 5,000 at weekends
    // and a photo named `fees-4000`.
    const price = random.between(38, 55) * 100;
    const id = insert("centers", {
      id: index + 1,
      name: name.join(" "),
      symbol: `drawn/sign/${index + 1}.jpg`,
      // Numbers that begin like this belong to nobody.
      tel: `${phoneCodes[sido]}-1${random.between(100, 999)}-${random.between(1000, 9999)}`,
      hours: hoursOf(index + 1, random.pick(closingTimes)),
      charge: `평일 ${price.toLocaleString()}원 / 주말 ${(price + 1000).toLocaleString()}원`,
      rental: `${(random.between(2, 4) * 500).toLocaleString()}원`,
      sido,
      gugun,
      dong,
      addr1: `${sido} ${gugun === "세종시" ? "" : `${gugun} `}${street} ${number}`,
      addr2: random.pick(["지하 1층", "지하 2층", "3층", "4층", "5층", "2층"]),
      latitude: middle.latitude + (random.next() - 0.5) * 0.008,
      longitude: middle.longitude + (random.next() - 0.5) * 0.008,
      lanes: Number(lanes),
      lane_type: random.pick(["합성", "합성", "합성", "우드/합성", "우드"]),
      pinsetter: random.pick(["AMF", "Brunswick", "코보엠", "양지", "아리랑"]),
      facility: random.pick(["일반", "일반", "일반/락", "락"]),
      is_lps: marks.includes("L"),
    });
    // The second center has index 1, so its scenes get the sorts 1, 2 and 0 and the lounge comes
    // first.
    for (const [sort, scene] of scenes.entries())
      insert("files", {
        owner: "center",
        owner_id: id,
        path: `drawn/center/${scene}-${id}.jpg`,
        name: `${scene}.jpg`,
        // The first photo stands in lists, so centers begin with different scenes.
        sort: (sort + index) % scenes.length,
      });
    if (marks.includes("P")) addPartner(id, price);
  }
  // Leaves one center without photos and optional details, as an example of empty fields.
  run`delete from files where owner = 'center' and owner_id = ${places.bare}`;
  run`
    update centers set symbol = '', hours = '', charge = '', rental = '', addr2 = '', lanes = 0,
      lane_type = '', pinsetter = '', facility = ''
    where id = ${places.bare}`;
  // Sort 2 places the demo member behind an owner, who has sort 1 and so remains the main manager.
  insert("center_staff", {
    center_id: places.managed,
    member_id: people.demo,
    role: "manager",
    sort: 2,
  });
  insert("center_staff", {
    center_id: places.home,
    member_id: people.reporter,
    role: "reporter",
    sort: 2,
  });
  // An application on hold, with the reason that its member gets to read.
  const onHold = insert("center_applications", {
    center_id: places.onHold,
    member_id: people.demo,
    business_number: "212-81-00417",
    state: "F",
    comment: "사업자등록증의 상호가 볼링장 이름과 다릅니다. 확인 후 다시 신청해주세요.",
  });
  // The photo belongs to the application's id, while its path carries the center's.
  insert("files", {
    owner: "application",
    owner_id: onHold,
    path: `drawn/center/certificate-${places.onHold}.jpg`,
    name: "certificate.jpg",
    sort: 0,
  });
}

/** Its owner is a member with no other role in the demo data. */
function addPartner(id: number, price: number): void {
  // The price is part of the name, so the picture of the fees can agree with the center's
  // `charge`.
  for (const [sort, key] of [`fees-${price}`, "rules"].entries())
    insert("files", {
      owner: "center-info",
      owner_id: id,
      path: `drawn/center/${key}-${id}.jpg`,
      name: `${key}.jpg`,
      sort,
    });
  // Center 1 belongs to member 101, center 2 to member 102, and so on.
  const member_id = 100 + id;
  insert("center_staff", { center_id: id, member_id, role: "manager", sort: 1 });
  // Center 1 gets 201-81-03207. Up to center 30 the last group keeps the five digits that the
  // application form asks for.
  insert("center_applications", {
    center_id: id,
    member_id,
    business_number: `${200 + id}-81-0${3200 + id * 7}`,
    state: "T",
  });
}
