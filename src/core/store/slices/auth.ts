/*
 * Holds who is signed in, and runs the login and the logout. A login request puts its token into
 * the slice at once, and loginSaga then stores it, fetches the member and ends in success or
 * failure. A logout request empties the slice in the reducer, before logoutSaga clears the stored
 * token and the cached data.
 */
import { call, put } from "redux-saga/effects";

import { authorize } from "@/core/api/client";
import { forgetMember, waitingScreens } from "@/core/session/waitingScreens";
import { removeToken, writeToken } from "@/core/session/token";
import type { AuthUser } from "@/core/session/types";

import { type ActionOf, createAction, createAsyncAction, createReducer, on } from "../actions";
import { getSignedInUser } from "../queries";
import { fetchWorker, step } from "../workers";

export interface AuthState {
  /**
   * Set as soon as a login starts, so a token alone does not mean that there is a member; `user`
   * tells that.
   */
  token: string;
  user?: AuthUser;
  /** Until the login kept on the phone has become a member, or turned out not to. */
  isRestoring: boolean;
}

export const LOGIN_REQUEST = "auth/LOGIN_REQUEST";
export const LOGIN_SUCCESS = "auth/LOGIN_SUCCESS";
export const LOGIN_FAILURE = "auth/LOGIN_FAILURE";
export const LOGOUT_REQUEST = "auth/LOGOUT_REQUEST";
export const LOGOUT_SUCCESS = "auth/LOGOUT_SUCCESS";
export const LOGOUT_FAILURE = "auth/LOGOUT_FAILURE";
export const UPDATE_USER = "auth/UPDATE_USER";

export const loginAsync = createAsyncAction<string, AuthUser>(
  LOGIN_REQUEST,
  LOGIN_SUCCESS,
  LOGIN_FAILURE,
);
export const logoutAsync = createAsyncAction<void, true>(
  LOGOUT_REQUEST,
  LOGOUT_SUCCESS,
  LOGOUT_FAILURE,
);
export const updateUser = createAction<Partial<AuthUser>>(UPDATE_USER);

/**
 * Starts as restoring, so that nobody is taken for a guest before restoreLogin has read the stored
 * token.
 */
const initialState: AuthState = { token: "", isRestoring: true };

export const auth = createReducer(
  initialState,
  on(loginAsync.request, (state, token) => ({ ...state, token, isRestoring: true })),
  on(loginAsync.success, (state, user) => ({ ...state, user, isRestoring: false })),
  on(loginAsync.failure, (state) => ({ ...state, isRestoring: false })),
  on(logoutAsync.request, () => ({ token: "", isRestoring: false })),
  on(updateUser, (state, fields) =>
    state.user ? { ...state, user: { ...state.user, ...fields } } : state,
  ),
);

export const userData = (state: { auth: AuthState }) => state.auth.user;

export function* loginSaga({ payload: token }: ActionOf<string>) {
  try {
    // Comes before getSignedInUser, which passes no token of its own.
    authorize(token);
    yield call(writeToken, token);
    yield put(loginAsync.success(yield* step<AuthUser>(call(getSignedInUser))));
  } catch (error) {
    yield put(loginAsync.failure(error));
  }
}

export const logoutSaga = fetchWorker(logoutAsync, async () => {
  authorize("");
  // Queued at once, so a token written by a later login comes after it and stays. It is awaited
  // last, so the cached data need not wait for the storage.
  const removal = removeToken();
  if (!waitingScreens.get()) forgetMember();
  await removal;
  return true as const;
});
