/*
 * Runs the real clients against a fake server and checks both directions: what goes out (login
 * headers, query, uploads) and what a failed call rejects with. `signIn` puts one token in the
 * places where the clients and their stores look for it, and `rejectionOf` turns a rejection into
 * a value to compare. Many failure cases run on both `apiClient` and `apiClientV2`, because the
 * same answer gives differently shaped rejections.
 */
import { beforeEach, describe, expect, it, onTestFinished, vi } from "vitest";

import { ServiceOff } from "@/platform/ServiceOff";

import {
  apiClient,
  apiClientV2,
  authorize,
  injectStore,
  injectStoreV2,
  messageOf,
  wasAnswered,
} from "./client";
import { fakeServer } from "./fakeServer";
import { onUploadImage } from "./uploadImage";

/**
 * Hoisted because `vi.mock` factories are moved above the imports and could not reach an ordinary
 * constant.
 */
const phone = vi.hoisted(() => ({ token: null as string | null }));

// One host ends in a slash and the other does not; with paths written both ways, the tests also
// cover how the two are joined.
vi.mock("@/core/config", () => ({
  config: {
    api: { host: "http://api.test/api/" },
    apiv2: { host: "http://api.test/v2" },
    lessonApi: { host: "http://api.test/lesson" },
    apikey: "key",
  },
}));
vi.mock("@/platform/secrets", () => ({ secrets: { get: async () => phone.token } }));

const UNKNOWN = "알 수 없는 오류가 발생했습니다.";
/**
 * Must equal the text that the connection compares with, full stop included. Cases that cut its
 * last character are therefore ordinary refusals.
 */
const EXPIRED = "The access token provided has expired.";

let server: ReturnType<typeof fakeServer>;
const dispatch = vi.fn();

/**
 * `apiClient` takes its token from `authorize`, `apiClientV2` from the mocked secrets. The store
 * holds the token too, as an expired login is ended only if the store still has the one that the
 * request carried.
 */
function signIn(token: string) {
  phone.token = token || null;
  authorize(token);
  const store = { dispatch, getState: () => ({ auth: { token } }) };
  injectStore(store);
  injectStoreV2(store);
}

beforeEach(() => {
  server = fakeServer();
  dispatch.mockClear();
  signIn("T1");
});

async function rejectionOf(call: Promise<unknown>): Promise<unknown> {
  try {
    await call;
  } catch (error) {
    return error;
  }
  // Stands outside the `try`; inside, it would be caught and returned as if the call had rejected.
  throw new Error("The call succeeded.");
}

describe("requests", () => {
  it("carry the login in each client's own form", async () => {
    server.on("POST http://api.test/api/my/info", { body: { data: 1 } });
    server.on("GET http://api.test/v2/settings", { body: { inspection: 0 }, status: 203 });

    expect(await apiClient.post("my/info")).toEqual({ data: 1 });
    expect(await apiClientV2.get("/settings")).toMatchObject({
      status: 203,
      data: { inspection: 0 },
    });
    // For a guest, `apiClient` sends no authorization header, while `apiClientV2` sends an empty
    // one.
    signIn("");
    await apiClient.post("/my/info");
    await apiClientV2.get("settings");

    expect(server.sent.map(({ headers }) => headers)).toEqual([
      { authorization: "T1" },
      { authorization: "Bearer T1", apikey: "key" },
      {},
      { authorization: "", apikey: "key" },
    ]);
  });

  it("send named values as a query and leave out those without a value", async () => {
    // The path already has a "?", so the parameters follow with "&"; `sort` and `order` have no
    // value and do not appear.
    const route = "GET http://api.test/v2/clubs?type=all&page=2&keyword=%EA%B0%95%EB%82%A8";
    server.on(route, { body: [] });
    const params = { page: 2, keyword: "강남", sort: undefined, order: null };
    expect((await apiClientV2.get("clubs?type=all", { params })).data).toEqual([]);
  });

  it("reach other hosts, with a header of their own where one is given", async () => {
    server.on("GET https://places.test/search", { body: {} });
    // A full address bypasses the host, and the given header replaces the login whatever the case
    // of its name, so the token T1 does not reach the other host.
    await apiClient.get("https://places.test/search", { headers: { authorization: "Places" } });
    expect(server.sent[0]?.headers).toEqual({ authorization: "Places" });
  });

  it("upload pictures in their order, then the directory", async () => {
    const picture = (filename: string) => ({
      path: `data:image/png;base64,${btoa(filename)}`,
      mime: "image/png",
      filename,
    });
    const get = (filename: string) => `GET ${picture(filename).path}`;
    server.on(get("a.png"), { body: "a" });
    server.on(get("b.png"), { body: "b" });
    server.on("POST http://api.test/v2/uploads/images", { body: ["x/a", "x/b"] });

    const images = [picture("a.png"), picture("b.png")];
    expect(await onUploadImage({ images, path: "chat" })).toEqual(["x/a", "x/b"]);
    const form = server.sent.at(-1)?.body as FormData;
    // Files are reduced to their names, so that order and field names can be compared as plain
    // values.
    const parts = [...form].map(([name, part]) => [name, part instanceof File ? part.name : part]);
    expect(parts).toEqual([
      ["images", "a.png"],
      ["images", "b.png"],
      ["path", "chat"],
    ]);
  });
});

