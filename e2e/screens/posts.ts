/*
 * Lists the post screen for posts of several boards, and a post of a bowling centre. The rows
 * share one path, so a `variant` tells them apart.
 */
import { firstPostIds, freePosts } from "../../server/posts/demo.ts";
import { firstId, type Screen } from "../support/screen.ts";

const post = (board_idx: number, post_idx: number) => ({
  path: "PostsNavigation/Show",
  stacks: { PostsNavigation: { board_idx, post_idx } },
});

/**
 * Ids such as `firstPostIds.market + 3` count on from the first post of a section, so they depend
 * on the order of the demo posts.
 */
export const screens: Screen[] = [
  { ...post(2, freePosts.discussed), shows: "드디어 첫 200 넘겼습니다!!", guest: "same" },
  {
    ...post(4, firstPostIds.market + 3),
    variant: "market",
    shows: "장터 스탠딩 스팟",
    guest: { shows: /1회의 본인인증 필요합니다/ },
  },
  { ...post(4861, firstPostIds.publicity), variant: "club", shows: /새 식구를/, guest: "same" },
  {
    ...post(8902, firstPostIds.special + 1),
    variant: "special",
    shows: "#기록토브린",
    guest: "same",
  },
  {
    ...post(8902, firstPostIds.special + 7),
    variant: "recruiting",
    shows: "리포터 지원하기",
    guest: "same",
  },
  { ...post(1, firstPostIds.notice), variant: "notice", shows: /조회수 \d+/, guest: "same" },
  {
    path: "CentersNavigation/PostsShow",
    stacks: { CentersNavigation: { center_idx: 1 } },
    // The id of the centre's board is not at hand before the server runs, so it is looked up.
    params: async (server) => ({
      center_idx: 1,
      board_idx: await firstId(server, "select id from boards where center_id = 1"),
      post_idx: firstPostIds.center,
    }),
    shows: /조회수 \d+/,
    guest: "same",
  },
];
