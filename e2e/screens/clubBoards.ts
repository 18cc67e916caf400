/*
 * Lists the rows for a club's boards and posts, and for finding clubs. Small helpers build the
 * stacks, so each nested navigator gets the ids it needs.
 */
import { clubs } from "../../server/clubs/demo.ts";
import { clubPosts } from "../../server/posts/demo.ts";
import type { TestServer } from "../../server/testing/testServer.ts";
import { firstId, type Screen } from "../support/screen.ts";

const inClub = (club_idx: number) => ({ ClubsNavigation: { club_idx } });

/**
 * A post lies two navigators deep: the club comes from the outer one, the board and post from the
 * inner.
 */
const atPost = (post_idx: number) => ({
  ...inClub(clubs.own),
  // The board is read from the post's own record, so the two ids cannot disagree.
  BoardsNavigation: async (server: TestServer) => ({
    board_idx: await firstId(server, "select board_id as id from posts where id = ?", post_idx),
    post_idx,
  }),
});

/**
 * An object as guest makes the phone run visit the screen a second time, as a guest, and expect
 * this text. The post page answers a guest differently, and its row therefore also expects a 403.
 */
const forMembers = { shows: "클럽 회원만 확인 할 수 있습니다." };

export const screens: Screen[] = [
  {
    path: "ClubsNavigation/Show/Boards",
    stacks: inClub(clubs.own),
    shows: "회비 납부 안내",
    guest: forMembers,
  },
  {
    path: "ClubsNavigation/BoardsNavigation/Show",
    stacks: atPost(clubPosts.discussed),
    shows: "뒤풀이 못 가서 아쉽습니다",
    guest: { shows: "접근 권한이 없습니다." },
    expectedErrors: /of 403/,
  },
  {
    path: "ClubsNavigation/BoardsNavigation/Edit",
    stacks: atPost(clubPosts.byDemo),
    shows: "클럽 티셔츠 색상 골라주세요",
    guest: "signIn",
  },
  {
    path: "ClubsNavigation/BoardsCreate",
    stacks: inClub(clubs.own),
    shows: "가입인사",
    guest: "signIn",
  },
  { path: "ClubsIndex", shows: "잠실 스트라이커즈", guest: "same" },
  { path: "ClubsSearch", shows: "클럽명으로 검색하세요.", guest: "same" },
];
