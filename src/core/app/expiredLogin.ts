import { alert } from "@/platform/alert";

import type { SessionStore } from "../api/connection";
import { closeRoutes, openRoutes, push } from "../navigation/navigate";
import { closeGlobalDialogs } from "../navigation/openDialogs";
import {
  forgetMember,
  holdScreens,
  releaseScreens,
  waitingScreens,
} from "../session/waitingScreens";
import { loginAsync } from "../store/slices/auth";
import { restoreMember, store } from "../store/store";
import { flash } from "../utils/flash";

/** The sign-in on top of the waiting screens, by its key. An older one may lie beneath. */
let signIn: string | undefined;

/** What a link asked for meanwhile. */
let wanted: (() => void) | undefined;

const tellWhy = () => flash("로그인이 만료되었습니다. 다시 로그인해주세요.");

function openSignIn(): void {
  push("AuthNavigation");
  signIn = openRoutes().at(-1)?.key;
}

function askForMember(): void {
  if (!waitingScreens.get()) return;
  closeGlobalDialogs();
  tellWhy();
  openSignIn();
}

/**
 * The store as the HTTP clients have it: the logout that they ask for is that of an expired login. The
 * screens above the tabs then wait for their member under the sign-in. Tabs alone become a guest's.
 */
export const clientStore: SessionStore = {
  getState: store.getState,
  dispatch(action) {
    const state = store.getState();
    const { user } = state.auth;
    const routes = openRoutes();
    if (user && routes.some(({ name }) => name !== "Main" && name !== "AuthNavigation")) {
      // That of a login which has only just begun may still be closing: nobody leaves it.
      signIn = undefined;
      holdScreens({
        keys: routes.map(({ key }) => key),
        memberId: user.member_idx,
        store: { ...store, getState: () => state, subscribe: () => () => undefined },
      });
      // Whatever follows the refused request comes first.
      setTimeout(askForMember);
    }
    return store.dispatch(action);
  },
};

/** The same member finds everything again. Somebody else, or a guest, finds nothing. */
export function endWaiting(memberId?: string): void {
  const screens = waitingScreens.get();
  if (!screens) return;
  if (screens.memberId === memberId) {
    store.dispatch(restoreMember(screens.store.getState()));
  } else {
    const tabs = openRoutes().find(({ name }) => name === "Main")?.key;
    closeRoutes(screens.keys.filter((key) => key !== tabs));
    forgetMember();
  }
  releaseScreens();
}

/** The sign-in was accepted, but nobody knows yet whose it is. */
function offerToWait(token: string): void {
  alert({
    title: "",
    message: "아직 로그인 중입니다.\n나가면 쓰던 내용이 사라집니다.",
    buttons: [
      { text: "나가기", style: "cancel", onPress: () => endWaiting() },
      {
        text: "기다리기",
        onPress() {
          if (!waitingScreens.get()) return;
          openSignIn();
          store.dispatch(loginAsync.request(token));
        },
      },
    ],
  });
}

/** To be called whenever the open screens have changed. */
export function noticeLeftSignIn(): void {
  if (openRoutes().some(({ key }) => key === signIn)) return;
  const wasLeft = signIn !== undefined;
  signIn = undefined;
  if (wasLeft && waitingScreens.get()) {
    const { token } = store.getState().auth;
    if (token) offerToWait(token);
    else endWaiting();
  }
  if (waitingScreens.get()) return;
  const act = wanted;
  wanted = undefined;
  act?.();
}

/**
 * For a link that is followed: going to a screen that waits would close the sign-in above it, and so all
 * that waits. The last one that came meanwhile is followed once the sign-in has closed.
 */
export function afterSignIn(act: () => void): void {
  if (!waitingScreens.get()) return act();
  wanted = act;
  tellWhy();
}
