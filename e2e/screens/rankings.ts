/*
 * Lists the ranking tab in three states, and its search. A member with too few games must see a
 * count out of nine, a guest the ranking itself.
 */
import { people } from "../../server/auth/demo.ts";
import type { Screen } from "../support/screen.ts";

export const screens: Screen[] = [
  { path: "Main/RankingIndex", shows: /볼(고|중)수\d/, guest: "same" },
  {
    path: "Main/RankingIndex",
    variant: "too few games",
    as: people.withFewGames,
    shows: /게임수 \d\/9/,
    guest: { shows: /볼(고|중)수\d/ },
  },
  {
    path: "Main/RankingIndex",
    variant: "friends",
    params: { friends: true },
    shows: "님을 위한 추천친구!",
    guest: { shows: "친구와 나의 랭킹을 확인해보세요." },
  },
  { path: "RankingSearch", shows: "이름 or 대표닉네임을 검색하세요.", guest: "same" },
];
