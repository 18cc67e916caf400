/*
 * Runs the real store and sagas against a fake server, and checks what the list slices hold after
 * answers that come in order, late or twice. Each test registers answers, dispatches requests,
 * waits for them to settle and reads the state. The store is shared by all tests, so a logout
 * before each one clears what the last one left.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";

import { fakeServer } from "@/core/api/fakeServer";

import { wait } from "../../utils/wait";
import { store } from "../store";
import { logoutAsync } from "./auth";
import { missionsAsync, updateMission } from "./missions";
import { newMissionsAsync } from "./newMissions";
import { myRecordsAsync } from "./solo";
import { tessavoplistAsync } from "./tessavolist";

vi.mock("expo-constants", () => ({ default: {} }));
vi.mock("@/platform/secrets", () => ({
  secrets: { get: async () => null, set: async () => undefined, remove: async () => undefined },
}));

let server: ReturnType<typeof fakeServer>;
/**
 * Gives the answers time to pass through the sagas into the store; without it the state would be
 * read too early.
 */
const settled = () => wait(10);
const idsOf = (rows: { id: number }[]) => rows.map(({ id }) => id);
const withIds = (...ids: number[]) => ids.map((id) => ({ id, views: 0 }));

beforeEach(async () => {
  server = fakeServer();
  store.dispatch(logoutAsync.request());
  await settled();
});

describe("missions", () => {
  const ask = (page: number, type = "") => {
    store.dispatch(missionsAsync.request({ page, type }));
  };
  const page = (number: number, type = "") => `GET /missions?page=${number}&type=${type}&limit=10`;
  const listed = () => idsOf(store.getState().missions.missions);

  it("are joined page by page, each once, and empty when the list starts over", async () => {
    server.on(page(1), { body: withIds(1, 2, 3) });
    server.on(page(2), { body: withIds(3, 4) });
    ask(1);
    await settled();
    ask(2);
    await settled();
    expect(listed()).toEqual([1, 2, 3, 4]);

    // The row with id 2 gets 7 views. The same row under id 99 is not in the list, so that update
    // must neither change nor add anything.
    const [, second] = store.getState().missions.missions;
    if (second) store.dispatch(updateMission({ ...second, views: 7 }));
    if (second) store.dispatch(updateMission({ ...second, id: 99 }));
    expect(store.getState().missions.missions.map(({ views }) => views)).toEqual([0, 7, 0, 0]);

    // Checked without waiting: the request itself empties the list, before its answer is there.
    ask(1);
    expect(listed()).toEqual([]);
  });

  it("of a filter left behind are dropped", async () => {
    // The server holds this answer back until the promise is resolved, which lets the test choose
    // when it arrives.
    const late = Promise.withResolvers<{ body: unknown }>();
    server.on(page(2), late.promise);
    server.on(page(1, "open"), { body: withIds(5) });
    ask(2);
    ask(1, "open");
    // Page 2 of the old filter arrives after the list has started over for "open", so 8 and 9 must
    // not join the 5.
    late.resolve({ body: withIds(8, 9) });
    await settled();
    expect(listed()).toEqual([5]);
  });

  it("are new while the member has not joined", async () => {
    // The index becomes the id: 0, null and false keep ids 0 to 2, while 1, true and a missing
    // value are filtered out.
    const joined = [0, null, false, 1, true, undefined];
    server.on("GET /missions/new", { body: joined.map((value, id) => ({ id, joined: value })) });
    store.dispatch(newMissionsAsync.request());
    await settled();
    expect(idsOf(store.getState().newMissions.missions)).toEqual([0, 1, 2]);
  });

  it("show the entries in a solo contest three by three", async () => {
    server.on("GET /missions/4/solo/myrecords", { body: withIds(1, 2, 3, 4, 5, 6, 7) });
    store.dispatch(myRecordsAsync.request({ missionId: 4 }));
    await settled();
    expect(store.getState().solo.myRecords.map(idsOf)).toEqual([[1, 2, 3], [4, 5, 6], [7]]);
  });
});

describe("the products of the partner shop", () => {
  const ask = (page: number) => {
    store.dispatch(tessavoplistAsync.request({ page, size: 10, category: "02" }));
  };
  const page = (number: number) => `GET /tessavo/item?page=${number}&size=10&category=02`;
  const answer = (title: string, ...ids: number[]) => ({ body: { title, data: withIds(...ids) } });

  it("keep their order though the next page is asked for early", async () => {
    const first = Promise.withResolvers<ReturnType<typeof answer>>();
    server.on(page(1), first.promise);
    // Page 2 could be answered at once while page 1 is held back. The rows must still come out as
    // 1, 2, 3, with the title of page 2, which is added last.
    server.on(page(2), answer("둘", 3));
    ask(1);
    ask(2);
    await settled();
    first.resolve(answer("하나", 1, 2));
    await settled();
    expect(store.getState().tessavolist).toMatchObject({
      title: "둘",
      tessavolist: withIds(1, 2, 3),
    });
  });

  it("start over with each first page", async () => {
    const late = Promise.withResolvers<ReturnType<typeof answer>>();
    // The two answers serve two requests for page 1 in turn: the first waits on `late`, the second
    // gets id 4.
    server.on(page(1), late.promise, answer("새", 4));
    server.on(page(2), answer("옛", 3));
    ask(1);
    ask(2);
    // Starting over abandons both earlier requests, so neither id 1, which arrives late, nor id 3
    // from the old page 2 may turn up.
    ask(1);
    expect(store.getState().tessavolist).toMatchObject({ title: "", tessavolist: [] });
    late.resolve(answer("옛", 1));
    await settled();
    expect(store.getState().tessavolist).toMatchObject({ title: "새", tessavolist: withIds(4) });
  });
});
