import { useDispatch, useSelector } from "react-redux";
import { applyMiddleware, combineReducers, legacy_createStore as createStore } from "redux";
import createSagaMiddleware from "redux-saga";

import { createAction } from "./actions";
import { mainSaga } from "./saga";
import { adLoading } from "./slices/adLoading";
import { applyDraw } from "./slices/applyDraw";
import { auth, LOGOUT_REQUEST } from "./slices/auth";
import { bluepinInfo } from "./slices/bluepinInfo";
import { certificationModal } from "./slices/certificationModal";
import { chargePinModal } from "./slices/chargePinModal";
import { leagueRegistConfirmModal } from "./slices/leagueRegistConfirmModal";
import { leagueTermAgreeUpdateReducer } from "./slices/leagueTermAgreeUpdateReducer";
import { likeUpdateReducer } from "./slices/likeUpdateReducer";
import { load } from "./slices/load";
import { maintessavolist } from "./slices/maintessavolist";
import { message } from "./slices/message";
import { missions } from "./slices/missions";
import { myVoteClubs } from "./slices/myVoteClubs";
import { newMissions } from "./slices/newMissions";
import { push } from "./slices/push";
import { recordUpdatedReducer } from "./slices/recordUpdatedReducer";
import { refreshReducer } from "./slices/refreshReducer";
import { reloadReducer } from "./slices/reloadReducer";
import { review } from "./slices/review";
import { searchClubMember } from "./slices/searchClubMember";
import { solo } from "./slices/solo";
import { soloMissionModal } from "./slices/soloMissionModal";
import { tessavolist } from "./slices/tessavolist";
import { tessavomember } from "./slices/tessavomember";
import { userLocation } from "./slices/userLocation";
import { voteClub } from "./slices/voteClub";
import { voteItem } from "./slices/voteItem";

export const rootReducer = combineReducers({
  auth,
  load,
  push,
  message,
  review,
  recordUpdatedReducer,
  reloadReducer,
  likeUpdateReducer,
  bluepinInfo,
  missions,
  voteClub,
  solo,
  newMissions,
  adLoading,
  certificationModal,
  soloMissionModal,
  myVoteClubs,
  voteItem,
  applyDraw,
  chargePinModal,
  userLocation,
  refreshReducer,
  leagueTermAgreeUpdateReducer,
  leagueRegistConfirmModal,
  searchClubMember,
  tessavolist,
  maintessavolist,
  tessavomember,
});

export type RootState = ReturnType<typeof rootReducer>;

const workers = createSagaMiddleware();

/** Puts every slice back to how it is at a start. */
export const RESET_STORE = "app/RESET_STORE";

/** Gives back what a logout has emptied; the payload is the state before it. */
export const restoreMember = createAction<RootState>("app/RESTORE_MEMBER");

/** The slices that a logout empties, but for the login itself. */
function slicesOfMember(state: RootState): object {
  const emptied = rootReducer(state, { type: LOGOUT_REQUEST });
  const isEmptied = (name: string) => Reflect.get(emptied, name) !== Reflect.get(state, name);
  const { auth: _, ...slices } = state;
  return Object.fromEntries(Object.entries(slices).filter(([name]) => isEmptied(name)));
}

const resettable: typeof rootReducer = (state, action) => {
  const kept = action.type === RESET_STORE ? undefined : state;
  const restored = restoreMember.match(action) ? slicesOfMember(action.payload) : undefined;
  return rootReducer({ ...kept, ...restored }, action);
};

/** What several screens share. Server data has the cache of `queryClient` instead. */
export const store = createStore(resettable, applyMiddleware(workers));
workers.run(mainSaga);

/** Runs a worker beside the store's own and gives its result. */
export const runWorker = workers.run;

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<typeof store.dispatch>();
