import { createAction, createReducer, on } from "../actions";

export const CHARGE_PIN_MODAL_SHOW = "chargePinModal/CHARGE_PIN_MODAL_SHOW";
export const CHARGE_PIN_MODAL_HIDE = "chargePinModal/CHARGE_PIN_MODAL_HIDE";

export const modalShow = createAction(CHARGE_PIN_MODAL_SHOW);
export const modalHide = createAction(CHARGE_PIN_MODAL_HIDE);

/** The dialog for a member who has too few pins. */
export const chargePinModal = createReducer(
  { isShow: false },
  on(modalShow, () => ({ isShow: true })),
  on(modalHide, () => ({ isShow: false })),
);
