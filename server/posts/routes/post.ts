import { z } from "zod";

import type {
  LikeAnswer,
  PostAddress,
  PostAnswer,
  PostLike,
  PostRemoval,
  Report,
  ReportReason,
} from "../../../src/features/posts/types.ts";
import type { Member } from "../../auth/members.ts";
import { anything, type Fields, id, typed } from "../../fields.ts";
import { forbid, refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { toFlag } from "../../serializers.ts";
import { insert, one, update } from "../../store.ts";
import { boardOf, isBoardAdmin, requireReadable } from "../boards.ts";
import { likesOf, toggleLike } from "../likes.ts";
import { anyPost, deletePost, type Post, postOf, readablePost } from "../posts.ts";
import { postDetail } from "../serializers.ts";

/** A post's id says all: its board and its club are not read. */
const address = { post_idx: id, board_idx: anything, club_idx: anything };
const ofPost = z.object(address satisfies Fields<PostAddress>);

function viewed(post: Post, member: Member | undefined): PostAnswer {
  // Authors come back to edit and to answer: that is no view.
  const hits = post.hits + (post.member_id === member?.id ? 0 : 1);
  update("posts", post.id, { hits });
  return { data: postDetail({ ...post, hits }, member?.id), params: { email: member?.email } };
}

api("board/detail", { guest: true, body: ofPost }, ({ body, member }): PostAnswer =>
  viewed(readablePost(body.post_idx, member), member),
);

/** A deleted post of a club is answered too, emptied: the app tells it by `whodel`. */
api("board/club/detail", { guest: true, body: ofPost }, ({ body, member }): PostAnswer => {
  const post = anyPost(body.post_idx);
  requireReadable(boardOf(post.board_id), member);
  return viewed(post, member);
});

const like = z.object({ post_idx: id } satisfies Fields<PostLike>);

api("board/like/update", { body: like }, ({ body, member }): LikeAnswer => {
  const post = readablePost(body.post_idx, member);
  toggleLike("post", post.id, member.id);
  const { isLiked, count } = likesOf("post", post.id, member.id);
  return { data: { isLike: toFlag(isLiked), likeCount: count } };
});

const removal = z.object({ ...address, is_show: anything } satisfies Fields<PostRemoval>);

for (const path of ["board/delete", "board/club/delete"])
  api(path, { body: removal }, ({ body, member }) => {
    const post = postOf(body.post_idx);
    if (post.member_id !== member.id && !isBoardAdmin(boardOf(post.board_id), member))
      forbid("작성자만 가능합니다.");
    deletePost(post.id, member.id);
  });

const reasons = [
  "불법정보 및 홍보성",
  "음란성, 선정성",
  "욕설 및 혐오성",
  "개인정보노출",
  "중복 내용(도배)",
  "기타",
] as const satisfies ReportReason[];

const report = z.object({
  post_idx: id,
  board_idx: anything,
  comment_idx: id.optional(),
  gubun: z.enum(reasons, "신고 사유를 선택 해주세요."),
  contents: typed(300).refine(Boolean, "내용을 입력해주세요."),
} satisfies Fields<Report>);

api("board/report/insert", { body: report }, ({ body, member }) => {
  const post = readablePost(body.post_idx, member);
  const commentId = body.comment_idx;
  if (commentId && !one`select 1 from comments where id = ${commentId} and post_id = ${post.id}`)
    refuse("존재하지 않는 댓글입니다.", { status: 404 });

  // A member's second complaint about the same thing takes the place of the first.
  const earlier = one<{ id: number }>`
    select id from reports
    where post_id = ${post.id} and comment_id is ${commentId} and member_id = ${member.id}`;
  const complaint = { reason: body.gubun, text: body.contents };
  if (earlier) update("reports", earlier.id, complaint);
  else
    insert("reports", {
      ...complaint,
      member_id: member.id,
      post_id: post.id,
      comment_id: commentId,
    });
});
