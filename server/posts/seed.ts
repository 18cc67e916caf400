/*
 * Fills the boards table with a row for each key of boardIds, then runs the other seeders one
 * after another. The boards come first because a post refers to its board by id.
 */
import { insert } from "../store.ts";
import { boardIds } from "./boards.ts";
import { seedMarket } from "./market/seed.ts";
import { seedCenterBoards } from "./seeds/centerBoards.ts";
import { seedClubBoards } from "./seeds/clubBoards.ts";
import { seedCommunity } from "./seeds/community.ts";
import { seedGameThreads } from "./seeds/gameThreads.ts";

export const after = ["clubs", "games"];

/**
 * The Record type demands a name for each key of boardIds, so a new board without one fails type
 * checking.
 */
const boardNames: Record<keyof typeof boardIds, string> = {
  notice: "공지사항",
  free: "자유게시판",
  video: "볼링영상",
  market: "중고장터",
  faq: "자주 묻는 질문",
  publicity: "클럽홍보",
  event: "이벤트게시판",
  reporter: "리포터게시판",
  competition: "대회게시판",
};

function seedBoards(): void {
  for (const key of Object.keys(boardIds) as (keyof typeof boardIds)[])
    insert("boards", { id: boardIds[key], name: boardNames[key] });
}

export function seed(): void {
  seedBoards();
  seedCommunity();
  seedMarket();
  seedCenterBoards();
  seedGameThreads();
  seedClubBoards();
}
