/*
 * Lists the profile, its editor, the withdrawal and the member's own posts, comments and likes.
 * The editor is opened a second time as an uncertified member, through `as`.
 */
import { demoMember, people } from "../../server/auth/demo.ts";
import type { Screen } from "../support/screen.ts";

/**
 * Any date in this form will do, so the rows don't depend on a particular day.
 */
const postDate = /\d{4}\. \d\d\. \d\d/;

export const screens: Screen[] = [
  { path: "Profile", shows: demoMember.email, guest: "signIn" },
  { path: "ProfileEdit", shows: "(잠실동) 잠실 스트라이크센터", guest: "signIn" },
  {
    path: "ProfileEdit",
    variant: "uncertified",
    as: people.uncertified,
    shows: "본인인증전입니다.",
    guest: "signIn",
  },
  // Nothing leads a guest there, and it stays empty for one.
  { path: "Withdrawal", shows: "회원탈퇴 안내사항", guest: { shows: /^\s*$/ } },
  { path: "UsersPosts/Posts", shows: postDate, guest: "signIn" },
  { path: "UsersPosts/Comments", shows: postDate, guest: "signIn" },
  { path: "UsersPosts/Likes", shows: postDate, guest: "signIn" },
];
