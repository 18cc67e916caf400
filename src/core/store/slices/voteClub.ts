import { createAction, createReducer, on } from "../actions";
import type { MissionInfo, MyVoteClubRow } from "../types";
import { logoutAsync } from "./auth";

export const VOTE_CLUB_MODAL_SHOW = "voteClub/VOTE_CLUB_MODAL_SHOW";
export const VOTE_CLUB_MODAL_HIDE = "voteClub/VOTE_CLUB_MODAL_HIDE";

/** A club of the member, with the mission in which it can be voted for; `id` is the mission's. */
export type VoteClub = MyVoteClubRow & MissionInfo;

export const modalShow = createAction<{ voteClub: VoteClub } | void>(VOTE_CLUB_MODAL_SHOW);
export const modalHide = createAction(VOTE_CLUB_MODAL_HIDE);

interface VoteClubState {
  voteClub: VoteClub | null;
  modalVisible: boolean;
}

const initialState: VoteClubState = { voteClub: null, modalVisible: false };

/** The sheet in which a member confirms a vote for a club. */
export const voteClub = createReducer(
  initialState,
  on(modalShow, (_, payload) => ({ voteClub: payload?.voteClub ?? null, modalVisible: true })),
  on(modalHide, () => initialState),
  on(logoutAsync.request, () => initialState),
);
