import { queryOptions } from "@tanstack/react-query";

import { apiClient, apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { toggleReloadClubBoard } from "@/core/store/slices/reloadReducer";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import { boardChoices } from "./rules";
import type {
  ClubBoardsAnswer,
  ClubBoardTab,
  ClubLevelsAnswer,
  ClubPostEndpoint,
  ClubPostRow,
  SavedClubPost,
} from "./types";
import type { ClubPostIds } from "./usePostIds";

export const boardTabsQuery = (clubId: number) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(clubId).POSTS.TABS,
    queryFn: async () =>
      (await apiClientV2.get<ClubBoardTab[] | null>(`clubs/${clubId}/posts/tabs`)).data || [],
  });

/** Without `boardId`, the posts of all boards. */
export function useClubPosts({ clubId, boardId }: { clubId: number; boardId?: number }) {
  return useInfiniteList<ClubPostRow>({
    queryKey: QUERY_KEY.CLUB(clubId).POSTS.lists({ boardId }),
    getPage: async (page, signal) => {
      const { data } = await apiClientV2.get<ClubPostRow[] | null>(`clubs/${clubId}/posts`, {
        params: { page, boardId },
        signal,
      });
      return Array.isArray(data) ? data : [];
    },
    idOf: (post) => post.id,
  });
}

export function invalidateClubPosts(club_idx: Id): void {
  void queryClient.invalidateQueries({ queryKey: QUERY_KEY.CLUB(Number(club_idx)).POSTS.ALL });
}

/** The viewer's level in a club; 0 for whoever is not in its list. */
export const ownLevelQuery = (club_idx: Id, memberId: string | undefined) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(Number(club_idx)).ROOT, "level", memberId],
    queryFn: async () => {
      const { data } = await apiClient.post<ClubLevelsAnswer>("club/member/list", { club_idx });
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
      boardChoices(await apiClient.post<ClubBoardsAnswer>("club/board/info", { club_idx })),
    staleTime: Infinity,
    gcTime: 0,
  });

export const useSaveClubPost = (club_idx: Id, endpoint: ClubPostEndpoint) =>
  useMutation({
    mutationFn(request: object) {
      store.dispatch(toggleReloadClubBoard(true));
      return apiClient.post<SavedClubPost>(endpoint, { ...request, club_idx });
    },
    once: true,
    onSuccess() {
      invalidateClubPosts(club_idx);
      if (endpoint === "board/club/insert") flash("등록되었습니다.");
    },
  });

export const useDeleteClubPost = (ids: ClubPostIds) =>
  useMutation({
    mutationFn: () => apiClient.post("board/club/delete", { ...ids, is_show: "F" }),
    once: true,
    onSuccess() {
      invalidateClubPosts(ids.club_idx);
      flash("삭제되었습니다.");
      store.dispatch(toggleReloadClubBoard(true));
    },
  });
