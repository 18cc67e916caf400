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

export type MissionType = "vote" | "club" | "solo" | "quiz" | "draw";
export type MissionProgress = "yet" | "new" | "open" | "today" | "close";
export type RegistLimit = "once" | "day" | "none";

export interface MissionInfo {
  id: number;
  type: MissionType;
  title: string;
  /** Plain text or HTML. */
  description: string;
  startedAt: string;
  endedAt: string;
  images: { id: number; uri: string }[];
  views: number;
  /** Absent for a mission that has ended. */
  progress?: MissionProgress;
  isAlert: boolean;
  /** Pins left in a quiz, or groups still open in a solo contest without which there is no limit. */
  remaining?: number;
  /** Pins that one vote or entry costs. */
  needBluepin: number;
  registLimit: RegistLimit;
  registLimitCount: number;
  /** Whether, or how often, the member has taken part. */
  joined?: boolean | number | null;
  draw?: { isAd: boolean; applyCount: number; isShowWinnerTip: boolean };
  vote?: { applyCount: number };
}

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
}

const initialState: MissionsState = { missions: [] };

/** The mission list, page after page. */
export const missions = createReducer(
  initialState,
  on(missionsAsync.request, (state, { page }) => (page === 1 ? initialState : state)),
  on(missionsAsync.success, ({ missions: known }, received) => {
    const ids = new Set(known.map(({ id }) => id));
    return { missions: [...known, ...received.filter(({ id }) => !ids.has(id))] };
  }),
  on(updateMission, ({ missions: known }, changed) => ({
    missions: known.map((mission) => (mission.id === changed.id ? changed : mission)),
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
