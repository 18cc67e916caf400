/*
 * Keeps a member's status in the database and reports who is online in the room. Two subscriptions
 * work side by side: one reads the whole room, the other writes the member's own status on each
 * connection.
 */
import { signInAtCloud } from "../cloudSignIn";
import type { Presence } from "./types";

/** Firebase's Realtime Database, which writes "offline" itself when the connection drops. */
async function follow(
  room: string,
  member: string,
  listener: (online: string[]) => void,
): Promise<() => void> {
  const { getDatabase, onDisconnect, onValue, ref, serverTimestamp, set } =
    await import("@react-native-firebase/database");
  await signInAtCloud();

  const database = getDatabase();
  const own = ref(database, `/status/${room}/${member}`);
  const say = (status: "online" | "offline") => ({ status, last_changed: serverTimestamp() });

  const stopRoom = onValue(ref(database, `/status/${room}`), (snapshot) => {
    const members: Record<string, { status: string }> = snapshot.val() ?? {};
    listener(Object.keys(members).filter((id) => members[id]?.status === "online"));
  });
  // Reports true again after a reconnection, so both writes are repeated then; a disconnect order
  // is used up once it has run.
  const stopConnection = onValue(ref(database, ".info/connected"), async (snapshot) => {
    if (snapshot.val() !== true) return;
    // Must come before "online": if the connection dropped between the two in the other order, the
    // member would stay online.
    await onDisconnect(own).set(say("offline"));
    await set(own, say("online"));
  });
  return () => {
    stopRoom();
    stopConnection();
  };
}

export const cloudPresence: Presence = {
  enter(room, member, listener) {
    // Without a sign-in nobody counts as online.
    const started = follow(room, member, listener).catch(() => () => undefined);
    // The caller may leave before the sign-in is done; the stop then waits for the start.
    return () => void started.then((stop) => stop());
  },
};
