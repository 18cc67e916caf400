/*
 * Reads and writes the posts of a club's boards: tabs, paged lists, the viewer's level, the boards
 * on offer, saving and deleting. The cache keys sit under the club's number, so that a save or
 * deletion can mark the club's posts stale together; both also set a reload flag in the store. A
 * save can look for a post that an earlier try has already written, so that trying again does not
 * write it twice.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClient, apiClientV2 } from "@/core/api/client";
import { lookAfter } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { useUser } from "@/core/session/useAuth";
import { toggleReloadClubBoard } from "@/core/store/slices/reloadReducer";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { fetchPost, knownPosts } from "@/features/posts/queries";
import { photoChanges } from "@/features/posts/shared/postForm";
import { useChangeLook } from "@/features/posts/shared/useChangeLook";
import type { BoardPost, PostRemoval } from "@/features/posts/types";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";
import { storedPhotos } from "@/ui/media/photoFile";

import type { ClubId } from "../types";
import { boardChoices } from "./rules";
import type {
  ClubBoardsAnswer,
  ClubBoardTab,
  ClubLevelsAnswer,
  ClubPostEndpoint,
  ClubPostForm,
  ClubPostRow,
  ClubPostUpdate,
  SavedClubPost,
} from "./types";
import type { ClubPostIds } from "./usePostIds";

export const boardTabsQuery = (clubId: number) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(clubId).POSTS.TABS,
    queryFn: async () =>
      (await apiClientV2.get<ClubBoardTab[] | null>(`clubs/${clubId}/posts/tabs`)).data || [],
  });

async function fetchClubPosts(
  clubId: number,
  params: { page: number; boardId?: number },
  signal?: AbortSignal,
): Promise<ClubPostRow[]> {
  const path = `clubs/${clubId}/posts`;
  const { data } = await apiClientV2.get<ClubPostRow[] | null>(path, { params, signal });
  return Array.isArray(data) ? data : [];
}

/** Without `boardId`, the posts of all boards. */
export function useClubPosts({ clubId, boardId }: { clubId: number; boardId?: number }) {
  return useInfiniteList<ClubPostRow>({
    queryKey: QUERY_KEY.CLUB(clubId).POSTS.lists({ boardId }),
    getPage: (page, signal) => fetchClubPosts(clubId, { page, boardId }, signal),
    idOf: (post) => post.id,
  });
}

/**
 * Ids from routes may be text; Number makes "7" and 7 hit the same cache key.
 */
export function invalidateClubPosts(club_idx: Id): void {
  void queryClient.invalidateQueries({ queryKey: QUERY_KEY.CLUB(Number(club_idx)).POSTS.ALL });
}

/** The viewer's level in a club; 0 for whoever is not in its list. */
export const ownLevelQuery = (club_idx: Id, memberId: string | undefined) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(Number(club_idx)).ROOT, "level", memberId],
    queryFn: async () => {
      const { data } = await apiClient.post<ClubLevelsAnswer, ClubId>("club/member/list", {
        club_idx,
      });
      // The member's id may arrive as a number while memberId is text, so both are compared as
      // text.
      const own = data?.club_member?.find((row) => String(row.member_idx) === String(memberId));
      return Number(own?.level_code ?? 0);
    },
    enabled: memberId !== undefined,
  });

/** Fetched at every opening of the form, and not again while the member types. */
export const boardChoicesQuery = (club_idx: Id) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(Number(club_idx)).ROOT, "board-choices"],
    queryFn: async () =>
      boardChoices(await apiClient.post<ClubBoardsAnswer, ClubId>("club/board/info", { club_idx })),
    staleTime: Infinity,
    gcTime: 0,
  });

/** A changed post comes with its id. */
type ClubPostRequest = Omit<ClubPostForm, "club_idx"> & { post_idx?: Id };

/**
 * Searches the club's lists for a post that an earlier insert may have written, and returns it in
 * the shape of the insert's own answer, or undefined if none matches.
 */
