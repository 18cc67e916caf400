import { createAction, createReducer, on } from "../actions";

export const LOADING = "load/LOADING";
export const LOADED = "load/LOADED";

export const loading = createAction(LOADING);
export const loaded = createAction(LOADED);

/** The full-screen loader: a plain switch, so the first `loaded` hides it. */
export const load = createReducer(
  { isLoading: false },
  on(loading, () => ({ isLoading: true })),
  on(loaded, () => ({ isLoading: false })),
);
