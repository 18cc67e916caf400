import { createAction, createAsyncAction, createReducer, on } from "../actions";
import { getNewMissions } from "../queries";
import { fetchWorker } from "../workers";
import { logoutAsync } from "./auth";
import type { MissionInfo } from "../types";

export const GET_NEW_MISSIONS_REQUEST = "missions/GET_NEW_MISSIONS_REQUEST";
export const GET_NEW_MISSIONS_SUCCESS = "missions/GET_NEW_MISSIONS_SUCCESS";
export const GET_NEW_MISSIONS_FAILURE = "missions/GET_NEW_MISSIONS_FAILURE";
export const SET_LAST_VIEW_NEW_MISSION = "missions/SET_LAST_VIEW_NEW_MISSION";

export const newMissionsAsync = createAsyncAction<void, MissionInfo[]>(
  GET_NEW_MISSIONS_REQUEST,
  GET_NEW_MISSIONS_SUCCESS,
  GET_NEW_MISSIONS_FAILURE,
);
export const setLastViewNewMission = createAction<MissionInfo | null>(SET_LAST_VIEW_NEW_MISSION);

interface NewMissionsState {
  missions: MissionInfo[];
  /** The mission that was offered last. */
  lastView: MissionInfo | null;
}

const initialState: NewMissionsState = { missions: [], lastView: null };

/** New missions that the member has not joined. */
export const newMissions = createReducer(
  initialState,
  on(newMissionsAsync.success, (state, missions) => ({ ...state, missions })),
  on(setLastViewNewMission, (state, lastView) => ({ ...state, lastView })),
  on(logoutAsync.request, () => initialState),
);

export const newMissionsSaga = fetchWorker(newMissionsAsync, getNewMissions);
