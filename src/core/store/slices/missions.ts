import { call, race, take } from "redux-saga/effects";

import {
  type Action,
  type ActionOf,
  createAction,
  createAsyncAction,
  createReducer,
  on,
} from "../actions";
import { getMissions } from "../queries";
import { fetchWorker } from "../workers";
import { logoutAsync } from "./auth";
import type { MissionInfo } from "../types";

export interface MissionsRequest {
  /** "" for all, or "open" for those that run. */
  type: string;
  page?: number;
  limit?: number;
}

export const GET_MISSIONS_REQUEST = "missions/GET_MISSIONS_REQUEST";
export const GET_MISSIONS_SUCCESS = "missions/GET_MISSIONS_SUCCESS";
export const GET_MISSIONS_FAILURE = "missions/GET_MISSIONS_FAILURE";
export const UPDATE_MISSION = "missions/UPDATE_MISSION";

export const missionsAsync = createAsyncAction<MissionsRequest, MissionInfo[]>(
  GET_MISSIONS_REQUEST,
  GET_MISSIONS_SUCCESS,
  GET_MISSIONS_FAILURE,
);
export const updateMission = createAction<MissionInfo>(UPDATE_MISSION);

interface MissionsState {
  missions: MissionInfo[];
  /** Tells an empty list from one that is on its way or has failed. */
  status: "loading" | "loaded" | "failed";
}

const initialState: MissionsState = { missions: [], status: "loading" };

/** The mission list, page after page. */
export const missions = createReducer(
  initialState,
  on(missionsAsync.request, (state, { page }) => (page === 1 ? initialState : state)),
  on(missionsAsync.success, ({ missions: known }, received): MissionsState => {
    const ids = new Set(known.map(({ id }) => id));
    const added = received.filter(({ id }) => !ids.has(id));
    // A new array would make a list that stands at its end ask for the next page, without end.
    return { missions: added.length > 0 ? [...known, ...added] : known, status: "loaded" };
  }),
  on(missionsAsync.failure, (state): MissionsState => ({ ...state, status: "failed" })),
  on(updateMission, (state, changed) => ({
    ...state,
    missions: state.missions.map((mission) => (mission.id === changed.id ? changed : mission)),
  })),
  on(logoutAsync.request, () => initialState),
);

const fetchMissions = fetchWorker(missionsAsync, getMissions);

const startsOver = (action: Action) =>
  missionsAsync.request.match(action) && action.payload.page === 1;

/** Pages may arrive side by side; those still on their way when the list starts over are dropped. */
export function* missionsSaga(request: ActionOf<MissionsRequest>) {
  yield race([call(fetchMissions, request), take(startsOver)]);
}
