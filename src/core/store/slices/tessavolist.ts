import { createAsyncAction, createReducer, on } from "../actions";
import type { ProductPage, TessavoProduct } from "../types";
import { type ListProgress, listWorker, type ProductsRequest } from "./products";

export { getProducts as gettessavolist } from "../queries";

export const GET_TESSAVO_REQUEST = "tessavo/item/GET_TESSAVO_REQUEST";
export const GET_TESSAVO_SUCCESS = "tessavo/item/GET_TESSAVO_SUCCESS";
export const GET_TESSAVO_FAILURE = "tessavo/item/GET_TESSAVO_FAILURE";

export const tessavoplistAsync = createAsyncAction<ProductsRequest, ProductPage>(
  GET_TESSAVO_REQUEST,
  GET_TESSAVO_SUCCESS,
  GET_TESSAVO_FAILURE,
);

interface ProductsState extends ListProgress {
  tessavolist: TessavoProduct[];
  /** The heading that the server gives the list. */
  title: string;
}

const initialState: ProductsState = { tessavolist: [], title: "", page: 0, isLoading: false };

/** The products of the mission tab: category "02" of the partner shop, page after page. */
export const tessavolist = createReducer(
  initialState,
  on(tessavoplistAsync.request, (state, { page }) => ({
    ...(page === 1 ? initialState : state),
    title: "",
    isLoading: true,
    hasFailed: false,
  })),
  on(tessavoplistAsync.success, (state, { data, title }) => ({
    tessavolist: [...state.tessavolist, ...data],
    title,
    page: state.page + 1,
    isLoading: false,
    hasEnded: data.length === 0,
  })),
  on(tessavoplistAsync.failure, (state, error) => ({
    ...state,
    isLoading: false,
    hasFailed: true,
    error,
  })),
);

export const tessavoSaga = listWorker(tessavoplistAsync);
