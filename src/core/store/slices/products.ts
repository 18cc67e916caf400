import type { Channel } from "redux-saga";
import { actionChannel, type Effect, take } from "redux-saga/effects";

import type { Action, ActionOf, createAsyncAction } from "../actions";
import { getProducts } from "../queries";
import { fetchWorker } from "../workers";

/** A product of the partner shop. */
export interface TessavoProduct {
  productSeq: number;
  thumbnail: string;
  name: string;
  /** Discount in percent. */
  dcPercent?: number | null;
  salePrice: number;
  originalPrice: number;
  /** The product's page at the shop. */
  tessavoLink: string;
}

export interface ProductsRequest {
  page: number;
  size: number;
  category: string;
}

export interface ProductPage {
  data: TessavoProduct[];
  title: string;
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
