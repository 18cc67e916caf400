/*
 * Lists the rows for writing and editing posts. New posts need only a board id, while the edit
 * rows hand over functions that find an existing post on the test server when the run is planned.
 */
import { people } from "../../server/auth/demo.ts";
import { places } from "../../server/centers/demo.ts";
import type { TestServer } from "../../server/testing/testServer.ts";
import { firstId, type Screen } from "../support/screen.ts";

/**
 * The same function serves as params and as stacks of its row, so screen and navigator get equal
 * ids.
 */
async function ownOffer(server: TestServer) {
  // Deleted posts are left out, as the editor needs one that can still be opened.
  const own = "select id from posts where board_id = 4 and member_id = ? and deleted_at is null";
  return { board_idx: "4", post_idx: await firstId(server, own, people.demo) };
}

async function centerPost(server: TestServer) {
  const center_idx = places.managed;
  // The board has to be found first, as the query for the post filters by its id.
  const board_idx = await firstId(server, "select id from boards where center_id = ?", center_idx);
  const onBoard = "select id from posts where board_id = ? and deleted_at is null";
  const post_idx = await firstId(server, onBoard, board_idx);
  return { board_type: "center", board_idx, post_idx, center: { center_idx } };
}

/**
 * The params board_idx are strings here, and the variant separates the rows that share
 * PostsCreate.
 */
export const screens: Screen[] = [
  { path: "PostsCreate", params: { board_idx: "2" }, shows: "제목(40자이내)", guest: "signIn" },
  {
    path: "PostsCreate",
    variant: "market",
    params: { board_idx: "4" },
    shows: /거래 물품/,
    guest: "signIn",
  },
  {
    path: "PostsCreate",
    variant: "publicity",
    params: { board_idx: "4861" },
    shows: "클럽을 선택해주세요.",
    guest: "signIn",
  },
  {
    path: "PostsCreate",
    variant: "reporter",
    params: { board_idx: "10772" },
    as: people.reporter,
    shows: "리포터게시판",
    guest: "signIn",
  },
  {
    path: "PostsNavigation/Edit",
    params: ownOffer,
    stacks: { PostsNavigation: ownOffer },
    shows: /\d,\d{3}/,
    guest: "signIn",
  },
  {
    path: "CentersNavigation/PostsEdit",
    params: centerPost,
    stacks: { CentersNavigation: { center_idx: places.managed } },
    shows: "태그를 넣어주세요!",
    guest: "signIn",
  },
];
