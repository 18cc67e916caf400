import { useDispatch, useSelector } from "react-redux";
import { applyMiddleware, combineReducers, legacy_createStore as createStore } from "redux";
import createSagaMiddleware from "redux-saga";

import { mainSaga } from "./saga";
import { adLoading } from "./slices/adLoading";
import { applyDraw } from "./slices/applyDraw";
import { auth } from "./slices/auth";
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

type RootState = ReturnType<typeof rootReducer>;

const workers = createSagaMiddleware();

/** Puts every slice back to how it is at a start. */
export const RESET_STORE = "app/RESET_STORE";

const resettable: typeof rootReducer = (state, action) =>
  rootReducer(action.type === RESET_STORE ? undefined : state, action);

/** What several screens share. Server data has the cache of `queryClient` instead. */
export const store = createStore(resettable, applyMiddleware(workers));
workers.run(mainSaga);

/** Runs a worker beside the store's own and gives its result. */
export const runWorker = workers.run;

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<typeof store.dispatch>();
