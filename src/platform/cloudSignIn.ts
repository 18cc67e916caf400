import { config } from "@/core/config";
import { readToken } from "@/core/session/token";

import { fetchChatToken } from "./queries";

let last: { login: string | null; done: Promise<void> } | undefined;

async function signIn(): Promise<void> {
  const { getAuth, signInAnonymously, signInWithCustomToken } =
    await import("@react-native-firebase/auth");
  // Without a token the sign-in is anonymous, which the rules in `services/` refuse.
  const token = config.services.firebase.signsInAsMember
    ? await fetchChatToken().catch(() => undefined)
    : undefined;
  await (token ? signInWithCustomToken(getAuth(), token) : signInAnonymously(getAuth()));
}

/** Signs in at Firebase, and anew when another member signs in here. */
export async function signInAtCloud(): Promise<void> {
  const login = await readToken();
  if (last?.login !== login) last = { login, done: signIn() };
  // A failed sign-in is not cached: the next request tries again.
  await last.done.catch(() => (last = undefined));
}
