/*
 * Runs sign-in, restart and sign-out on the real store and query cache, with a fake server and a
 * map in place of the phone's secrets. The tests queue answers with server.on, act, and then read
 * the store, the map or the requests sent. Store, cache and map outlive a single test, so a logout
 * comes before each one. Where two steps overlap, an answer held back by a promise lets the test
 * choose which ends first.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";

import { apiClientV2, injectStore, injectStoreV2, messageOf } from "@/core/api/client";
import { fakeServer } from "@/core/api/fakeServer";
import { queryClient } from "@/core/query";
import { APPLY_DRAW_MODAL_SHOW } from "@/core/store/slices/applyDraw";
import { bluepinInfoAsync } from "@/core/store/slices/bluepinInfo";
import { updateLike } from "@/core/store/slices/likeUpdateReducer";
import { pushAsync } from "@/core/store/slices/push";
import { userLocationAsync } from "@/core/store/slices/userLocation";
import { VOTE_CLUB_MODAL_SHOW } from "@/core/store/slices/voteClub";
import { VOTE_ITEM_MODAL_SHOW } from "@/core/store/slices/voteItem";
import { store } from "@/core/store/store";

import { wait } from "../utils/wait";
import { login, logout, restoreLogin } from "./login";

/**
 * Stands for what survives a restart of the app: restoreLogin can find only what is in here.
 */
const phone = vi.hoisted(() => new Map<string, string>());

vi.mock("expo-constants", () => ({ default: {} }));
vi.mock("@/platform/secrets", () => ({
  secrets: {
    get: async (key: string) => phone.get(key) ?? null,
    set: async (key: string, text: string) => void phone.set(key, text),
    remove: async (key: string) => void phone.delete(key),
  },
}));

const MEMBER = "POST /member/modify/info";
const COUNT = "POST /my/push/cnt";
const memberAnswer = (name: string) => ({ body: { data: { member_idx: "1", nick_name: name } } });
const emptyFields = { picture: "", gender: "", birth: "", phone: "" };
const expiredAnswer = {
  body: { status: 401, message: "The access token provided has expired." },
  status: 401,
};

let server: ReturnType<typeof fakeServer>;
const auth = () => store.getState().auth;

/** Long enough for every answer that is ready to arrive. */
const settled = () => wait(10);

beforeEach(async () => {
  injectStore(store);
  injectStoreV2(store);
  server = fakeServer();
  // Ends the session that the previous test left. The wait after it lets late answers arrive
  // before the new test begins.
  logout();
  await settled();
});

describe("login", () => {
  it("gives the member and keeps the token for the next start", async () => {
    server.on(MEMBER, memberAnswer("하늘"));
    // Not awaited yet, because the next line looks at the state in between: the token is already
    // set while the member is still being fetched.
    const member = login("T1");
    expect(auth()).toMatchObject({ token: "T1", isRestoring: true });
    expect(await member).toMatchObject({ nick_name: "하늘" });
    expect(auth()).toMatchObject({ user: { nick_name: "하늘" }, isRestoring: false });
    expect(phone.get("token")).toBe("T1");
    // The token is sent as it is, with no scheme in front.
    expect(server.sent[0]?.headers).toEqual({ authorization: "T1" });
  });

  it("normalises a bare member, also where the push count's answer adds to it", async () => {
    // The number 7 has to become the text "7", null fields and absent ones an empty string, while
    // an unknown field such as level stays.
    server.on(MEMBER, { body: { data: { member_idx: 7, picture: null, birth: null, level: 3 } } });
    // Here the params repeat the number and a null phone. Merged unchanged, they would undo what
    // login had normalised, so the member must still equal the same record afterwards.
    server.on(COUNT, { body: { data: [], params: { member_idx: 7, phone: null } } });
    const member = { ...emptyFields, member_idx: "7", level: 3 };
    expect(await login("T1")).toEqual(member);
    store.dispatch(pushAsync.request());
    await settled();
    expect(auth().user).toEqual(member);
  });

  it("rejects with what the server said, and the next start tries again", async () => {
    // Two answers for one route are used in turn: the 503 for login, the member for the restart.
    server.on(MEMBER, { body: { message: "점검 중입니다." }, status: 503 }, memberAnswer("하늘"));
    // The rejection is the server's text itself, not an Error around it.
    await expect(login("T1")).rejects.toBe("점검 중입니다.");
    // A failing server doesn't cost the member the token: it stays, with no user beside it, and
    // the restart below can use it.
    expect(auth()).toEqual({ token: "T1", user: undefined, isRestoring: false });

    await restoreLogin();
    await vi.waitFor(() => expect(auth().user?.nick_name).toBe("하늘"));
  });

  it("leaves a guest without a stored token", async () => {
    server.on(MEMBER, expiredAnswer);
    // An expired token leaves no message to show, unlike the 503 above, and the stored token is
    // gone.
    await expect(login("old")).rejects.toSatisfy((error) => messageOf(error) === undefined);
    await settled();
    expect(phone.has("token")).toBe(false);

    // With nothing stored, restoring must still finish: isRestoring ends as false instead of
    // waiting for a member.
    await restoreLogin();
    expect(auth()).toMatchObject({ token: "", isRestoring: false });
  });

  it("ends with the member of the newest token", async () => {
    const first = Promise.withResolvers<ReturnType<typeof memberAnswer>>();
    server.on(MEMBER, first.promise, memberAnswer("새 회원"));
    // The expectation is attached before the answer arrives, so the rejection is already handled
    // when it comes.
    const replaced = expect(login("T1")).rejects.toBeDefined();
    // Gives the request of T1 time to leave, so that the held answer belongs to it and the second
    // answer to T2.
    await settled();
    const member = login("T2");
    first.resolve(memberAnswer("옛 회원"));
    await replaced;
    expect((await member).nick_name).toBe("새 회원");
    // Waits once more, so that a late write by the first login would show in the store or in the
    // map.
    await settled();
    expect(auth()).toMatchObject({ token: "T2", user: { nick_name: "새 회원" } });
    expect(phone.get("token")).toBe("T2");
  });

  // The logout falls between the request and its answer. The member that arrives afterwards must
  // bring back neither the session nor the stored token.
  it("is stopped by a logout", async () => {
    const answer = Promise.withResolvers<ReturnType<typeof memberAnswer>>();
    server.on(MEMBER, answer.promise);
    const stopped = expect(login("T1")).rejects.toBeDefined();
    await settled();
    logout();
    answer.resolve(memberAnswer("하늘"));
    await stopped;
    await settled();
    expect(auth()).toEqual({ token: "", isRestoring: false });
    expect(phone.has("token")).toBe(false);
  });
});

