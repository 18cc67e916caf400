import { createAction, createReducer, on } from "../actions";

export const TOGGLE_UPDATE_STATE = "record/TOGGLE_UPDATE_STATE";

export const recordUpdate = createAction<boolean>(TOGGLE_UPDATE_STATE);

export { recordUpdate as updateRecord };

/** Whether scores have changed since the start of the app. */
export const recordUpdatedReducer = createReducer(
  { recordUpdated: false },
  on(recordUpdate, (state, recordUpdated) => ({ ...state, recordUpdated })),
);
