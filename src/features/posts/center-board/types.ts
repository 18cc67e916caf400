/*
 * Declares what a center's board and its search are opened with.
 */
import type { Id } from "@/core/wire";

export interface PostsParams {
  boardId: Id;
  centerId: Id;
  centerName?: string;
  centerManagers?: { userId: Id }[] | null;
}

export interface PostsSearchParams {
  boardId: Id;
}
