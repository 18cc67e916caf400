import { call, put, select } from "redux-saga/effects";

import { type ApiBody, apiClient } from "@/core/api/client";
import type { AuthUserAnswer } from "@/core/session/types";
import { toAuthUser } from "@/core/session/user";

import { createAsyncAction, createReducer, on } from "../actions";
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

const MOST_SHOWN = 99;

type PushCount = ApiBody<{ push_count: number }[], Partial<AuthUserAnswer>>;

const login = (state: { auth: AuthState }) => state.auth;

export function* pushSaga() {
  try {
    const { token } = yield* step<AuthState>(select(login));
    const { data, params } = yield* step<PushCount>(call(apiClient.post, "my/push/cnt"));
    const { user, ...now } = yield* step<AuthState>(select(login));
    // The answer is for somebody else: the present member has asked as well.
    if (now.token !== token) return;
    if (!user || now.isRestoring) {
      yield put(pushAsync.success(0));
      return;
    }
    // The record keeps its identity, so that nothing that waits for another member starts anew.
    yield put(loginAsync.success(Object.assign(user, toAuthUser({ ...user, ...params }))));
    yield put(pushAsync.success(Math.min(data[0]?.push_count ?? 0, MOST_SHOWN)));
  } catch {
    yield put(pushAsync.success(0));
  }
}
