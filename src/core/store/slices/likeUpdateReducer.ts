import { createAction, createReducer, on } from "../actions";
import { logoutAsync } from "./auth";

export const LIKE_UPDATE = "lesson/LIKE_UPDATE";

export interface LikeUpdate {
  classId: number | string;
  liked: boolean;
  likes: number;
}

export const likeUpdateAction = createAction<LikeUpdate | null>(LIKE_UPDATE);

export { likeUpdateAction as updateLike };

interface LikeUpdateState {
  likeUpdate: LikeUpdate | null;
}

const initialState: LikeUpdateState = { likeUpdate: null };

/** A like given on a lesson's page, on its way to the lesson's card in the list behind. */
export const likeUpdateReducer = createReducer(
  initialState,
  on(likeUpdateAction, (state, likeUpdate) => ({ ...state, likeUpdate })),
  on(logoutAsync.request, () => initialState),
);
