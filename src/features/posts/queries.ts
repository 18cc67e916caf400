import { queryOptions, useInfiniteQuery, type InfiniteData } from "@tanstack/react-query";

import { apiClient, apiClientV2, messageOf, wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { toggleReloadBoard, toggleReloadMain } from "@/core/store/slices/reloadReducer";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import { type Id, toFlag } from "@/core/wire";
import { changeRows, mergePages, pagedQuery, type Answer } from "@/ui/lists/paging";

import type {
  BoardPost,
  LikeAnswer,
  PostAddress,
  PostAnswer,
  PostIds,
  PostLike,
  PostRemoval,
  Report,
  UserPostItem,
  WritableClub,
} from "./types";

export const fetchPost = (ids: PostAddress) =>
  apiClient.post<PostAnswer, PostAddress>(ids.club_idx ? "board/club/detail" : "board/detail", ids);

/** New posts that the app knows to be stored: they don't tell whether a later save has arrived. */
export const knownPosts = new Set<number>();

/** The home tab and the boards load again when they are next in view. */
export function reloadPostLists(): void {
  store.dispatch(toggleReloadMain(true));
  store.dispatch(toggleReloadBoard(true));
}

type Counts = Pick<BoardPost, "hit" | "like_count" | "comment_count">;

/** Puts an open post's counts into its rows on the boards, which so keep their pages and place. */
export function updateListedPost(post_idx: Id, counts: Counts): void {
  const update = (row: BoardPost) =>
    Number(row.post_idx) === Number(post_idx) ? { ...row, ...counts } : row;
  queryClient.setQueriesData<Partial<InfiniteData<Answer<BoardPost>>>>(
    { queryKey: QUERY_KEY.BOARDS },
    (data) =>
      data?.pages && {
        ...data,
        pages: data.pages.map((page) => ({ ...page, rows: page.rows.map(update) })),
      },
  );
}

/** Takes a deleted post out of every list of a board and of every search. */
function removeListedPost(post_idx: Id): void {
  const isOther = (row: BoardPost) => Number(row.post_idx) !== Number(post_idx);
  const lists = queryClient.getQueryCache().findAll({
    queryKey: QUERY_KEY.BOARDS,
    predicate: ({ state }) => state.data instanceof Object && "pages" in state.data,
  });
  for (const { queryKey } of lists)
    changeRows<BoardPost>(queryClient, queryKey, (rows) =>
      rows.every(isOther) ? rows : rows.filter(isOther),
    );
}

const postKey = (post_idx: Id) => ["posts", "detail", Number(post_idx)];

/** Every request counts as a view, so a post loads when it is opened and when it has changed. */
export const postQuery = (ids: PostAddress, viewerId: string | undefined) =>
  queryOptions({
    queryKey: [...postKey(ids.post_idx), viewerId],
    queryFn: async () => {
      const { data, params } = await fetchPost(ids);
      // Some servers send the ids as numbers.
      const sent: PostIds = data;
      return {
        post: { ...data, board_idx: String(sent.board_idx), post_idx: String(sent.post_idx) },
        isAuthor: Boolean(params?.email) && params?.email === data.email,
      };
    },
    gcTime: 0,
    refetchOnWindowFocus: false,
  });

/** Fetched at every opening of the editor, and never again while the member types. */
export const editedPostQuery = (ids: PostAddress) =>
  queryOptions({
    queryKey: ["posts", "edited", Number(ids.post_idx)],
    queryFn: async () => (await fetchPost(ids)).data,
    staleTime: Infinity,
    gcTime: 0,
  });

function toggledLike({ isLike, likeCount }: BoardPost): LikeAnswer["data"] {
  const wasLiked = isLike === "T";
  return { isLike: toFlag(!wasLiked), likeCount: Number(likeCount ?? 0) + (wasLiked ? -1 : 1) };
}

type LoadedPost = { post: BoardPost; isAuthor: boolean };

/**
 * Likes something or takes that back. Servers can only flip a like: where one had the wanted state already,
 * as after a try without an answer, the flip is undone.
 */
export async function setLike<Answer extends Partial<LikeAnswer>>(
  isLike: boolean,
  flip: () => Promise<Answer>,
): Promise<Answer> {
  const answer = await flip();
  return answer.data?.isLike === toFlag(!isLike) ? flip() : answer;
}

/** Every tap is sent, one after the other, and the server's answer decides what is shown, if it says. */
export function useToggleLike(post_idx: Id) {
  const { mutate, pending } = useMutation({
    mutationFn: (isLike: boolean) =>
      setLike(isLike, () =>
        apiClient.post<Partial<LikeAnswer>, PostLike>("board/like/update", { post_idx }),
      ),
    queue: true,
    errorMessage: false,
    onSuccess({ data }) {
      queryClient.setQueriesData<LoadedPost>({ queryKey: postKey(post_idx) }, (loaded) => {
        if (!loaded) return loaded;
        const { isLike, likeCount } = data?.isLike ? data : toggledLike(loaded.post);
        return { ...loaded, post: { ...loaded.post, isLike, likeCount: Number(likeCount) } };
      });
    },
    reload: invalidateUsersPostsLiked,
    onError: (error) =>
      wasAnswered(error) || queryClient.invalidateQueries({ queryKey: postKey(post_idx) }),
  });
  return {
    toggle: (post: Pick<BoardPost, "isLike">) => mutate(!(pending.at(-1) ?? post.isLike === "T")),
  };
}

/** What is gone already, by a try without an answer or by somebody else, is no failure but undefined. */
export async function unlessDeleted<Result>(request: Promise<Result>): Promise<Result | undefined> {
  try {
    return await request;
  } catch (error) {
    if (messageOf(error)?.includes("삭제된")) return undefined;
    throw error;
  }
}

export const deletePost = (ids: PostIds) =>
  unlessDeleted(apiClient.post<unknown, PostRemoval>("board/delete", { ...ids, is_show: "F" }));

export const useDeletePost = (ids: PostIds) =>
  useMutation({
    mutationFn: () => deletePost(ids),
    reload() {
      reloadPostLists();
      for (const type of ["posts", "comments", "posts-liked"] as const)
        void invalidateUsersLists(type);
    },
    once: true,
    onSuccess() {
      removeListedPost(ids.post_idx);
      flash("삭제되었습니다.");
    },
  });

export const useReport = () =>
  useMutation({
    mutationFn: (report: Report) => apiClient.post<unknown, Report>("board/report/insert", report),
  });

/** The clubs whose publicity the member may write. */
export const writableClubsQuery = (memberId: string | undefined) =>
  queryOptions({
    queryKey: ["posts", "writable-clubs", memberId],
    queryFn: async () =>
      (await apiClient.post<{ data?: WritableClub[] | null }>("board/publicity/writeable")).data ??
      [],
    enabled: memberId !== undefined,
  });

type UsersPostsFilter = Parameters<typeof QUERY_KEY.USERS.POSTS.lists>[0];

const usersPaths = {
  posts: "users/posts",
  comments: "users/comments",
  "posts-liked": "users/posts-liked",
};

/** The newest first. */
export async function fetchUsersPosts({ type, boardId }: UsersPostsFilter, page: number) {
  const params = boardId ? { page, board_id: boardId } : { page };
  const { data: posts } = await apiClientV2.get<UserPostItem[] | null>(usersPaths[type], {
    params,
  });
  return Array.isArray(posts) ? posts : [];
}

const usersPostsQuery = ({ type, boardId }: UsersPostsFilter) =>
  pagedQuery(QUERY_KEY.USERS.POSTS.lists({ type, boardId }), (page) =>
    fetchUsersPosts({ type, boardId }, page),
  );

/** The posts that the member wrote, commented on or liked: on all boards, or on one. */
export function useUsersPosts(filter: UsersPostsFilter) {
  const query = useInfiniteQuery({
    ...usersPostsQuery(filter),
    // A reload takes all rows off the screen.
    refetchOnWindowFocus: false,
  });
  return { ...query, posts: mergePages(query.data?.pages ?? [], ({ id }) => id) };
}

async function invalidateUsersLists(type: UsersPostsFilter["type"]): Promise<void> {
  const queryKey = QUERY_KEY.USERS.POSTS.lists({ type });
  await queryClient.invalidateQueries({ queryKey, refetchType: "all" });
  await queryClient.invalidateQueries({ queryKey: QUERY_KEY.USERS.POSTS.summary });
}

export const invalidateUsersPosts = () => invalidateUsersLists("posts");
export const invalidateUsersComments = () => invalidateUsersLists("comments");
export const invalidateUsersPostsLiked = () => invalidateUsersLists("posts-liked");
