import { demoMember, people } from "../../server/auth/demo.ts";
import type { Screen } from "../support/screen.ts";

/** Nothing leads a guest to these pages, and they stay empty for one. */
const empty = { shows: /^\s*$/ };
const postDate = /\d{4}\. \d\d\. \d\d/;

export const screens: Screen[] = [
  { path: "Profile", shows: demoMember.email, guest: empty },
  { path: "ProfileEdit", shows: "(잠실동) 잠실 스트라이크센터", guest: empty },
  {
    path: "ProfileEdit",
    variant: "uncertified",
    as: people.uncertified,
    shows: "본인인증전입니다.",
    guest: empty,
  },
  { path: "Withdrawal", shows: "회원탈퇴 안내사항", guest: empty },
  { path: "UsersPosts/Posts", shows: postDate, guest: "refused" },
  { path: "UsersPosts/Comments", shows: postDate, guest: "refused" },
  { path: "UsersPosts/Likes", shows: postDate, guest: "refused" },
];
