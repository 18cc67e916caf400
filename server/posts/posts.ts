/*
 * Reads and writes the rows of posts, and adds their photos to `files`. `anyPost` finds deleted
 * posts too, `postOf` refuses them, and `readablePost` and `ownPost` build on it to check the
 * asking member as well. Deleting only marks a row, so its words and photos stay stored.
 */
import { basename } from "node:path";

import type { Member } from "../auth/members.ts";
import { now } from "../clock.ts";
import { forbid, refuse } from "../refusal.ts";
import { insert, one, update } from "../store.ts";
import { boardOf, requireReadable } from "./boards.ts";

export interface Post {
  id: number;
  board_id: number;
  member_id: number;
  title: string;
  content: string;
  tags: string;
  club_id: number | null;
  center_id: number | null;
  price: number | null;
  /**
   * The market seed writes 0 for an open offer, 1 for a reserved and 2 for a sold one.
   */
  sale: number | null;
  region_center_id: number | null;
  highlight: string | null;
  channel: string | null;
  thumbnail: string | null;
  is_notice: number;
  is_blind: number;
  hits: number;
  written_at: string;
  deleted_at: string | null;
  /**
   * Where this equals `member_id`, the author deleted the post and the lists omit it; anybody
   * else's deletion leaves it listed.
   */
  deleted_by: number | null;
}

export const anyPost = (id: number): Post =>
  one<Post>`select * from posts where id = ${id}` ??
  refuse("존재하지 않는 게시물입니다.", { status: 404 });

/** A post that has not been deleted. */
export function postOf(id: number): Post {
  const post = anyPost(id);
  return post.deleted_at ? refuse("삭제된 게시물입니다.", { status: 404 }) : post;
}

/** Rights go by the post's own board, whichever board a request names. */
export function readablePost(id: number, member: Member | undefined): Post {
  const post = postOf(id);
  requireReadable(boardOf(post.board_id), member);
  return post;
}

export function ownPost(id: number, member: Member): Post {
  // Comes before the check of the author, so a deleted post answers 404 to everybody, its author
  // included.
  const post = postOf(id);
  return post.member_id === member.id ? post : forbid("작성자만 가능합니다.");
}

type NewPost = Pick<Post, "board_id" | "member_id" | "title" | "content"> &
  Partial<Post> & { photos?: readonly string[] };

/** Writes a post and returns its id. The caller has checked the rights. */
export function writePost({ photos = [], ...post }: NewPost): number {
  // A key given as undefined would otherwise overwrite the default `written_at` in the spread
  // below. Null is kept and stored.
  const given = Object.entries(post).filter(([, value]) => value !== undefined);
  const id = insert("posts", { written_at: now(), ...Object.fromEntries(given) });
  addPhotos(id, photos);
  return id;
}

/** Adds photos behind those that the post has. */
export function addPhotos(postId: number, paths: readonly string[]): void {
  // Without photos the maximum is null and numbering starts at 1; behind a highest `sort` of 3,
  // two new photos get 4 and 5.
  const last = one<{ sort: number | null }>`
    select max(sort) as sort from files where owner = 'post' and owner_id = ${postId}`;
  paths.forEach((path, index) => {
    const sort = (last?.sort ?? 0) + index + 1;
    insert("files", { owner: "post", owner_id: postId, path, name: basename(path), sort });
  });
}

export function deletePost(id: number, memberId: number): void {
  update("posts", id, { deleted_at: now(), deleted_by: memberId });
}
