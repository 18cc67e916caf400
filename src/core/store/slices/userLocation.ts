import { apiClientV2 } from "@/core/api/client";

import { createAsyncAction, createReducer, on } from "../actions";
import { fetchWorker } from "../workers";
import { logoutAsync } from "./auth";

interface Neighbourhood {
  sido: string;
  gugun: string;
  dong: string;
}

export interface UserLocationData {
  /** Empty until the member has set it. */
  residence?: Partial<Neighbourhood>;
  /** The centres where the member plays, in the member's order. */
  center?: ({ centerId: number; centerName: string } & Neighbourhood)[];
}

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

export async function getApiUserLocations() {
  const { data } = await apiClientV2.get<UserLocationData>("members/locations");
  return data;
}

export const userLocationSaga = fetchWorker(userLocationAsync, getApiUserLocations);
