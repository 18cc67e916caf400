/*
 * Lists one row for each section of the gallery, all on the same path.
 */
import type { Screen } from "../support/screen.ts";

/**
 * The name is both variant and param, so it must be a section that the screen knows.
 */
const section = (name: string, shows: Screen["shows"]): Screen => ({
  path: "Gallery",
  variant: name,
  params: { section: name },
  shows,
  guest: "same",
});

/**
 * The media and content rows name the missing images whose errors they expect.
 */
export const screens: Screen[] = [
  section("buttons", "기록 저장하기"),
  section("icons", "EmptyIcon"),
  section("fields", "추천인 코드"),
  section("keyboard", "1번 선수"),
  section("modals", "TitledConfirmModal"),
  section("lists", "1. 신규 회원 첫 게임"),
  section("cards", "2. 평일 야간 3게임 만원"),
  { ...section("media", "PhotoSwipe"), expectedErrors: /images\/missing\.jpg/ },
  { ...section("content", "3월 정기전 안내"), expectedErrors: /images\/none\.jpg/ },
  section("platform", "사진 자르기"),
  section("steps", "다음 단계"),
  section("speed", "스타일 300개"),
];
