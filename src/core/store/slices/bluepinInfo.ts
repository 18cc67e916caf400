import { createAsyncAction, createReducer, on } from "../actions";
import { getBluepinBalances } from "../queries";
import { fetchWorker } from "../workers";
import { logoutAsync } from "./auth";
import type { BluepinInfo } from "../types";

export const BLUEPININFO_GET_REQUEST = "bluepin/BLUEPININFO_GET_REQUEST";
export const BLUEPININFO_GET_SUCCESS = "bluepin/BLUEPININFO_GET_SUCCESS";
export const BLUEPININFO_GET_FAILURE = "bluepin/BLUEPININFO_GET_FAILURE";

export const bluepinInfoAsync = createAsyncAction<void, BluepinInfo>(
  BLUEPININFO_GET_REQUEST,
  BLUEPININFO_GET_SUCCESS,
  BLUEPININFO_GET_FAILURE,
);
export const getBluePinInfo = bluepinInfoAsync.request;

const initialState: BluepinInfo = { totalBalance: 0, weekExpiredPin: 0 };

/** The pins that the member holds. */
export const bluepinInfo = createReducer(
  initialState,
  on(bluepinInfoAsync.success, (_, { totalBalance, weekExpiredPin }) => ({
    totalBalance,
    weekExpiredPin,
  })),
  on(logoutAsync.request, () => initialState),
);

export const bluepinInfoSaga = fetchWorker(bluepinInfoAsync, getBluepinBalances);
