import { queryClient, QUERY_KEY } from "@/core/query";

import { createAction, createReducer, on } from "../actions";

export const REFRESH_HOME_POSTS = "home/REFRESH_HOME_POSTS";

export const refreshHomePostsAction = createAction(REFRESH_HOME_POSTS);

/** Holds nothing; its action makes the post sections of the home tab ask again. */
export const refreshReducer = createReducer(
  {},
  on(refreshHomePostsAction, (state) => {
    void queryClient.invalidateQueries({ queryKey: QUERY_KEY.HOME.POSTS.all });
    return { ...state };
  }),
);
