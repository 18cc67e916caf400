/**
 * Names of the tab screens, shared by the navigator and its links.
 */
export type UsersPostsTab = "Posts" | "Comments" | "Likes";
