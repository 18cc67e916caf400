/*
 * Converts a game's comments to the row shape that board posts use, and bundles the calls for
 * reading, adding, editing and deleting them. Pages are converted as they arrive, so the cache
 * holds converted rows. The pages and the separately fetched total share one key prefix: a patch
 * or an invalidation there reaches both, and code that touches it must cope with two shapes of
 * data.
 */
import { queryOptions, type InfiniteData } from "@tanstack/react-query";

import { apiClient, apiClientV2 } from "@/core/api/client";
import { patchQueries } from "@/core/createMutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { toFlag } from "@/core/wire";
import type { GameParams } from "@/features/meetups/types";
import { meetupComments, type CommentRequests } from "@/features/posts/shared/useComments";
import type { BoardComment, CommentEdit, CommentRemoval } from "@/features/posts/types";
import type { Answer } from "@/ui/lists/paging";

import type { GameIds } from "../types";
import type { ClubGameComment, GameCommentTotal } from "./types";

const BY_AUTHOR = "작성자에 의해 삭제되었습니다";
const BY_MANAGER = "관리자에 의해 삭제되었습니다.";

/** In the form that the comment kit draws. */
function toBoardComment(comment: ClubGameComment): BoardComment {
  // A row has room for one image, so only the first is taken; file_idx must come from that same
  // image.
  const image = comment.images?.[0];
  const blocked = toFlag(Boolean(comment.user?.block));
  return {
    comment_idx: comment.id,
    member_idx: String(comment.user?.id ?? ""),
    email: "",
    picture: comment.user?.picture,
    nick_name: comment.nickName,
    member_name: comment.memberName,
    is_blocked: blocked,
    is_chat_blocked: blocked,
    comment_type: comment.parentNickName ? "reply" : "comment",
    parent_nick_name: comment.parentNickName,
    content: comment.content ?? "",
    image: image?.filePath,
    file_idx: image?.id,
    reg_date: comment.createdAt,
    is_del: toFlag(comment.isDel),
    delMemo: comment.delMemo,
  };
}

/**
 * The row stays in its page and only changes its flag and memo, so the number of loaded rows is
 * the same afterwards. A cached count is a plain number and is handed back as it is.
 */
function markRemoved({ clubId, gameId }: GameIds, removed: BoardComment, delMemo: string) {
  const mark = (row: BoardComment): BoardComment =>
    row.comment_idx === removed.comment_idx ? { ...row, is_del: "T", delMemo } : row;
  // The count lies under the same key.
  return patchQueries<InfiniteData<Answer<BoardComment>> | GameCommentTotal>(
    QUERY_KEY.CLUB(clubId).GAME(gameId).COMMENTS,
    (data) =>
      typeof data === "object"
        ? { ...data, pages: data.pages.map((page) => ({ ...page, rows: page.rows.map(mark) })) }
        : data,
  );
}

/** A game's comments are read from the `apiv2` host and written on the `api` host. */
export function gameComments(ids: GameIds, viewerId: string | undefined): CommentRequests {
  const { clubId, gameId } = ids;
  return {
    queryKey: QUERY_KEY.CLUB(clubId).GAME(gameId).COMMENTS,
    directory: "game",
    async getPage(page, signal) {
      const { data } = await apiClientV2.get<ClubGameComment[] | null>(
        `clubs/${clubId}/games/${gameId}/comments`,
        { params: { page }, signal },
      );
      // A null body becomes an empty page.
      return (data || []).map(toBoardComment);
    },
    insert: meetupComments(clubId, gameId).insert,
    update: ({ content, image, delFile }, { comment_idx }) =>
      apiClient.post<unknown, CommentEdit<GameParams>>("club/comment/update", {
        comment_idx,
        club_idx: clubId,
        game_idx: gameId,
        content,
        image,
        delFile,
      }),
    remove: ({ comment_idx }) =>
      apiClient.post<unknown, CommentRemoval>("club/comment/delete", {
        comment_idx: String(comment_idx),
        is_del: "T",
      }),
    // A comment without a user has the member_idx "", which differs from an undefined viewerId, so
    // it gets the manager's wording. Only a real match of ids gives the author's.
    markRemoved: (comment) =>
      markRemoved(ids, comment, comment.member_idx === viewerId ? BY_AUTHOR : BY_MANAGER),
  };
}

/** Fetches the pages and the count again. */
export function invalidateGameComments({ clubId, gameId }: GameIds): void {
  // Query keys match by their beginning, which is how one call reaches the count too. The promise
  // is dropped, so callers cannot wait for the refetch.
  void queryClient.invalidateQueries({ queryKey: QUERY_KEY.CLUB(clubId).GAME(gameId).COMMENTS });
}

export const commentCountQuery = ({ clubId, gameId }: GameIds) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(clubId).GAME(gameId).COMMENT_COUNT,
    // Unwraps the response so that the cache holds the bare number; markRemoved tells the count
    // from the pages by that.
    queryFn: async () =>
      (await apiClientV2.get<GameCommentTotal>(`/clubs/${clubId}/games/${gameId}/comments/count`))
        .data,
  });
