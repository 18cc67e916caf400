import { createServer } from "node:http";

import { Server } from "socket.io";
import { z } from "zod";

import type { MissionMessages } from "../../src/features/missions/types.ts";
import { id } from "../fields.ts";
import { maxSocketMessage } from "../http/server.ts";
import { web } from "../routes.ts";

// Socket.IO wants an HTTP server of its own. This one never listens: it gets our port's upgrades.
const upgradeTarget = createServer();
web.upgrade("/socket.io/", (...upgrade) => upgradeTarget.emit("upgrade", ...upgrade));

const namespace = new Server(upgradeTarget, {
  transports: ["websocket"],
  serveClient: false,
  maxHttpBufferSize: maxSocketMessage,
}).of("/missions");

const watchMessage = z.object({ missionId: id });
const roomOf = (missionId: number) => `mission:${missionId}`;

namespace.on("connection", (socket) => {
  let room: string | undefined;
  socket.on("watchMission", (message: unknown) => {
    const { data } = watchMessage.safeParse(message);
    if (!data) return;
    if (room) void socket.leave(room);
    room = roomOf(data.missionId);
    void socket.join(room);
  });
});

/** To the connections that watch this mission. Call it last: a refusal cannot take it back. */
export function broadcast<Event extends keyof MissionMessages>(
  missionId: number,
  event: Event,
  payload: MissionMessages[Event],
): void {
  namespace.to(roomOf(missionId)).emit<string>(event, payload);
}
