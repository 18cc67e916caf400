import { basename } from "node:path";

import type { BoardComment, CommentPage } from "../../src/features/posts/types.ts";
import { membershipOf } from "../clubs/members.ts";
import { now } from "../clock.ts";
import { refuse } from "../refusal.ts";
import { breaks, paged, person, toFlag, visibleEmail } from "../serializers.ts";
import { insert, one, run, sql, update } from "../store.ts";

/** What comments stand under: a post, or a game or meetup. */
export type Thread = { post_id: number; game_id?: null } | { game_id: number; post_id?: null };

export interface Comment {
  id: number;
  post_id: number | null;
  game_id: number | null;
  parent_id: number | null;
  member_id: number;
  content: string;
  written_at: string;
  deleted_at: string | null;
  deleted_by: number | null;
}

const isIn = (thread: Thread) =>
  thread.post_id ? sql`post_id = ${thread.post_id}` : sql`game_id = ${thread.game_id}`;

/** A comment that has not been deleted; with a thread, only one of that thread. */
export function commentOf(id: number, thread?: Thread): Comment {
  const comment = one<Comment>`
    select * from comments where id = ${id} and ${thread ? isIn(thread) : sql`true`}`;
  if (!comment) return refuse("존재하지 않는 댓글입니다.", { status: 404 });
  return comment.deleted_at ? refuse("삭제된 댓글입니다.", { status: 404 }) : comment;
}

export const countComments = (thread: Thread): number =>
  one<{ count: number }>`
    select count(*) as count from comments where ${isIn(thread)} and deleted_at is null`?.count ??
  0;

/**
 * One page of a thread, oldest first, each reply behind the comment it answers. Deleted comments keep
 * their places, so that a deletion moves no page.
 */
export const commentsIn = (thread: Thread, page: number): Comment[] =>
  paged<Comment>(
    sql`
      with recursive ordered (id, place) as (
        select id, format('%010d', id) from comments where ${isIn(thread)} and parent_id is null
        union all
        select reply.id, place || format('%010d', reply.id)
        from ordered join comments reply on reply.parent_id = ordered.id)
      select comments.* from ordered join comments using (id) order by place`,
    page,
  );

export const pictureOf = (commentId: number) =>
  one<{ id: number; path: string }>`
    select id, path from files where owner = 'comment' and owner_id = ${commentId}`;

function setPicture(commentId: number, path: string): void {
  if ((pictureOf(commentId)?.path ?? "") === path) return;
  run`delete from files where owner = 'comment' and owner_id = ${commentId}`;
  if (path)
    insert("files", { owner: "comment", owner_id: commentId, path, name: basename(path), sort: 1 });
}

function requireSomething(content: string, image: string): void {
  if (!content && !image) refuse("댓글 내용을 입력해주세요.");
}

interface NewComment {
  member_id: number;
  content: string;
  image?: string;
  parent_id?: number;
  written_at?: string;
}

/** Writes a comment or a reply and returns its id. The caller has checked the rights. */
export function writeComment(thread: Thread, { image = "", ...comment }: NewComment): number {
  requireSomething(comment.content, image);
  if (comment.parent_id) commentOf(comment.parent_id, thread);
  const id = insert("comments", { written_at: now(), ...thread, ...comment });
  setPicture(id, image);
  return id;
}

/** Without `image` the picture stays as it is. */
export function editComment(id: number, content: string, image?: string): void {
  const path = image ?? pictureOf(id)?.path ?? "";
  requireSomething(content, path);
  update("comments", id, { content });
  setPicture(id, path);
}

/** The row stays as a stub, without its words and its picture. */
export function deleteComment(id: number, memberId: number): void {
  update("comments", id, { content: "", deleted_at: now(), deleted_by: memberId });
  setPicture(id, "");
}

/** Who reads a thread, and in which club. */
interface Reader {
  viewerId?: number;
  clubId?: number | null;
}

export function commentRow(comment: Comment, { viewerId, clubId }: Reader): BoardComment {
  const writer = person(comment.member_id, viewerId);
  const picture = pictureOf(comment.id);
  const related = one<{ parent_nick_name: string | null; replyCount: number }>`
    select
      (select nick_name from comments join members on members.id = member_id
        where comments.id = ${comment.parent_id}) as parent_nick_name,
      (select count(*) from comments
        where parent_id = ${comment.id} and deleted_at is null) as replyCount`;
  return {
    ...writer,
    ...related,
    is_chat_blocked: writer.is_blocked,
    club_nick_name: clubId ? membershipOf(clubId, comment.member_id)?.nick_name : undefined,
    comment_idx: String(comment.id),
    parent_idx: comment.parent_id ? String(comment.parent_id) : null,
    comment_type: comment.parent_id ? "reply" : "comment",
    content: breaks(comment.content),
    image: picture?.path ?? "",
    file_idx: picture ? String(picture.id) : null,
    is_del: toFlag(comment.deleted_at !== null),
    whodel: comment.deleted_by ? visibleEmail(comment.deleted_by, viewerId) : "",
    reg_date: comment.written_at,
  };
}

export const commentPage = (thread: Thread, page: number, reader: Reader): CommentPage => ({
  data: commentsIn(thread, page).map((comment) => commentRow(comment, reader)),
  length: countComments(thread),
});
