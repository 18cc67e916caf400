import { createAsyncAction, createReducer, on } from "../actions";
import type { ProductPage, TessavoProduct } from "../types";
import { type ListProgress, listWorker, type ProductsRequest } from "./products";

export { getProducts as getmaintessavolist } from "../queries";

export const GET_MAINTESSAVO_REQUEST = "tessavo/item/GET_MAINTESSAVO_REQUEST";
export const GET_MAINTESSAVO_SUCCESS = "tessavo/item/GET_MAINTESSAVO_SUCCESS";
export const GET_MAINTESSAVO_FAILURE = "tessavo/item/GET_MAINTESSAVO_FAILURE";

export const maintessavoplistAsync = createAsyncAction<ProductsRequest, ProductPage>(
  GET_MAINTESSAVO_REQUEST,
  GET_MAINTESSAVO_SUCCESS,
  GET_MAINTESSAVO_FAILURE,
);

interface ProductsState extends ListProgress {
  maintessavolist: TessavoProduct[];
  /** The heading that the server gives the list. */
  title: string;
}

const initialState: ProductsState = { maintessavolist: [], title: "", page: 0, isLoading: false };

/** The best products, shown on the home tab: category "01" of the partner shop, page after page. */
export const maintessavolist = createReducer(
  initialState,
  on(maintessavoplistAsync.request, (state, { page }) => ({
    ...(page === 1 ? initialState : state),
    title: "",
    isLoading: true,
    hasFailed: false,
  })),
  on(maintessavoplistAsync.success, (state, { data, title }) => ({
    maintessavolist: [...state.maintessavolist, ...data],
    title,
    page: state.page + 1,
    isLoading: false,
    hasEnded: data.length === 0,
  })),
  on(maintessavoplistAsync.failure, (state, error) => ({
    ...state,
    isLoading: false,
    hasFailed: true,
    error,
  })),
);

export const maintessavoSaga = listWorker(maintessavoplistAsync);
