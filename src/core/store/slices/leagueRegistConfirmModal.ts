/*
 * Keeps a single flag for whether the sheet is open, which modalShow sets and modalHide clears. It
 * carries no data about the competition, and has no case for a logout.
 */
import { createAction, createReducer, on } from "../actions";

export const LEAGUE_REGIST_CONFIRM_MODAL_SHOW = "league/REGIST_CONFIRM_MODAL_SHOW";
export const LEAGUE_REGIST_CONFIRM_MODAL_HIDE = "league/REGIST_CONFIRM_MODAL_HIDE";

export const modalShow = createAction(LEAGUE_REGIST_CONFIRM_MODAL_SHOW);
export const modalHide = createAction(LEAGUE_REGIST_CONFIRM_MODAL_HIDE);

/** The sheet that confirms a competition registration. */
export const leagueRegistConfirmModal = createReducer(
  { modalVisible: false },
  on(modalShow, () => ({ modalVisible: true })),
  on(modalHide, () => ({ modalVisible: false })),
);
