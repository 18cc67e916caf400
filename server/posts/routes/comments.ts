import { z } from "zod";

import type { BoardComment, CommentPage } from "../../../src/features/posts/types.ts";
import type { Member } from "../../auth/members.ts";
import { requireLevel } from "../../clubs/members.ts";
import { levels } from "../../clubs/rules.ts";
import { picturePath } from "../../core/pictures.ts";
import { id, page, typed } from "../../fields.ts";
import { forbid, refuse } from "../../refusal.ts";
import { repeatedId } from "../../repeats.ts";
import { api } from "../../routes.ts";
import { matching, one } from "../../store.ts";
import { boardIds, boardOf, isBoardAdmin, requireCommentable, requireUnbarred } from "../boards.ts";
import {
  commentOf,
  commentPage,
  commentRow,
  deleteComment,
  editComment,
  writeComment,
  type Comment,
  type Thread,
} from "../comments.ts";
import { postOf, readablePost } from "../posts.ts";

/** Games and meetups are for the members of their club, whichever club a request names. */
function membershipAt(gameId: number, member: Member) {
  const game = one<{ club_id: number }>`select club_id from games where id = ${gameId}`;
  if (!game) return refuse("존재하지 않는 게임입니다.", { status: 404 });
  return requireLevel(game.club_id, member.id, levels.associate);
}

/** Refuses whoever may not write in a thread; gives the club that it belongs to. */
function requireWriter(thread: Thread, member: Member): number | null {
  if (!thread.post_id) {
    requireUnbarred(member);
    return membershipAt(thread.game_id ?? 0, member).club_id;
  }
  const board = boardOf(postOf(thread.post_id).board_id);
  requireCommentable(board, member);
  if (board.id === boardIds.market && !member.is_identified)
    forbid("중고장터 게시판을 이용하기 위해\n최초 1회의 본인인증 확인이 필요합니다.");
  return board.club_id;
}

const threadOf = ({ post_id, game_id }: Comment): Thread =>
  post_id ? { post_id } : { game_id: game_id ?? 0 };

const moderates = ({ post_id, game_id }: Comment, member: Member) =>
  post_id
    ? isBoardAdmin(boardOf(postOf(post_id).board_id), member)
    : membershipAt(game_id ?? 0, member).level >= levels.manager;

api(
  "comment/list",
  { guest: true, body: z.object({ post_idx: id, page }) },
  ({ body, member }): CommentPage => {
    const post = readablePost(body.post_idx, member);
    if (post.is_blind) return { data: [], length: 0 };
    const clubId = boardOf(post.board_id).club_id;
    return commentPage({ post_id: post.id }, body.page, { viewerId: member?.id, clubId });
  },
);

api(
  "club/comment/list",
  { body: z.object({ game_idx: id, page }) },
  ({ body, member }): CommentPage => {
    const clubId = membershipAt(body.game_idx, member).club_id;
    return commentPage({ game_id: body.game_idx }, body.page, { viewerId: member.id, clubId });
  },
);

const words = z.object({ content: typed(10_000).default(""), image: picturePath.nullish() });

type Written = { data: BoardComment };

function write(
  thread: Thread,
  member: Member,
  body: z.infer<typeof words> & { comment_idx?: number },
): Written {
  const clubId = requireWriter(thread, member);
  if (thread.post_id && postOf(thread.post_id).is_blind) forbid("댓글을 등록할 수 없습니다.");
  const { content, image, comment_idx: parent_id } = body;
  const comment = { member_id: member.id, content, parent_id };
  const columns = { ...thread, ...comment, parent_id: parent_id ?? null };
  const repeated = repeatedId("comment", columns, image ? [image] : []);
  // The same words after somebody else has spoken are a new answer.
  const commentId =
    repeated && !one`select 1 from comments where ${matching(thread)} and id > ${repeated}`
      ? repeated
      : writeComment(thread, { ...comment, image: image ?? "" });
  return { data: commentRow(commentOf(commentId), { viewerId: member.id, clubId }) };
}

const onPost = words.extend({ post_idx: id });
const onGame = words.extend({ game_idx: id });
const answering = { comment_idx: id };

api("comment/insert", { body: onPost }, ({ body, member }): Written =>
  write({ post_id: body.post_idx }, member, body),
);
api("comment/reply/insert", { body: onPost.extend(answering) }, ({ body, member }): Written =>
  write({ post_id: body.post_idx }, member, body),
);
api("club/comment/insert", { body: onGame }, ({ body, member }): Written =>
  write({ game_id: body.game_idx }, member, body),
);
api("club/comment/reply/insert", { body: onGame.extend(answering) }, ({ body, member }): Written =>
  write({ game_id: body.game_idx }, member, body),
);

// A comment has one picture at most, so `image` says all and `delFile` is not needed.
for (const path of ["comment/update", "comment/reply/update", "club/comment/update"])
  api(path, { body: words.extend({ comment_idx: id }) }, ({ body, member }) => {
    const comment = commentOf(body.comment_idx);
    if (comment.member_id !== member.id) forbid("작성자만 가능합니다.");
    requireWriter(threadOf(comment), member);
    editComment(comment.id, body.content, body.image ?? undefined);
  });

for (const path of ["comment/delete", "club/comment/delete"])
  api(path, { body: z.object({ comment_idx: id }) }, ({ body, member }) => {
    const comment = commentOf(body.comment_idx);
    if (comment.member_id !== member.id && !moderates(comment, member))
      forbid("삭제 권한이 없습니다.");
    deleteComment(comment.id, member.id);
  });
