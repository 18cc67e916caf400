import { createAction, createReducer, on } from "../actions";

export const RELOAD_MAIN = "reload/RELOAD_MAIN";
export const RELOAD_DASHBOARD = "reload/RELOAD_DASHBOARD";
export const RELOAD_BOARD = "reload/RELOAD_BOARD";
export const RELOAD_CLUB_BOARD = "reload/RELOAD_CLUB_BOARD";
export const RELOAD_CLUB_GAMES = "reload/RELOAD_CLUB_GAMES";

export const reloadMainAction = createAction<boolean>(RELOAD_MAIN);
export const reloadDashboardAction = createAction<boolean>(RELOAD_DASHBOARD);
export const reloadBoardAction = createAction<boolean>(RELOAD_BOARD);
export const reloadClubBoardAction = createAction<boolean>(RELOAD_CLUB_BOARD);
export const reloadClubGamesAction = createAction<boolean>(RELOAD_CLUB_GAMES);

export {
  reloadBoardAction as toggleReloadBoard,
  reloadClubBoardAction as toggleReloadClubBoard,
  reloadClubGamesAction as toggleReloadClubGames,
  reloadDashboardAction as toggleReloadDashboard,
  reloadMainAction as toggleReloadMain,
};

export const initialState = {
  reloadMain: false,
  reloadDashboard: false,
  reloadBoard: false,
  reloadClubBoard: false,
  reloadClubGames: false,
};

/** Raised by whoever changed server data, lowered by the list that reloads when it is next in view. */
export const reloadReducer = createReducer(
  initialState,
  on(reloadMainAction, (state, reloadMain) => ({ ...state, reloadMain })),
  on(reloadDashboardAction, (state, reloadDashboard) => ({ ...state, reloadDashboard })),
  on(reloadBoardAction, (state, reloadBoard) => ({ ...state, reloadBoard })),
  on(reloadClubBoardAction, (state, reloadClubBoard) => ({ ...state, reloadClubBoard })),
  on(reloadClubGamesAction, (state, reloadClubGames) => ({ ...state, reloadClubGames })),
);
