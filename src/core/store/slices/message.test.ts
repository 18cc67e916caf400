import { beforeEach, expect, it, vi } from "vitest";

import { fakeServer } from "@/core/api/fakeServer";

import { store } from "../store";
import { messageAsync } from "./message";

const cloud = vi.hoisted(() => ({ mark: undefined as number | undefined, newest: 0 }));

vi.mock("expo-constants", () => ({ default: {} }));
vi.mock("@/platform/documents", () => ({
  documents: {
    get: async (member: string, room: string) =>
      member === "7" && room === "room" && cloud.mark !== undefined
        ? { lastest: cloud.mark }
        : null,
    query: async (_room: string, query: { where: { timestamp: { atLeast: number } } }) =>
      cloud.newest >= query.where.timestamp.atLeast ? [{ id: "m", data: {} }] : [],
  },
}));

const joined = "2024-03-02 10:00:00";
const joinedAt = Date.parse("2024-03-02T10:00:00+09:00");

let server: ReturnType<typeof fakeServer>;
beforeEach(() => {
  server = fakeServer();
});

it.each([
  ["a message as new as the read mark", { mark: joinedAt + 5, newest: joinedAt + 5 }, "7", true],
  ["a read mark past every message", { mark: joinedAt + 6, newest: joinedAt + 5 }, "7", false],
  ["messages from before the member joined", { mark: undefined, newest: joinedAt - 1 }, "7", false],
  ["a room that was never opened", { mark: undefined, newest: joinedAt }, "7", true],
  ["a room without the member", { mark: undefined, newest: joinedAt }, "8", false],
])("looks for unseen messages: %s", async (_, state, memberOfRoom, isNew) => {
  Object.assign(cloud, state);
  const user_list = [{ member_idx: memberOfRoom, reg_date: joined }];
  server.on("POST /chat/list", {
    body: { data: [{ room_id: "room", member_idx: "7", user_list }] },
  });
  store.dispatch(messageAsync.success(!isNew));
  store.dispatch(messageAsync.request());
  await vi.waitFor(() => expect(store.getState().message.new).toBe(isNew));
});
