import type { Id } from "../../../core/wire.ts";

/** The post that presents the targeted push service. */
export interface NoticePost {
  boardId: Id;
  postId: Id;
}
