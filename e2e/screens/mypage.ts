/*
 * Lists a member's own screens: location, friends, notifications and questions to the service. Of
 * the demo questions, 1 has an answer; 3 still waits for one and is also the one opened for
 * editing.
 */
import type { Screen } from "../support/screen.ts";

/**
 * The two `FriendsIndex` rows differ by `recommend`: one expects a count of friends, the other a
 * club's name.
 */
export const screens: Screen[] = [
  { path: "UserLocationEdit", shows: "(잠실동) 잠실 스트라이크센터", guest: "signIn" },
  { path: "SearchKakaoPost", shows: "도로명 + 건물번호", guest: "same" },
  { path: "FriendsIndex", shows: "(15명)", guest: "signIn" },
  {
    path: "FriendsIndex",
    variant: "recommend",
    params: { recommend: true },
    shows: "잠실 스트라이커즈",
    guest: "signIn",
  },
  { path: "FriendsSearch", shows: "이름 or 대표닉네임을 검색하세요.", guest: "same" },
  { path: "FriendsSettings", shows: "나를 팔로우 할수있도록 허용합니다.", guest: "signIn" },
  { path: "PushesIndex", shows: "이번 달 랭킹이 공개되었습니다.", guest: "signIn" },
  { path: "QaNavigation/Index", shows: "일반문의", guest: "signIn" },
  {
    path: "QaNavigation/Show",
    params: { qa_idx: "1" },
    shows: "기록은 클럽별로 따로 집계됩니다.",
    guest: "signIn",
  },
  {
    path: "QaNavigation/Show",
    variant: "waiting",
    params: { qa_idx: "3" },
    shows: "답변 대기중입니다.",
    guest: "signIn",
  },
  {
    path: "QaNavigation/Edit",
    params: { qa_idx: "3" },
    shows: "모니터 점수와 앱의 기록이 달라요",
    guest: "signIn",
  },
];
