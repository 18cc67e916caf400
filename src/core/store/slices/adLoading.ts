import { createAction, createReducer, on } from "../actions";

export const SHOW_LOADING = "adLoading/SHOW_LOADING";
export const HIDE_LOADING = "adLoading/HIDE_LOADING";

export const loadingShow = createAction(SHOW_LOADING);
export const loadingHide = createAction(HIDE_LOADING);

/** The overlay that covers the screen while an advertisement or a check-in is under way. */
export const adLoading = createReducer(
  { isLoading: false },
  on(loadingShow, () => ({ isLoading: true })),
  on(loadingHide, () => ({ isLoading: false })),
);
