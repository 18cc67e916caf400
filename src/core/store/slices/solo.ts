import { createAsyncAction, createReducer, on } from "../actions";
import { getMyRecords } from "../queries";
import type { SoloEntry } from "../types";
import { fetchWorker } from "../workers";
import { logoutAsync } from "./auth";

export const GET_SOLO_MY_RECORDS_REQUEST = "missions/GET_SOLO_MY_RECORDS_REQUEST";
export const GET_SOLO_MY_RECORDS_SUCCESS = "missions/GET_SOLO_MY_RECORDS_SUCCESS";
export const GET_SOLO_MY_RECORDS_FAILURE = "missions/GET_SOLO_MY_RECORDS_FAILURE";

export const myRecordsAsync = createAsyncAction<{ missionId: number }, SoloEntry[][]>(
  GET_SOLO_MY_RECORDS_REQUEST,
  GET_SOLO_MY_RECORDS_SUCCESS,
  GET_SOLO_MY_RECORDS_FAILURE,
);

interface SoloState {
  missionId?: number;
  /** Three entries for each page of the carousel. */
  myRecords: SoloEntry[][];
  /** Before the first answer, no entries do not mean none. */
  isKnown?: boolean;
  hasFailed?: boolean;
}

const initialState: SoloState = { myRecords: [] };

/** The member's entries in the solo contest that was asked about last. */
export const solo = createReducer(
  initialState,
  on(myRecordsAsync.request, (state, { missionId }) =>
    missionId === state.missionId ? state : { ...initialState, missionId },
  ),
  on(myRecordsAsync.success, ({ missionId }, myRecords) => ({
    missionId,
    myRecords,
    isKnown: true,
  })),
  on(myRecordsAsync.failure, (state) => ({ ...state, hasFailed: true })),
  on(logoutAsync.request, () => initialState),
);

export const myRecordsSaga = fetchWorker(myRecordsAsync, getMyRecords);
