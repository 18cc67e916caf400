import { screenInFront } from "../navigation/navigate";
import { store } from "../store/store";
import type { AuthUser } from "./types";
import { askToSignIn } from "./askToSignIn";

/** Ends the waiting of the last tap: a newer one takes its place. */
let forgetTap = () => {};

/** Calls back when the stored login has become a member or not, unless another screen is in front by then. */
function whenRestored(callback: () => void): void {
  const screen = screenInFront();
  forgetTap();
  forgetTap = store.subscribe(() => {
    if (store.getState().auth.isRestoring) return;
    forgetTap();
    if (screenInFront() === screen) callback();
  });
}

/**
 * For taps that need a member: `onPress={() => asMember((user) => …)}`. A guest gets the toast `text`
 * (`null`: none) and the sign-in instead. While a login is being restored the tap waits.
 */
export function useMemberAction(text?: string | null): (action: (user: AuthUser) => void) => void {
  return function asMember(action) {
    const { user, isRestoring } = store.getState().auth;
    if (user) action(user);
    else if (isRestoring) whenRestored(() => asMember(action));
    else askToSignIn(text);
  };
}
