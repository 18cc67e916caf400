import { createAsyncAction, createReducer, on } from "../actions";
import { getApiUserLocations } from "../queries";
import { fetchWorker } from "../workers";
import { logoutAsync } from "./auth";
import type { UserLocationData } from "../types";

export const GET_USER_LOCATION_REQUEST = "users/GET_USER_LOCATION_REQUEST";
export const GET_USER_LOCATION_SUCCESS = "users/GET_USER_LOCATION_SUCCESS";
export const GET_USER_LOCATION_FAILURE = "users/GET_USER_LOCATION_FAILURE";

export const userLocationAsync = createAsyncAction<void, UserLocationData>(
  GET_USER_LOCATION_REQUEST,
  GET_USER_LOCATION_SUCCESS,
  GET_USER_LOCATION_FAILURE,
);
export const getUserLocations = userLocationAsync.request;

const nowhere = (): UserLocationData | null => null;

/** Where the member lives and plays; null until it is known. */
export const userLocation = createReducer(
  nowhere(),
  on(userLocationAsync.success, (state, location) => ({ ...state, ...location })),
  on(logoutAsync.request, nowhere),
);

export const userLocationSaga = fetchWorker(userLocationAsync, getApiUserLocations);
