import { call, type Effect, put } from "redux-saga/effects";

import type { ActionCreator, ActionOf } from "./actions";

/** A step of a worker, run with `yield*`, which keeps the type of its result. */
export function* step<Result>(effect: Effect): Generator<Effect, Result> {
  return yield effect;
}

interface Fetch<Request, Result> {
  request: ActionCreator<Request>;
  success: ActionCreator<Result>;
  failure: ActionCreator<unknown>;
}

/** The worker of a plain fetch: asks with the request's payload and reports the answer or the failure. */
export function fetchWorker<Request, Result>(
  { success, failure }: Fetch<Request, Result>,
  fetch: (request: Request) => Promise<Result>,
) {
  return function* ({ payload }: ActionOf<Request>) {
    try {
      yield put(success(yield* step<Result>(call(fetch, payload))));
    } catch (error) {
      yield put(failure(error));
    }
  };
}
