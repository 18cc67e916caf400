import { createAction, createReducer, on } from "../actions";

export const CERTIFICATION_MODAL_SHOW = "certificationModal/CERTIFICATION_MODAL_SHOW";
export const CERTIFICATION_MODAL_HIDE = "certificationModal/CERTIFICATION_MODAL_HIDE";

export const modalShow = createAction(CERTIFICATION_MODAL_SHOW);
export const modalHide = createAction(CERTIFICATION_MODAL_HIDE);

/** The sheet that asks a member to prove who they are. */
export const certificationModal = createReducer(
  { isShow: false },
  on(modalShow, () => ({ isShow: true })),
  on(modalHide, () => ({ isShow: false })),
);
