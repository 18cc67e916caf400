import { useStackId } from "@/core/navigation/stackIds";

export type ClubPostIds = Record<"club_idx" | "board_idx" | "post_idx", string>;

/** The ids of the post that the stack shows, as requests and links take them. */
export const usePostIds = (): ClubPostIds => ({
  club_idx: String(useStackId("clubId")),
  board_idx: String(useStackId("boardId")),
  post_idx: String(useStackId("postId")),
});
