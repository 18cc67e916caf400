import type { Screen } from "../support/screen.ts";

export const screens: Screen[] = [
  { path: "UserLocationEdit", shows: "(잠실동) 잠실 스트라이크센터", guest: "signIn" },
  { path: "SearchKakaoPost", shows: "도로명 + 건물번호", guest: "same" },
];
