import { createAsyncAction, createReducer, on } from "../actions";
import {
  listWorker,
  type ProductPage,
  type ProductsRequest,
  type TessavoProduct,
} from "./products";

export { getProducts as gettessavolist } from "../queries";

export const GET_TESSAVO_REQUEST = "tessavo/item/GET_TESSAVO_REQUEST";
export const GET_TESSAVO_SUCCESS = "tessavo/item/GET_TESSAVO_SUCCESS";
export const GET_TESSAVO_FAILURE = "tessavo/item/GET_TESSAVO_FAILURE";

export const tessavoplistAsync = createAsyncAction<ProductsRequest, ProductPage>(
  GET_TESSAVO_REQUEST,
  GET_TESSAVO_SUCCESS,
  GET_TESSAVO_FAILURE,
);

interface ProductsState {
  tessavolist: TessavoProduct[];
  /** The heading that the server gives the list. */
  title: string;
}

const initialState: ProductsState = { tessavolist: [], title: "" };

/** The products of the mission tab: category "02" of the partner shop, page after page. */
export const tessavolist = createReducer(
  initialState,
  on(tessavoplistAsync.request, (state, { page }) =>
    page === 1 ? initialState : { ...state, title: "" },
  ),
  on(tessavoplistAsync.success, (state, { data, title }) => ({
    tessavolist: [...state.tessavolist, ...data],
    title,
  })),
);

export const tessavoSaga = listWorker(tessavoplistAsync);
