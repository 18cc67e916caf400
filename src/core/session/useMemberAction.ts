import type { AuthUser } from "./types";
import { askToSignIn } from "./askToSignIn";
import { useAuth } from "./useAuth";

/**
 * For taps that need a member: `onPress={() => asMember((user) => …)}`. A guest gets the toast `text`
 * and the sign-in instead. While a login is being restored the tap does nothing.
 */
export function useMemberAction(text?: string): (action: (user: AuthUser) => void) => void {
  const { state, user } = useAuth();
  return function asMember(action) {
    if (user) action(user);
    else if (state === "guest") askToSignIn(text);
  };
}
