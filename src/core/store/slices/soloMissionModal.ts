import { createAction, createReducer, on } from "../actions";

export const SOLO_MISSION_MODAL_SHOW = "soloMissionModal/SOLO_MISSION_MODAL_SHOW";
export const SOLO_MISSION_MODAL_HIDE = "soloMissionModal/SOLO_MISSION_MODAL_HIDE";

export const modalShow = createAction(SOLO_MISSION_MODAL_SHOW);
export const modalHide = createAction(SOLO_MISSION_MODAL_HIDE);

/** The sheet that offers a solo contest after a saved practice record. */
export const soloMissionModal = createReducer(
  { isShow: false },
  on(modalShow, () => ({ isShow: true })),
  on(modalHide, () => ({ isShow: false })),
);
