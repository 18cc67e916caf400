import { createAsyncAction, createReducer, on } from "../actions";
import {
  listWorker,
  type ProductPage,
  type ProductsRequest,
  type TessavoProduct,
} from "./products";

export { getProducts as getmaintessavolist } from "../queries";

export const GET_MAINTESSAVO_REQUEST = "tessavo/item/GET_MAINTESSAVO_REQUEST";
export const GET_MAINTESSAVO_SUCCESS = "tessavo/item/GET_MAINTESSAVO_SUCCESS";
export const GET_MAINTESSAVO_FAILURE = "tessavo/item/GET_MAINTESSAVO_FAILURE";

export const maintessavoplistAsync = createAsyncAction<ProductsRequest, ProductPage>(
  GET_MAINTESSAVO_REQUEST,
  GET_MAINTESSAVO_SUCCESS,
  GET_MAINTESSAVO_FAILURE,
);

interface ProductsState {
  maintessavolist: TessavoProduct[];
  /** The heading that the server gives the list. */
  title: string;
}

const initialState: ProductsState = { maintessavolist: [], title: "" };

/** The best products, shown on the home tab: category "01" of the partner shop, page after page. */
export const maintessavolist = createReducer(
  initialState,
  on(maintessavoplistAsync.request, (state, { page }) =>
    page === 1 ? initialState : { ...state, title: "" },
  ),
  on(maintessavoplistAsync.success, (state, { data, title }) => ({
    maintessavolist: [...state.maintessavolist, ...data],
    title,
  })),
);

export const maintessavoSaga = listWorker(maintessavoplistAsync);
