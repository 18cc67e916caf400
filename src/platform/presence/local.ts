import { connection } from "../documents/local";
import type { Presence } from "./types";

/** The server knows the member from the login. */
export const localPresence: Presence = {
  enter: (room, _member, listener) =>
    connection.follow({ call: "enter", room }, (result) => listener(result as string[])),
};
