import { put, take } from "redux-saga/effects";

import type { Action } from "../store/actions";
import {
  LOGIN_FAILURE,
  LOGIN_REQUEST,
  LOGIN_SUCCESS,
  loginAsync,
  LOGOUT_REQUEST,
  logoutAsync,
} from "../store/slices/auth";
import { runWorker, store } from "../store/store";
import { step } from "../store/workers";
import { readToken } from "./token";
import type { AuthUser } from "./types";

function* loginAndWait(token: string) {
  yield put(loginAsync.request(token));
  return yield* step<Action>(take([LOGIN_SUCCESS, LOGIN_FAILURE, LOGIN_REQUEST, LOGOUT_REQUEST]));
}

/**
 * Signs in with the token that the server gave. Gives the member, or rejects with the failure: without
 * a message when a newer login or a logout came between.
 */
export async function login(token: string): Promise<AuthUser> {
  const end: Action = await runWorker(loginAndWait, token).toPromise();
  if (loginAsync.success.match(end)) return end.payload;
  throw loginAsync.failure.match(end) ? end.payload : { message: undefined };
}

export function logout(): void {
  store.dispatch(logoutAsync.request());
}

/** Signs in with the stored token; without one, ends the "restoring" state. */
export async function restoreLogin(): Promise<void> {
  const token = await readToken().catch(() => null);
  store.dispatch(token ? loginAsync.request(token) : loginAsync.failure(null));
}
