/*
 * Holds the pin balance and how far it can be relied on. A request runs bluepinInfoSaga, whose
 * answer replaces both figures, and a logout puts them back to zero.
 */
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

export const BALANCE_FAILED = "보유핀을 불러오지 못했습니다.";

interface BluepinInfoState extends BluepinInfo {
  /** "failed" only before the first answer: after it, a failure leaves the last figures. */
  status?: "known" | "failed";
}

/**
 * Without a status the zeros mean "not answered yet". If the first request fails the status is
 * "failed", and a retry clears it; after an answer of 30 pins it is "known", and a later failure
 * leaves both the 30 and the status.
 */
const initialState: BluepinInfoState = { totalBalance: 0, weekExpiredPin: 0 };

/** The pins that the member holds. */
export const bluepinInfo = createReducer<BluepinInfoState>(
  initialState,
  on(bluepinInfoAsync.success, (_, { totalBalance, weekExpiredPin }) => ({
    totalBalance,
    weekExpiredPin,
    status: "known",
  })),
  on(bluepinInfoAsync.request, (state) => (state.status === "failed" ? initialState : state)),
  on(bluepinInfoAsync.failure, (state) => ({ ...state, status: state.status ?? "failed" })),
  on(logoutAsync.request, () => initialState),
);

/**
 * spentPins calls getBluepinBalances directly, so its readings do not change this slice.
 */
export const bluepinInfoSaga = fetchWorker(bluepinInfoAsync, getBluepinBalances);
