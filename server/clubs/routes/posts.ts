import { z } from "zod";

import type {
  ClubBoardsAnswer,
  ClubBoardTab,
  ClubLevelsAnswer,
  ClubPostForm,
  ClubPostRow,
  ClubPostUpdate,
  SavedClubPost,
} from "../../../src/features/clubs/boards/types.ts";
import { anything, type Fields, flag, id, page } from "../../fields.ts";
import {
  type Board,
  boardOf,
  requireListable,
  requireUnbarred,
  requireWritable,
} from "../../posts/boards.ts";
import { postFields, savePhotos } from "../../posts/editing.ts";
import { isListed, pageOfPosts } from "../../posts/lists.ts";
import { ownPost, writePost } from "../../posts/posts.ts";
import { postRow } from "../../posts/serializers.ts";
import { refuse } from "../../refusal.ts";
import { repeatedId } from "../../repeats.ts";
import { api, apiv2 } from "../../routes.ts";
import { toIsoTime } from "../../serializers.ts";
import { all, sql, update } from "../../store.ts";
import { boardsOf } from "../boards.ts";
import { ofClub } from "../figures.ts";
import { requireLevel } from "../members.ts";
import { levels } from "../rules.ts";

/** Boards are for a club's members alone. */
const levelIn = (clubId: number, memberId: number) =>
  requireLevel(clubId, memberId, levels.associate).level;

const boardIn = (clubId: number, boardId: number | undefined): Board =>
  boardsOf(clubId).find((board) => board.id === boardId) ?? refuse("게시판을 선택해주세요.");

apiv2.get("clubs/:clubId/posts/tabs", {}, ({ params, member }): ClubBoardTab[] => {
  const level = levelIn(params.clubId, member.id);
  return boardsOf(params.clubId).map((board) => ({
    boardId: board.id,
    boardName: board.name,
    isAccess: level >= board.read_level,
    isWrite: level >= board.write_level,
  }));
});

/** The list of all boards names the posts that the member may not open, but shows no photo of them. */
apiv2.get(
  "clubs/:clubId/posts",
  { query: z.object({ page, boardId: id.optional() }) },
  ({ params, query, member }): ClubPostRow[] => {
    const level = levelIn(params.clubId, member.id);
    if (query.boardId) requireListable(boardIn(params.clubId, query.boardId), member);
    const onBoards = query.boardId
      ? sql`board_id = ${query.boardId}`
      : sql`board_id in (select id from boards where club_id = ${params.clubId})`;

    return pageOfPosts(sql`${onBoards} and ${isListed}`, query.page).map((post) => {
      const row = postRow(post, member.id);
      const isAccess = level >= boardOf(post.board_id).read_level;
      return {
        id: post.id,
        boardId: post.board_id,
        title: row.title,
        nickName: row.nick_name,
        regDate: toIsoTime(post.written_at) ?? "",
        hit: post.hits,
        commentCount: row.comment_count ?? 0,
        isNotice: Boolean(post.is_notice),
        isAccess,
        files: isAccess ? row.boardFile?.map((file) => ({ filePath: file.file_path })) : undefined,
        whodel: row.whodel,
        email: row.email,
      };
    });
  },
);

api("club/member/list", { body: ofClub }, ({ body, member }): ClubLevelsAnswer => {
  levelIn(body.club_idx, member.id);
  const club_member = all<{ member_idx: string; level_code: string }>`
    select cast(member_id as text) as member_idx, cast(level as text) as level_code
    from club_members where club_id = ${body.club_idx} and level >= ${levels.associate}`;
  return { data: { club_member } };
});

api("club/board/info", { body: ofClub }, ({ body, member }): ClubBoardsAnswer => ({
  boardGrade: { level_code: String(levelIn(body.club_idx, member.id)) },
  data: boardsOf(body.club_idx).map((board) => ({
    board_idx: String(board.id),
    board_name: board.name,
    board_sub_type: board.type,
    able_write: String(board.write_level),
  })),
}));

const fields = {
  ...postFields.shape,
  title: postFields.shape.title.refine(
    (title) => title.length >= 2,
    "제목값이 2글자보다 적습니다.",
  ),
  club_idx: id,
  board_idx: id.optional(),
  is_notice: flag.default(false),
  notice: anything,
} satisfies Fields<ClubPostForm>;

const form = z.object(fields);

/** The whole post comes back, of which only these fields can change. */
const changedPost = z.looseObject({ ...fields, post_idx: id } satisfies Fields<ClubPostUpdate>);

/** The form keeps its notice switch when another board is chosen: only the notice board pins. */
const columnsOf = (board: Board, { title, content, is_notice }: z.output<typeof form>) => ({
  board_id: board.id,
  title,
  content,
  is_notice: Number(is_notice && board.type === "notice"),
});

api("board/club/insert", { body: form }, ({ body, member }): SavedClubPost => {
  levelIn(body.club_idx, member.id);
  const board = boardIn(body.club_idx, body.board_idx);
  requireWritable(board, member);
  const post = { ...columnsOf(board, body), member_id: member.id };
  const postId = repeatedId("post", post, body.boardFile) ?? writePost(post);
  savePhotos(postId, body);
  return { data: { post_idx: String(postId) }, boardConfig: { board_idx: String(board.id) } };
});

/** A post may stay where its author can no longer write, and move only to where they can. */
api("board/club/update", { body: changedPost }, ({ body, member }) => {
  const post = ownPost(body.post_idx, member);
  levelIn(body.club_idx, member.id);
  requireUnbarred(member);
  const from = boardIn(body.club_idx, post.board_id);
  const to = boardIn(body.club_idx, body.board_idx);
  const columns = columnsOf(to, body);
  if (to.id !== from.id || columns.is_notice > post.is_notice) requireWritable(to, member);
  update("posts", post.id, columns);
  savePhotos(post.id, body);
});
