import { readToken } from "@/core/session/token";

import { fetchChatToken } from "./queries";

let last: { login: string | null; done: Promise<void> } | undefined;

async function signIn(): Promise<void> {
  const { getAuth, signInAnonymously, signInWithCustomToken } =
    await import("@react-native-firebase/auth");
  try {
    await signInWithCustomToken(getAuth(), await fetchChatToken());
  } catch {
    // Without "chat/token" the sign-in is anonymous, which the rules in `services/` refuse.
    await signInAnonymously(getAuth());
  }
}

/** Signs in at Firebase as the member who is signed in here: `services/firestore.rules` go by that. */
export async function signInAtCloud(): Promise<void> {
  const login = await readToken();
  if (last?.login !== login) last = { login, done: signIn() };
  // A failed sign-in is not cached: the next request tries again.
  await last.done.catch(() => (last = undefined));
}
