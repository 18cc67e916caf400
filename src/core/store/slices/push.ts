import { call, put, select } from "redux-saga/effects";

import { toAuthUser } from "@/core/session/user";

import { createAsyncAction, createReducer, on } from "../actions";
import { getPushCount } from "../queries";
import type { PushCount } from "../types";
import { step } from "../workers";
import { type AuthState, loginAsync, logoutAsync } from "./auth";

export const PUSH_REQUEST = "push/PUSH_REQUEST";
export const PUSH_SUCCESS = "push/PUSH_SUCCESS";
export const PUSH_FAILURE = "push/PUSH_FAILURE";

export const pushAsync = createAsyncAction<void, number>(PUSH_REQUEST, PUSH_SUCCESS, PUSH_FAILURE);

/** How many notifications are unread: the badge of the bell. */
export const push = createReducer(
  { count: 0 },
  on(pushAsync.success, (_, count) => ({ count })),
  on(logoutAsync.request, () => ({ count: 0 })),
);

const MAX_BADGE_COUNT = 99;

const selectAuth = (state: { auth: AuthState }) => state.auth;

export function* pushSaga() {
  try {
    const { token } = yield* step<AuthState>(select(selectAuth));
    const { data, params } = yield* step<PushCount>(call(getPushCount));
    const { user, ...now } = yield* step<AuthState>(select(selectAuth));
    // The user changed meanwhile, and the new one has a request of their own.
    if (now.token !== token) return;
    if (!user || now.isRestoring) {
      yield put(pushAsync.success(0));
      return;
    }
    // Assigned in place: a new object would count as a change of user and request the count again.
    yield put(loginAsync.success(Object.assign(user, toAuthUser({ ...user, ...params }))));
    yield put(pushAsync.success(Math.min(data[0]?.push_count ?? 0, MAX_BADGE_COUNT)));
  } catch {
    yield put(pushAsync.success(0));
  }
}
