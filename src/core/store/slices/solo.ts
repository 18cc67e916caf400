import { createAsyncAction, createReducer, on } from "../actions";
import { getMyRecords } from "../queries";
import { fetchWorker } from "../workers";
import { logoutAsync } from "./auth";

/** One entry of one member in a solo contest: three games in a row. */
export interface SoloEntry {
  id: number;
  memberId: number | string;
  name: string;
  picture?: string;
  rank?: number;
  /** Which of the member's entries it is. */
  sequence: number;
  /** The three scratch scores, joined by commas. */
  scores: string;
  /** Points added to each game. */
  handicap: number;
  /** Scratch total and average of the three games. */
  sum: number;
  average: number;
  highLow: number | string;
  /** Names and ids of the centres, joined by commas. */
  centers: string;
  centerIds: string;
  createdAt: string;
  isGift: boolean;
  gift?: string;
  giftPin?: number;
  coupon?: string;
  grade?: string;
}

export const GET_SOLO_MY_RECORDS_REQUEST = "missions/GET_SOLO_MY_RECORDS_REQUEST";
export const GET_SOLO_MY_RECORDS_SUCCESS = "missions/GET_SOLO_MY_RECORDS_SUCCESS";
export const GET_SOLO_MY_RECORDS_FAILURE = "missions/GET_SOLO_MY_RECORDS_FAILURE";

export const myRecordsAsync = createAsyncAction<{ missionId: number }, SoloEntry[][]>(
  GET_SOLO_MY_RECORDS_REQUEST,
  GET_SOLO_MY_RECORDS_SUCCESS,
  GET_SOLO_MY_RECORDS_FAILURE,
);

interface SoloState {
  /** Three entries for each page of the carousel. */
  myRecords: SoloEntry[][];
}

const initialState: SoloState = { myRecords: [] };

/** The member's entries in the solo contest that was asked about last. */
export const solo = createReducer(
  initialState,
  on(myRecordsAsync.success, (_, myRecords) => ({ myRecords })),
  on(logoutAsync.request, () => initialState),
);

export const myRecordsSaga = fetchWorker(myRecordsAsync, getMyRecords);
