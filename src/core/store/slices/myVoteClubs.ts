import { createAsyncAction, createReducer, on } from "../actions";
import { getMyVoteClubs } from "../queries";
import { fetchWorker } from "../workers";
import { logoutAsync } from "./auth";
import type { VoteTotals } from "./voteItem";

/** A club in the ranking of a mission in which clubs are voted for. */
export interface VoteClubRow {
  rank: number;
  clubId: number;
  clubName: string;
  /** Path on the image host, or "". */
  symbol: string;
  votes: number;
}

export interface MyVoteClubRow extends VoteClubRow {
  /** The member's own votes for the club. */
  myvotes: number;
  totalVotes: VoteTotals;
}

export const GET_MY_VOTE_CLUB_REQUEST = "missions/GET_MY_VOTE_CLUB_REQUEST";
export const GET_MY_VOTE_CLUB_SUCCESS = "missions/GET_MY_VOTE_CLUB_SUCCESS";
export const GET_MY_VOTE_CLUB_FAILURE = "missions/GET_MY_VOTE_CLUB_FAILURE";

export const myVoteClubsAsync = createAsyncAction<{ missionId: number }, MyVoteClubRow[]>(
  GET_MY_VOTE_CLUB_REQUEST,
  GET_MY_VOTE_CLUB_SUCCESS,
  GET_MY_VOTE_CLUB_FAILURE,
);

interface MyVoteClubsState {
  clubs: MyVoteClubRow[];
}

const initialState: MyVoteClubsState = { clubs: [] };

/** The member's clubs in the club vote that was asked about last. */
export const myVoteClubs = createReducer(
  initialState,
  on(myVoteClubsAsync.success, (_, clubs) => ({ clubs })),
  on(logoutAsync.request, () => initialState),
);

export const getMyVoteClubsSaga = fetchWorker(myVoteClubsAsync, getMyVoteClubs);