describe("a failed call", () => {
  const fields = { errorCode: null, data: null, params: null };

  // A row holds the body, then the rejection of `apiClient`, then that of `apiClientV2`. The HTTP
  // status 400 does not enter the rejection: a body without `statusCode` keeps the default 500. An
  // empty array counts as data, so both clients give the short record and drop `code`.
  it.each([
    ["no answer", undefined, undefined, { statusCode: 500, message: UNKNOWN, ...fields }],
    [
      "a message",
      { status: 400, statusCode: 400, message: "안 됩니다." },
      "안 됩니다.",
      { ...fields, status: 400, statusCode: 400, message: "안 됩니다." },
    ],
    [
      "a code beside the message",
      { message: "마감", errorCode: "CLOSED", code: "OVER_LIMIT" },
      "마감",
      { ...fields, statusCode: 500, message: "마감", errorCode: "CLOSED", code: "OVER_LIMIT" },
    ],
    [
      "data, be it empty",
      { message: "확인", data: [], params: { id: 1 }, code: 409 },
      { message: "확인", data: [], params: { id: 1 } },
      { message: "확인", data: [], params: { id: 1 } },
    ],
    [
      "a page in place of a record",
      "<h1>Bad Request</h1>",
      "",
      { statusCode: 500, message: UNKNOWN, ...fields },
    ],
    [
      "another refusal of the login",
      { status: 401, statusCode: 401, message: EXPIRED.slice(0, -1) },
      EXPIRED.slice(0, -1),
      { ...fields, status: 401, statusCode: 401, message: EXPIRED.slice(0, -1) },
    ],
  ])("rejects after %s", async (_, body, rejection, rejectionV2) => {
    // Without a body no route is registered, which stands for a call that gets no answer.
    if (body) {
      server.on("POST http://api.test/api/x", { body, status: 400 });
      server.on("POST http://api.test/v2/x", { body, status: 400 });
    }
    expect(await rejectionOf(apiClient.post("x"))).toEqual(rejection);
    expect(await rejectionOf(apiClientV2.post("x"))).toEqual(rejectionV2);
    expect(dispatch).not.toHaveBeenCalled();
  });

  // A 502 with a page comes from a proxy and counts as no answer, but a 503 with a JSON record
  // counts as a refusal. A message that is null or no text is dropped, so the default text is
  // shown.
  it.each([
    ["no answer", undefined, false],
    ["a proxy's error page", { status: 502, body: "<h1>Bad Gateway</h1>" }, false],
    ["an empty refusal", { status: 404, body: "" }, true],
    ["a refusal without a message", { status: 409, body: { errorCode: "TAKEN" } }, true],
    ["a refusal with data alone", { status: 400, body: { data: [] } }, true],
    ["a message that is no text", { status: 400, body: { message: ["too long"] } }, true],
    ["a null message", { status: 503, body: { message: null } }, true],
  ])("knows whether the server answered, and has a text, after %s", async (_, reply, answered) => {
    if (reply) for (const host of ["api", "v2"]) server.on(`POST http://api.test/${host}/x`, reply);
    for (const client of [apiClient, apiClientV2]) {
      const error = await rejectionOf(client.post("x"));
      // For `apiClientV2` an empty refusal and no answer have equal fields; `wasAnswered` tells
      // them apart by the identity of `V2_NO_ANSWER`.
      expect([wasAnswered(error), messageOf(error)]).toEqual([answered, UNKNOWN]);
    }
  });

  it.each([
    ["a request", {}, 20],
    ["an upload", new FormData(), 120],
  ])("gives up on %s that is never answered", async (_, content, seconds) => {
    // Must come before the call, or its timeout would run on the real clock.
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    server.on("POST http://api.test/v2/x", new Promise(() => {}));
    const failed = vi.fn();
    apiClientV2
      .post<unknown, object>("x", content)
      .catch((error: unknown) => failed(wasAnswered(error)));
    // One millisecond short of the limit the call is still open; the next one aborts it. A form
    // gets 120 s instead of 20.
    await vi.advanceTimersByTimeAsync(seconds * 1000 - 1);
    expect(failed).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1);
    expect(failed).toHaveBeenCalledWith(false);
  });

  it("ends when its caller aborts it", async () => {
    server.on("GET http://api.test/api/x", new Promise(() => {}));
    const caller = new AbortController();
    const call = apiClient.get("x", { signal: caller.signal });
    // The client awaits its token before it fetches, so this wait makes the abort hit a request
    // under way.
    await vi.waitFor(() => expect(server.sent).toHaveLength(1));
    caller.abort();
    expect(await rejectionOf(call)).toBeUndefined();
  });

  it("ends the login when it has expired, and tells nothing that could be shown", async () => {
    server.on("POST http://api.test/api/x", {
      body: { status: 401, message: EXPIRED },
      status: 401,
    });
    // The body decides, not the HTTP status: 401 may stand in `status` or `statusCode`. The data
    // sent along must not reach the caller, whose rejection carries neither message nor data.
    server.on("GET http://api.test/v2/x", {
      body: { statusCode: 401, message: EXPIRED, data: { id: 1 } },
      status: 400,
    });
    for (const call of [() => apiClient.post("x"), () => apiClientV2.get("x")]) {
      dispatch.mockClear();
      expect(messageOf(await rejectionOf(call()))).toBeUndefined();
      expect(dispatch).toHaveBeenCalledExactlyOnceWith({ type: "auth/LOGOUT_REQUEST" });
    }
  });

  // With `untilDecided`, a refusal that settles nothing is rejected as no answer. The third row
  // has the HTTP status 400, yet its body reports an expired login, so it stays undecided.
  it.each([
    [400, { statusCode: 400, message: "안 됩니다." }, true],
    [401, { statusCode: 401, message: "Unauthorized" }, false],
    [400, { statusCode: 401, message: EXPIRED }, false],
    [500, { statusCode: 500, message: "점검 중입니다." }, false],
  ])("has decided, with the status %i and %j: %s", async (status, body, isDecided) => {
    server.on("POST http://api.test/v2/x", { status, body });
    const call = apiClientV2.post<unknown, object>("x", {}, { untilDecided: true });
    expect(wasAnswered(await rejectionOf(call))).toBe(isDecided);
  });

  it("leaves a newer login alone", async () => {
    const expired = Promise.withResolvers<{ body: unknown; status: number }>();
    server.on("POST http://api.test/api/x", expired.promise);
    const call = apiClient.post("x");
    // The call has already taken T1, as `apiClient` reads its token when the call starts. The late
    // refusal then finds T2 in the store and ends nothing, though the caller still gets the silent
    // rejection.
    signIn("T2");
    expired.resolve({ body: { status: 401, message: EXPIRED }, status: 401 });
    expect(messageOf(await rejectionOf(call))).toBeUndefined();
    expect(dispatch).not.toHaveBeenCalled();
  });

  // Only texts meant for the user pass through: a `ServiceOff` keeps its message, while a
  // programming error such as the `TypeError` gives the default text.
  it.each([
    ["안 됩니다.", "안 됩니다."],
    [{ message: "확인", data: [] }, "확인"],
    [undefined, UNKNOWN],
    [new ServiceOff("공유"), "공유 서비스를 사용할 수 없습니다."],
    [new TypeError("x is not a function"), UNKNOWN],
  ])("has a text to show: %s", (error, text) => expect(messageOf(error)).toBe(text));
});
