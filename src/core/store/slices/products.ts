import type { Channel } from "redux-saga";
import { actionChannel, type Effect, take } from "redux-saga/effects";

import type { Action, ActionOf, createAsyncAction } from "../actions";
import { getProducts } from "../queries";
import type { ProductPage } from "../types";
import { fetchWorker } from "../workers";

export interface ProductsRequest {
  page: number;
  size: number;
  category: string;
}

export interface ListProgress {
  /** How many pages have arrived. */
  page: number;
  isLoading: boolean;
  /** The last page came empty. */
  hasEnded?: boolean;
  hasFailed?: boolean;
  /** Why, if the server said so. */
  error?: unknown;
}

type ProductsAction = ReturnType<typeof createAsyncAction<ProductsRequest, ProductPage>>;

/** Whether an action asks for a first page, which ends the list before it. */
export const startsList =
  ({ request }: ProductsAction) =>
  (action: Action) =>
    request.match(action) && action.payload.page === 1;

/** Fetches a list's first page and then, each after the one before, the pages that are asked for. */
export function listWorker(kinds: ProductsAction) {
  const fetchPage = fetchWorker(kinds, getProducts);

  return function* (firstPage: ActionOf<ProductsRequest>): Generator<Effect, void> {
    const laterPages: Channel<ActionOf<ProductsRequest>> = yield actionChannel(kinds.request.type);
    try {
      yield* fetchPage(firstPage);
      while (true) yield* fetchPage(yield take(laterPages));
    } finally {
      laterPages.close();
    }
  };
}
