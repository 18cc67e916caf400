/*
 * Connects request actions to the sagas that answer them. The watchers in memberSaga run inside a
 * race with LOGOUT_REQUEST: they never end by themselves, so a logout wins, cancels them with
 * whatever they are fetching, and the loop starts a fresh set. The watchers in mainSaga stay
 * outside that race and live on through a logout.
 */
import { call, race, take, takeEvery, takeLatest } from "redux-saga/effects";

import { LOGIN_REQUEST, loginSaga, LOGOUT_REQUEST, logoutSaga } from "./slices/auth";
import { BLUEPININFO_GET_REQUEST, bluepinInfoSaga } from "./slices/bluepinInfo";
import { maintessavoplistAsync, maintessavoSaga } from "./slices/maintessavolist";
import { MESSAGE_REQUEST, messageSaga } from "./slices/message";
import { GET_MISSIONS_REQUEST, missionsSaga } from "./slices/missions";
import { GET_MY_VOTE_CLUB_REQUEST, getMyVoteClubsSaga } from "./slices/myVoteClubs";
import { GET_NEW_MISSIONS_REQUEST, newMissionsSaga } from "./slices/newMissions";
import { startsList } from "./slices/products";
import { PUSH_REQUEST, pushSaga } from "./slices/push";
import { CHECK_REVIEW_REQUEST, reviewSaga } from "./slices/review";
import { GET_SOLO_MY_RECORDS_REQUEST, myRecordsSaga } from "./slices/solo";
import { tessavoplistAsync, tessavoSaga } from "./slices/tessavolist";
import { GET_TESSAVO_MEMBER_REQUEST, tessavomemberSaga } from "./slices/tessavomember";
import { GET_USER_LOCATION_REQUEST, userLocationSaga } from "./slices/userLocation";

/** What is fetched for the present member. */
function* memberSaga() {
  yield takeLatest(LOGIN_REQUEST, loginSaga);
  yield takeEvery(PUSH_REQUEST, pushSaga);
  yield takeEvery(MESSAGE_REQUEST, messageSaga);
  yield takeLatest(BLUEPININFO_GET_REQUEST, bluepinInfoSaga);
  // Pages of one list may be asked for close together, and takeLatest would lose page 1 when page
  // 2 is requested before it has arrived.
  yield takeEvery(GET_MISSIONS_REQUEST, missionsSaga);
  yield takeLatest(GET_SOLO_MY_RECORDS_REQUEST, myRecordsSaga);
  yield takeLatest(GET_NEW_MISSIONS_REQUEST, newMissionsSaga);
  yield takeLatest(GET_MY_VOTE_CLUB_REQUEST, getMyVoteClubsSaga);
  yield takeLatest(GET_USER_LOCATION_REQUEST, userLocationSaga);
  yield takeLatest(GET_TESSAVO_MEMBER_REQUEST, tessavomemberSaga);
}

/** The root saga: which action starts which saga, and whether a newer one cancels it. */
export function* mainSaga() {
  // This has to stay outside memberSaga: the same action ends the race there, and would cancel the
  // logout's own work with it.
  yield takeLatest(LOGOUT_REQUEST, logoutSaga);
  yield takeLatest(CHECK_REVIEW_REQUEST, reviewSaga);
  yield takeLatest(startsList(tessavoplistAsync), tessavoSaga);
  yield takeLatest(startsList(maintessavoplistAsync), maintessavoSaga);
  // Answers that are still on their way when a member leaves are of no use to the next one.
  while (true) yield race([call(memberSaga), take(LOGOUT_REQUEST)]);
}
