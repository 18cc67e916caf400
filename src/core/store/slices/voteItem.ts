import { createAction, createReducer, on } from "../actions";
import type { MissionInfo, VoteTotals } from "../types";
import { logoutAsync } from "./auth";

export const VOTE_ITEM_MODAL_SHOW = "voteItem/VOTE_ITEM_MODAL_SHOW";
export const VOTE_ITEM_MODAL_HIDE = "voteItem/VOTE_ITEM_MODAL_HIDE";

/** An item that can be voted for, with what its mission asks for a vote; `id` is the item's. */
export interface VoteItem extends Pick<
  MissionInfo,
  "needBluepin" | "registLimit" | "registLimitCount"
> {
  id: number;
  missionId: number;
  rank: number;
  name: string;
  votes: number;
  totalVotes: VoteTotals;
}

export const modalShow = createAction<{ voteItem: VoteItem } | void>(VOTE_ITEM_MODAL_SHOW);
export const modalHide = createAction(VOTE_ITEM_MODAL_HIDE);

interface VoteItemState {
  voteItem: VoteItem | null;
  modalVisible: boolean;
}

const initialState: VoteItemState = { voteItem: null, modalVisible: false };

/** The sheet in which a member confirms a vote for an item. */
export const voteItem = createReducer(
  initialState,
  on(modalShow, (_, payload) => ({ voteItem: payload?.voteItem ?? null, modalVisible: true })),
  on(modalHide, () => initialState),
  on(logoutAsync.request, () => initialState),
);
