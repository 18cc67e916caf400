import { z } from "zod";

import type {
  BoardComment,
  CommentEdit,
  CommentPage,
  CommentRemoval,
  CommentsRequest,
  GameThread,
  NewComment,
  NewReply,
  PostAddress,
  PostIds,
} from "../../../src/features/posts/types.ts";
import type { Member } from "../../auth/members.ts";
import { requireLevel } from "../../clubs/members.ts";
import { levels } from "../../clubs/rules.ts";
import { picturePath } from "../../core/pictures.ts";
import { anything, type Fields, id, page, typed } from "../../fields.ts";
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

/** A comment's or a post's own id says where it belongs. */
const onPost = { post_idx: id, board_idx: anything };
const onGame = { game_idx: id, club_idx: anything };

api(
  "comment/list",
  { guest: true, body: z.object({ ...onPost, page } satisfies Fields<CommentsRequest<PostIds>>) },
  ({ body, member }): CommentPage => {
    const post = readablePost(body.post_idx, member);
    if (post.is_blind) return { data: [], length: 0 };
    const clubId = boardOf(post.board_id).club_id;
    return commentPage({ post_id: post.id }, body.page, { viewerId: member?.id, clubId });
  },
);

api(
  "club/comment/list",
  {
    body: z.object({ game_idx: id, page } satisfies Fields<
      CommentsRequest<Pick<GameThread, "game_idx">>
    >),
  },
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

const forPost = { ...words.shape, ...onPost } satisfies Fields<NewComment<PostIds>>;
const forGame = { ...words.shape, ...onGame } satisfies Fields<NewComment<GameThread>>;
const replyOnPost = { ...forPost, comment_idx: id } satisfies Fields<NewReply<PostIds>>;
const replyOnGame = { ...forGame, comment_idx: id } satisfies Fields<NewReply<GameThread>>;

api("comment/insert", { body: z.object(forPost) }, ({ body, member }): Written =>
  write({ post_id: body.post_idx }, member, body),
);
api("comment/reply/insert", { body: z.object(replyOnPost) }, ({ body, member }): Written =>
  write({ post_id: body.post_idx }, member, body),
);
api("club/comment/insert", { body: z.object(forGame) }, ({ body, member }): Written =>
  write({ game_id: body.game_idx }, member, body),
);
api("club/comment/reply/insert", { body: z.object(replyOnGame) }, ({ body, member }): Written =>
  write({ game_id: body.game_idx }, member, body),
);

const edit = z.object({
  ...words.shape,
  comment_idx: id,
  parent_idx: anything,
  // A comment has one picture at most, so `image` says all.
  file_idx: anything,
  delFile: anything,
  board_idx: anything,
  post_idx: anything,
  club_idx: anything,
  game_idx: anything,
} satisfies Fields<CommentEdit<PostIds & GameThread>>);

for (const path of ["comment/update", "comment/reply/update", "club/comment/update"])
  api(path, { body: edit }, ({ body, member }) => {
    const comment = commentOf(body.comment_idx);
    if (comment.member_id !== member.id) forbid("작성자만 가능합니다.");
    requireWriter(threadOf(comment), member);
    editComment(comment.id, body.content, body.image ?? undefined);
  });

const removal = z.object({
  comment_idx: id,
  is_del: anything,
  board_idx: anything,
  post_idx: anything,
  club_idx: anything,
} satisfies Fields<CommentRemoval<PostAddress>>);

for (const path of ["comment/delete", "club/comment/delete"])
  api(path, { body: removal }, ({ body, member }) => {
    const comment = commentOf(body.comment_idx);
    if (comment.member_id !== member.id && !moderates(comment, member))
      forbid("삭제 권한이 없습니다.");
    deleteComment(comment.id, member.id);
  });
