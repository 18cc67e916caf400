import type { QueryKey } from "@tanstack/react-query";

import { type ApiBody, apiClient, wasAnswered } from "@/core/api/client";
import { queryClient } from "@/core/query";
import type { Id } from "@/core/wire";
import type { GetPage } from "@/ui/lists/paging";

import type {
  BoardComment,
  CommentEdit,
  CommentPage,
  CommentRemoval,
  CommentsRequest,
  NewComment,
  NewReply,
  PostIds,
} from "../types";
import type { Draft } from "./draft";

/** Where a thread's comments are read and written. */
export interface CommentRequests {
  queryKey: QueryKey;
  getPage: GetPage<BoardComment>;
  /** Sends a comment, or a reply when the draft answers one, and gives the new record. */
  insert: (draft: Draft) => Promise<BoardComment | undefined>;
  update: (draft: Draft, edited: BoardComment) => Promise<unknown>;
  remove: (comment: BoardComment) => Promise<unknown>;
  /** Draws a comment as deleted before the server has answered, and returns the way back. */
  markRemoved?: (comment: BoardComment) => () => void;
  /** Where the image host keeps attached pictures. */
  directory: string;
  /** The post that is commented on. Only comments of a post can be reported. */
  post?: PostIds;
}

/** A write without an answer may have been carried out: the thread shows it, before it is sent again. */
export function reloadAfterSilence({ queryKey }: CommentRequests, error: unknown): void {
  if (!wasAnswered(error)) void queryClient.invalidateQueries({ queryKey });
}

/** Posts and meetups differ only in the paths' beginning and in the ids they send along. */
function requestsUnder<List, Written, Removed>(
  path: string,
  ids: { list: List; write: Written; remove: Removed },
) {
  return {
    directory: "comment",
    async getPage(page, signal) {
      const { data, length } = await apiClient.post<CommentPage, CommentsRequest<List>>(
        `${path}/list`,
        { ...ids.list, page },
        { signal },
      );
      // An empty page says nothing about the count, unless it is the first.
      if (!data?.length) return { rows: [], total: page === 1 ? 0 : undefined };
      return { rows: data, total: length == null ? undefined : Number(length) };
    },
    async insert({ content, image, answered }) {
      type Answer = ApiBody<BoardComment | null>;
      const comment = { content, image: image || undefined, ...ids.write };
      const { data } = await (answered
        ? apiClient.post<Answer, NewReply<Written>>(`${path}/reply/insert`, {
            ...comment,
            comment_idx: answered.comment_idx,
          })
        : apiClient.post<Answer, NewComment<Written>>(`${path}/insert`, comment));
      return data ? { ...data, parent_idx: answered?.comment_idx, replyCount: 0 } : undefined;
    },
    update: ({ content, image, delFile }, { comment_idx, file_idx, parent_idx }) =>
      apiClient.post<unknown, CommentEdit<Written>>(`${path}/update`, {
        content,
        image,
        comment_idx,
        file_idx: file_idx ?? undefined,
        parent_idx: parent_idx ?? undefined,
        delFile,
        ...ids.write,
      }),
    remove: ({ comment_idx }) =>
      apiClient.post<unknown, CommentRemoval<Removed>>(`${path}/delete`, {
        ...ids.remove,
        comment_idx,
        is_del: "T",
      }),
  } satisfies Partial<CommentRequests>;
}

export function postComments(board_idx: Id, post_idx: Id): CommentRequests {
  const post: PostIds = { board_idx, post_idx };
  return {
    ...requestsUnder("comment", { list: post, write: post, remove: post }),
    queryKey: ["comments", "post", Number(post_idx)],
    post,
  };
}

export const meetupComments = (club_idx: Id, game_idx: Id): CommentRequests => ({
  ...requestsUnder("club/comment", {
    list: { game_idx },
    write: { club_idx, game_idx },
    remove: { club_idx },
  }),
  queryKey: ["comments", "meetup", Number(game_idx)],
});
