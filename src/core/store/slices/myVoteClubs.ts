import { createAsyncAction, createReducer, on } from "../actions";
import { getMyVoteClubs } from "../queries";
import { fetchWorker } from "../workers";
import { logoutAsync } from "./auth";
import type { MyVoteClubRow } from "../types";

export const GET_MY_VOTE_CLUB_REQUEST = "missions/GET_MY_VOTE_CLUB_REQUEST";
export const GET_MY_VOTE_CLUB_SUCCESS = "missions/GET_MY_VOTE_CLUB_SUCCESS";
export const GET_MY_VOTE_CLUB_FAILURE = "missions/GET_MY_VOTE_CLUB_FAILURE";

export const myVoteClubsAsync = createAsyncAction<{ missionId: number }, MyVoteClubRow[]>(
  GET_MY_VOTE_CLUB_REQUEST,
  GET_MY_VOTE_CLUB_SUCCESS,
  GET_MY_VOTE_CLUB_FAILURE,
);

interface MyVoteClubsState {
  missionId?: number;
  clubs: MyVoteClubRow[];
  /** Before the first answer, no clubs do not mean none. */
  isKnown?: boolean;
  hasFailed?: boolean;
}

const initialState: MyVoteClubsState = { clubs: [] };

/** The member's clubs in the club vote that was asked about last. */
export const myVoteClubs = createReducer(
  initialState,
  on(myVoteClubsAsync.request, (state, { missionId }) =>
    missionId === state.missionId ? state : { ...initialState, missionId },
  ),
  on(myVoteClubsAsync.success, ({ missionId }, clubs) => ({
    missionId,
    clubs,
    isKnown: true,
  })),
  on(myVoteClubsAsync.failure, (state) => ({ ...state, hasFailed: true })),
  on(logoutAsync.request, () => initialState),
);

export const getMyVoteClubsSaga = fetchWorker(myVoteClubsAsync, getMyVoteClubs);
