/*
 * Keeps the draw that the entry sheet is about together with whether the sheet is open. Showing
 * sets both in one action, so an open sheet has its item, and hiding or a logout clears both.
 */
import { createAction, createReducer, on } from "../actions";
import type { MissionInfo } from "../types";
import { logoutAsync } from "./auth";

export const APPLY_DRAW_MODAL_SHOW = "applyDraw/APPLY_DRAW_MODAL_SHOW";
export const APPLY_DRAW_MODAL_HIDE = "applyDraw/VOTE_ITEM_MODAL_HIDE";

export type ApplyDrawItem = Pick<
  MissionInfo,
  "id" | "title" | "needBluepin" | "registLimit" | "registLimitCount"
>;

export const modalShow = createAction<{ applyDrawItem: ApplyDrawItem }>(APPLY_DRAW_MODAL_SHOW);
export const modalHide = createAction(APPLY_DRAW_MODAL_HIDE);

interface ApplyDrawState {
  applyDrawItem: ApplyDrawItem | null;
  modalVisible: boolean;
}

/**
 * Hiding gives back this same object, so hiding a sheet that is already closed changes nothing in
 * the slice.
 */
const initialState: ApplyDrawState = { applyDrawItem: null, modalVisible: false };

/** The sheet in which a member confirms an entry for a draw. */
export const applyDraw = createReducer(
  initialState,
  on(modalShow, (_, { applyDrawItem }) => ({ applyDrawItem, modalVisible: true })),
  on(modalHide, () => initialState),
  on(logoutAsync.request, () => initialState),
);