describe("logout", () => {
  it("forgets what was the member's, and what is still on its way to the member", async () => {
    server.on(MEMBER, memberAnswer("하늘"));
    await login("T1");
    // Fills places that logout has to empty: two store slices here and, below, an entry of the
    // query cache.
    store.dispatch(userLocationAsync.success({ residence: { dong: "역삼동" } }));
    store.dispatch(updateLike({ classId: 3, liked: true, likes: 1 }));
    queryClient.setQueryData(["pushes", "general"], ["알림"]);
    const pins = Promise.withResolvers<{ body: unknown }>();
    server.on("GET /bluepin/balances", pins.promise);
    // Asked as the member, but answered only after the logout.
    store.dispatch(bluepinInfoAsync.request());

    logout();
    // Asked in the same moment, and yet as a guest.
    server.on("GET /settings", { body: {} });
    await apiClientV2.get("settings");
    expect(server.sent.at(-1)?.headers.authorization).toBe("");

    // These 900 pins belong to the member who left, so totalBalance must stay 0.
    pins.resolve({ body: { totalBalance: 900, weekExpiredPin: 0 } });
    await settled();
    expect(store.getState()).toMatchObject({
      userLocation: null,
      likeUpdateReducer: { likeUpdate: null },
      bluepinInfo: { totalBalance: 0 },
    });
    expect(queryClient.getQueryData(["pushes", "general"])).toBeUndefined();
  });

  it.each([
    ["voteItem", VOTE_ITEM_MODAL_SHOW],
    ["voteClub", VOTE_CLUB_MODAL_SHOW],
    ["applyDraw", APPLY_DRAW_MODAL_SHOW],
  ] as const)("closes the sheet %s, in which the member's pins would be spent", (slice, type) => {
    store.dispatch({ type, payload: {} });
    // Makes sure that the sheet did open, or the last check would pass without logout doing
    // anything.
    expect(store.getState()[slice].modalVisible).toBe(true);
    logout();
    expect(store.getState()[slice].modalVisible).toBe(false);
  });
});

describe("the count of unread notifications", () => {
  const countAnswer = (push_count: number) => ({
    body: { data: [{ push_count }], params: { is_block: "T" } },
  });

  it("stops at 99 and brings news of the member without a new record", async () => {
    server.on(MEMBER, memberAnswer("하늘"));
    const member = await login("T1");
    // An unread count of 150 is kept as 99.
    server.on(COUNT, countAnswer(150));
    store.dispatch(pushAsync.request());
    await vi.waitFor(() => expect(store.getState().push.count).toBe(99));
    // Compares identity, not content: is_block is written into the very object that login
    // returned, so user stays the same reference.
    expect(auth().user).toBe(member);
    expect(member.is_block).toBe("T");
  });

  it("is nothing to the member who signs in while it is on its way", async () => {
    server.on(MEMBER, memberAnswer("하늘"), memberAnswer("바다"));
    await login("T1");
    // The count is asked for as the first member and answered after the second has signed in.
    const answer = Promise.withResolvers<ReturnType<typeof countAnswer>>();
    server.on(COUNT, answer.promise);
    store.dispatch(pushAsync.request());
    await login("T2");
    // Gives the new member a count of 3, so that a late 5 would be noticed.
    store.dispatch(pushAsync.success(3));
    answer.resolve(countAnswer(5));
    await settled();
    // Compares the whole record, so an is_block from the late answer's params would fail here too.
    expect(auth().user).toEqual({ ...emptyFields, member_idx: "1", nick_name: "바다" });
    expect(store.getState().push.count).toBe(3);
  });
});
