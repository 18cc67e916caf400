import { createAction, createReducer, on } from "../actions";

export const SET_SEARCH_MEMBER = "clubs/SET_SEARCH_MEMBER";

export const setSearchMember = createAction<string>(SET_SEARCH_MEMBER);

export { setSearchMember as setCurrentSearchMember };

/** What the member lists of a club are narrowed to. */
export const searchClubMember = createReducer(
  { keyword: "" },
  on(setSearchMember, (state, keyword) => ({ ...state, keyword })),
);
