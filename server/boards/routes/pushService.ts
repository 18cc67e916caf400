/*
 * Tells guests and members alike which board and post pushServicePost points to, or refuses with
 * 404 while it points to none.
 */
import type { NoticePost } from "../../../src/features/boards/competitions/types.ts";
import { postOf } from "../../posts/posts.ts";
import { refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { pushServicePost } from "../pushService.ts";

apiv2.get("notifications/notice-posts", { guest: true }, (): NoticePost => {
  const post = postOf(pushServicePost.read() ?? refuse("준비중입니다.", { status: 404 }));
  return { boardId: post.board_id, postId: post.id };
});
