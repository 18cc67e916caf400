/*
 * Builds sample posts from an index alone, apart from the date, which counts back from the clock.
 * The same index gives the same texts and counts, and pick repeats the short lists for higher
 * indexes. A failed request can be played with refuse.
 */
import dayjs from "dayjs";
import { Image, Platform, type ImageSourcePropType } from "react-native";

import { now } from "@/core/clock";

import type { EventPost } from "../cards/EventCard";

const titles = [
  "주말 오전 정모 하실 분 모집합니다",
  "신규 회원 첫 게임 무료 이벤트 안내드려요",
  "평일 야간 3게임 만원",
  "왼손 볼러를 위한 원데이 클리닉, 선착순 열두 분",
  "이번 달 하이게임 시상식 결과",
  "스페어 잡는 법 같이 연습해요",
];
const centers = [
  ["강남 스트라이크존", "서울", "강남구"],
  ["부천 락볼링", "경기", "부천시"],
  ["해운대 퍼펙트볼", "부산", "해운대구"],
] as const;
const names = ["핀폭격기", "거터요정", "스트라이크장인", "일프레임", "볼링하는직장인"];

const pictures: ImageSourcePropType[] = [
  require("@/assets/club/dummy1.png"),
  require("@/assets/club/dummy2.png"),
  require("@/assets/center/dummy1.png"),
  require("@/assets/center/dummy2.png"),
];

/** A shipped picture by its full web address, as posts name those of other hosts. */
function addressOf(picture: ImageSourcePropType | undefined): string {
  if (!picture) return "";
  // Native resolves the bundled asset itself; on the web the picture's uri may be relative, so the
  // page's origin completes it. Forms without a uri give an empty string.
  if (Platform.OS !== "web") return Image.resolveAssetSource(picture).uri;
  const isAddressed = typeof picture === "object" && "uri" in picture;
  return isAddressed && picture.uri ? new URL(picture.uri, location.origin).href : "";
}

function pick<Value>(values: readonly Value[], index: number) {
  // Wraps around: with six titles, index 9 takes entry 3. An empty list gives undefined.
  return values[index % values.length];
}

export function samplePost(index: number): EventPost {
  const [center_name, sido, gugun] = pick(centers, index) ?? [];
  // Index 9, for example, gives a post 45 hours old with hit 333 and comment_count 13; is_active
  // is "F" because 9 % 7 is 2, and the picture is left out because 9 % 5 is 4.
  return {
    board_idx: "8902",
    post_idx: index,
    title: `${index}. ${pick(titles, index)}`,
    content: "<p>함께 치실 분은 댓글 남겨주세요.&nbsp;초보도 환영합니다.</p>",
    reg_date: dayjs(now())
      .subtract(index * 5, "hour")
      .format("YYYY-MM-DD HH:mm:ss"),
    nick_name: pick(names, index),
    email: `member${index}@tovrin.test`,
    is_active: index % 7 === 0 ? "T" : "F",
    file_path: index % 5 === 4 ? "" : addressOf(pick(pictures, index)),
    hit: (index * 37) % 1500,
    comment_count: (index * 3) % 14,
    center_name,
    sido,
    gugun,
  };
}

/** Fails as the app's clients do: with the text to show. */
export function refuse(message: string): Promise<never> {
  // eslint-disable-next-line @typescript-eslint/prefer-promise-reject-errors
  return Promise.reject(message);
}
