/** How many posts the member wrote, commented on and liked. */
export interface PostsSummary {
  postsCount?: number | null;
  commentsCount?: number | null;
  likesCount?: number | null;
}