const lookForNew = (club_idx: Id, author: string | undefined) =>
  lookAfter(async ({ title }: ClubPostRequest, isSince) => {
    // A match needs the same author, the same trimmed title and a date that isSince accepts. Posts
    // in knownPosts are left out, so that an earlier post with the same title is not taken for
    // this one.
    const isNew = (row: ClubPostRow) =>
      row.email === author &&
      row.title.trim() === title.trim() &&
      isSince(row.regDate) &&
      !knownPosts.has(row.id);
    // Pinned notices come first, and may fill pages.
    for (let page = 1; page <= 10; page++) {
      const rows = await fetchClubPosts(Number(club_idx), { page });
      const added = rows.find(isNew);
      if (added) return { data: { post_idx: added.id }, boardConfig: { board_idx: added.boardId } };
      // Stops at the first page that is empty or holds an ordinary post. With only notices on
      // pages 1 and 2 and an ordinary row on page 3, the search ends after page 3; it never reads
      // more than 10.
      if (rows.length === 0 || rows.some((row) => !row.isNotice)) return undefined;
    }
    return undefined;
  });

type Texts = Pick<BoardPost, "title" | "content" | "is_notice"> & { board_idx?: Id };

/**
 * Joining turns ids into text, so board 3 and board "3" both give "3,Hi,Text,F" and count as the
 * same.
 */
const textsOf = ({ board_idx, title, content, is_notice }: Texts) =>
  [board_idx, title.trim(), content?.trim(), is_notice].join();

/**
 * Gives useChangeLook the stored photos, and a saved answer only when the stored texts match the
 * request.
 */
async function readPost(club_idx: Id, request: ClubPostRequest) {
  const { board_idx = 0, post_idx = 0 } = request;
  const { data: post } = await fetchPost({ club_idx, board_idx, post_idx });
  const saved = { data: { post_idx }, boardConfig: { board_idx } };
  return {
    photos: storedPhotos(post.boardFile),
    saved: textsOf(post) === textsOf(request) ? saved : undefined,
  };
}

/** Makes a new post that an earlier try has written into what the form says by now. */
async function rewrite(club_idx: Id, earlier: SavedClubPost, request: ClubPostRequest) {
  const ids = { club_idx, post_idx: earlier.data.post_idx };
  // From now on lookForNew passes over this post.
  knownPosts.add(Number(ids.post_idx));
  const { data: post } = await fetchPost({ ...ids, ...earlier.boardConfig });
  const photos = photoChanges(storedPhotos(post.boardFile), request.file);
  // The photo changes replace the form's own photo fields, and ids go last so that the update
  // points at the post already written.
  const update = { ...request, ...photos, ...ids };
  await apiClient.post<unknown, ClubPostUpdate>("board/club/update", update);
  // The member may have picked another board since the first try, so the form's board wins.
  const board_idx = request.board_idx ?? earlier.boardConfig.board_idx;
  return { ...earlier, boardConfig: { board_idx } };
}

/**
 * Saves new and changed posts through one mutation. An earlier try is recognised by author, title
 * and date for a new post, and by comparing the stored texts for a changed one.
 */
export function useSaveClubPost(club_idx: Id, endpoint: ClubPostEndpoint) {
  const author = useUser()?.email;
  const isNew = endpoint === "board/club/insert";
  const { look, photosLeft } = useChangeLook((request: ClubPostRequest) =>
    readPost(club_idx, request),
  );
  return useMutation<SavedClubPost, ClubPostRequest>({
    look: isNew ? lookForNew(club_idx, author) : look,
    // With an earlier result, an insert becomes an update of that post; otherwise the form is
    // posted, with its photo fields overridden by what photosLeft gives.
    mutationFn(request, earlier) {
      store.dispatch(toggleReloadClubBoard(true));
      if (isNew && earlier) return rewrite(club_idx, earlier, request);
      const post = { ...request, ...photosLeft(request), club_idx };
      return apiClient.post<SavedClubPost, ClubPostForm>(endpoint, post);
    },
    once: true,
    reload: () => invalidateClubPosts(club_idx),
    onSuccess({ data }) {
      // A changed post gets no message here, because Edit shows its own modal.
      if (!isNew) return;
      knownPosts.add(Number(data.post_idx));
      flash("등록되었습니다.");
    },
  });
}

export const useDeleteClubPost = (ids: ClubPostIds) =>
  useMutation({
    // The ids are fixed when the hook runs, so the caller passes nothing to mutate.
    mutationFn: () =>
      apiClient.post<unknown, PostRemoval>("board/club/delete", { ...ids, is_show: "F" }),
    once: true,
    reload() {
      invalidateClubPosts(ids.club_idx);
      store.dispatch(toggleReloadClubBoard(true));
    },
    onSuccess: () => flash("삭제되었습니다."),
  });
