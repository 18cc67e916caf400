import { createAction, createReducer, on } from "../actions";
import { logoutAsync } from "./auth";

export const LEAGUE_TERM_AGREE_UPDATE = "league/TERM_AGREE_UPDATE";

export const leagueTermUpdateAction = createAction<boolean>(LEAGUE_TERM_AGREE_UPDATE);

export { leagueTermUpdateAction as updateTermAgree };

const initialState = { agree: false };

/** The consent to a competition's terms, given on their page and needed by the registration. */
export const leagueTermAgreeUpdateReducer = createReducer(
  initialState,
  on(leagueTermUpdateAction, (state, agree) => ({ ...state, agree })),
  on(logoutAsync.request, () => initialState),
);
