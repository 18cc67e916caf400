/*
 * Exercises `createMutation` without React: repeated taps, toasts, undo, logouts, writes whose
 * answer is lost, and the patches of `patchQueries`. `setUp` gives a mutation whose requests the
 * test ends by hand and records what was sent; `setUpLine` puts a small server behind a line that
 * can fail and records what was stored. The query cache and the count of shown writes belong to
 * modules and outlast a test, so the cache is filled anew before each one, and a test that starts
 * an optimistic write also ends it.
 */
import { QueryObserver } from "@tanstack/react-query";
import { beforeEach, describe, expect, it, onTestFinished, vi } from "vitest";

import { apiClient, apiClientV2, authorize } from "./api/client";
import { fakeServer } from "./api/fakeServer";
import { now } from "./clock";
import {
  createMutation,
  lookAfter,
  lookFor,
  type MutationOptions,
  patchQueries,
} from "./createMutation";
import { queryClient } from "./query";
import { flash } from "./utils/flash";
import { wait } from "./utils/wait";

// config.ts reads `expoConfig` with `?.`, so an empty object is enough for it to load.
vi.mock("expo-constants", () => ({ default: {} }));
vi.mock("@/platform/secrets", () => ({ secrets: { get: () => Promise.resolve(null) } }));
vi.mock("./utils/flash");

type Options = Partial<MutationOptions<string, string>>;

const KEY = ["likes", 1];
const tick = () => wait(0);
/**
 * The arguments of the calls in one list. A failure without a text calls `flash` with `undefined`,
 * which is no toast and is dropped.
 */
const toasts = () => vi.mocked(flash).mock.calls.flat().filter(Boolean);
const cached = () => queryClient.getQueryData(KEY);
/**
 * `["likes"]` is a prefix of `KEY`, so the patch reaches the query there.
 */
const addLike = (name: string) => patchQueries<string[]>(["likes"], (names) => [...names, name]);

/** A mutation whose requests stay open until the test ends them. */
function setUp(options: Options = {}) {
  const requests = new Map<string, PromiseWithResolvers<string>>();
  const state = { sent: [] as string[], pending: [] as string[] };
  const mutationFn = (name: string) => {
    const request = Promise.withResolvers<string>();
    requests.set(name, request);
    state.sent.push(name);
    return request.promise;
  };
  return {
    ...createMutation({ mutationFn, ...options }, (pending) => (state.pending = pending)),
    state,
    // A name that was never sent has no request, and nothing happens: the table below also ends
    // "b" where the tap was ignored.
    async succeed(name: string) {
      requests.get(name)?.resolve("saved");
      await tick();
    },
    // Without `error` it rejects with `undefined`, which stands for a request that got no answer.
    async fail(name: string, error?: unknown) {
      requests.get(name)?.reject(error);
      await tick();
    },
  };
}

// `patchQueries` passes over queries without data, so the list must be there, though empty.
beforeEach(() => {
  vi.clearAllMocks();
  queryClient.clear();
  queryClient.setQueryData(KEY, []);
});

describe("createMutation", () => {
  // Columns: the options, what is sent right after the taps on "a" and "b", and what is sent after
  // both have ended and "c" was tapped. Without `keyOf` the calls share the key `undefined`, so
  // "b" counts as a second tap of "a".
  it.each<[string, Options, string[], string[]]>([
    ["ignores a second tap", {}, ["a"], ["a", "c"]],
    ["tells rows apart", { keyOf: (name) => name }, ["a", "b"], ["a", "b", "c"]],
    ["queues", { queue: true }, ["a"], ["a", "b", "c"]],
    ["stops after a success", { once: true }, ["a"], ["a"]],
  ])("%s", async (_, options, atOnce, inTheEnd) => {
    const { mutate, state, succeed } = setUp(options);
    mutate("a");
    mutate("b");
    // No wait is needed: without `look`, the first call reaches `mutationFn` before `mutate`
    // returns.
    expect(state.sent).toEqual(atOnce);
    await succeed("a");
    await succeed("b");
    expect(state.pending).toEqual([]);
    mutate("c");
    expect(state.sent).toEqual(inTheEnd);
  });

  it.each<[string, Options, unknown, string[]]>([
    ["the server's message", {}, "안 됩니다.", ["안 됩니다."]],
    ["a text when no answer came", {}, undefined, ["알 수 없는 오류가 발생했습니다."]],
    ["a text for a refusal without one", {}, { data: [] }, ["알 수 없는 오류가 발생했습니다."]],
    ["its own text", { errorMessage: "실패" }, "안 됩니다.", ["실패"]],
    ["a computed text", { errorMessage: (_, name) => `${name} 실패` }, "", ["a 실패"]],
    ["nothing when told so", { errorMessage: false }, "안 됩니다.", []],
  ])("shows %s, undoes the change and can be tried again", async (_, options, error, shown) => {
    // `once` is set to show that a failure doesn't use up the one call: "b" is still sent.
    const { mutate, state, fail } = setUp({ ...options, once: true, optimistic: addLike });
    mutate("a");
    expect(cached()).toEqual(["a"]);
    await fail("a", error);
    expect([toasts(), cached()]).toEqual([shown, []]);
    mutate("b");
    expect(state.sent).toEqual(["a", "b"]);
    // Ends the second write, too. Left open, it would keep `shownWrites` above zero and hold back
    // the reloads of later tests.
    await fail("b");
  });

  it("runs the callbacks of a call only while the component is mounted", async () => {
    const log: string[] = [];
    const { mutate, mount, succeed } = setUp({ onSuccess: (_, name) => log.push(`hook ${name}`) });
    const unmount = mount();
    mutate("a", { onSuccess: () => log.push("call a") });
    await succeed("a");
    mutate("b", { onSuccess: () => log.push("call b") });
    // "b" is under way by now. `finish` looks at the mounting when the answer comes, not when the
    // call was made.
    unmount();
    await succeed("b");
    expect(log).toEqual(["hook a", "call a", "hook b"]);
  });

  it.each(["succeed", "fail"] as const)(
    "leaves nothing to the next member when writes %s after a logout",
    async (end) => {
      const mutation = setUp({
        queue: true,
        optimistic: addLike,
        errorMessage: "실패",
        onSuccess: () => queryClient.setQueryData(KEY, ["private"]),
      });
      // At the logout "a" is on its way and "b" waits in the queue. When "a" ends, either way, the
      // turn of "b" ends in an error before its request, and without a toast.
      mutation.mutate("a");
      mutation.mutate("b");
      authorize("");
      await queryClient.resetQueries();
      authorize("next member");
      await mutation[end]("a");
      expect(mutation.state).toEqual({ sent: ["a"], pending: [] });
      // `undefined` is what the reset left. `onSuccess` would have put "private" there, and an
      // undo that finds other data than its own writes nothing.
      expect([toasts(), cached()]).toEqual([[], undefined]);
    },
  );
});

describe("a write without an answer", () => {
  /** A server that stores texts, and phones on a line that breaks as told. */
  function setUpLine() {
    const stored: string[] = [];
    // `isDead`: nothing arrives and nothing is carried out. `losesAnswer`: the write is carried
    // out, but its sender hears nothing; readings still get through. `refusal`: the server carries
    // out nothing and answers with this text.
    const line = { isDead: false, losesAnswer: false, refusal: "" };
    const log: string[] = [];
    /** Rejects like the clients: with nothing, or with the server's text. */
    function ask(request: () => number, losesAnswer = false): Promise<number> {
      const { promise, resolve, reject } = Promise.withResolvers<number>();
      const result = line.isDead || line.refusal ? undefined : request();
      if (result === undefined || losesAnswer) reject(line.refusal || undefined);
      else resolve(result);
      return promise;
    }
    // The result is the place of the text. If the count was 0 before the write and is 1 after it,
    // the write made place 0.
    const options: MutationOptions<number, string> = {
      look: lookFor(
        () => ask(() => stored.length),
        (before, now) => (now > before ? now - 1 : undefined),
      ),
      mutationFn: (text, earlier) =>
        ask(() => {
          // A place from an earlier try is written over and not added to; it may be 0, hence `??`.
          const place = earlier ?? stored.length;
          stored[place] = text;
          return place;
        }, line.losesAnswer),
      reload: () => log.push("reload"),
      onSuccess: (place) => log.push(`stored ${place}`),
      onError: () => log.push("failed"),
    };
    const mutation = createMutation(options, () => {});
    const save = async (text: string) => {
      mutation.mutate(text);
      await tick();
    };
    return { line, stored, log, save, mutation, options };
  }

  it("is a success when it was carried out", async () => {
    const { line, stored, log, save } = setUpLine();
    line.losesAnswer = true;
    await save("a");
    // `look` read 0, the answer was lost, the second reading gives 1: the write counts as a
    // success with place 0, and nobody sees an error.
    expect([stored, log, toasts()]).toEqual([["a"], ["reload", "stored 0"], []]);
  });

  it("is looked for before the next try, which changes what the first has made", async () => {
    const { line, stored, log, save, options, mutation } = setUpLine();
    const { mutationFn } = options;
    // The line is dead from the moment that the server has it until the third try.
    mutation.setOptions({
      ...options,
      mutationFn(text, earlier) {
        line.losesAnswer = true;
        const answer = mutationFn(text, earlier);
        line.isDead = true;
        return answer;
      },
    });
    await save("a");
    // Sends nothing: the search for the first try fails on the dead line, and its error ends the
    // call before `mutationFn`.
    await save("a");
    expect([stored, log]).toEqual([["a"], ["reload", "failed", "reload", "failed"]]);

    mutation.setOptions(options);
    line.isDead = line.losesAnswer = false;
    // The search now finds place 0. As "b" is not what was sent before, the place goes to
    // `mutationFn` as `earlier`, and "a" is replaced. That success clears the memory, so "c" gets
    // place 1.
    await save("b");
    await save("c");
    expect(stored).toEqual(["b", "c"]);
  });

  it("is not repeated while the server refuses to say what has become of it", async () => {
    const { line, stored, save, mutation, options } = setUpLine();
    mutation.setOptions({
      ...options,
      mutationFn(text, earlier) {
        const answer = options.mutationFn(text, earlier);
        // Set after the write was stored and its answer lost, so the refusal meets the readings
        // that follow.
        line.refusal = "점검 중입니다.";
        return answer;
      },
    });
    line.losesAnswer = true;
    await save("a");
    await save("a");
    line.refusal = "";
    line.losesAnswer = false;
    // The reading gets through and finds place 0 for the same text: that is the result, without
    // another request.
    await save("a");
    expect(stored).toEqual(["a"]);
  });

  it.each([
    ["its answer", (stored: string[]) => Promise.resolve(stored.length)],
    ["silence", () => Promise.reject<number>(new Error("No answer."))],
  ])("holds back whoever left the page and is back before %s", async (_, answer) => {
    const stored: string[] = [];
    const arrival = Promise.withResolvers<void>();
    const results: number[] = [];
    const options: MutationOptions<number, string> = {
      look: lookFor(
        () => Promise.resolve(stored.length),
        (before, now) => (now > before ? now : undefined),
      ),
      // Stays open until `arrival`, so the second page calls while the first request is on its
      // way.
      async mutationFn(text) {
        await arrival.promise;
        stored.push(text);
        return answer(stored);
      },
      unfinished: new Map(),
      onSuccess: (result) => results.push(result),
    };
    // Two mutations with one `unfinished` map, like a page that was left and opened again. The
    // second finds the entry of the first and waits for its request; if that fails, it compares
    // the counts, 0 and 1.
    for (const page of [1, 2].map(() => createMutation(options, () => {}))) {
      page.mutate("a");
      await tick();
    }
    arrival.resolve();
    await tick();
    expect([stored, results]).toEqual([["a"], [1, 1]]);
  });

  it("was carried out when its repetition is refused as done already", async () => {
    const { line, log, save, mutation, options } = setUpLine();
    mutation.setOptions({ ...options, look: undefined, already: () => 7 });
    line.losesAnswer = true;
    await save("a");
    line.losesAnswer = false;
    // The first text is a refusal that says nothing of the earlier try, which stays remembered.
    // The second begins with "이미" and follows the same variables, so `already` gives 7.
    for (const refusal of ["점검 중입니다.", "이미 가입한 클럽입니다."]) {
      line.refusal = refusal;
      await save("a");
    }
    // Refused with the same text, but no try is open any more: for "b" it is a plain failure, with
    // no reload as the server has answered.
    await save("b");
    expect(log).toEqual(["reload", "failed", "failed", "reload", "stored 7", "failed"]);
  });

  // Neither form of a 500 counts as a refusal, so `look` is asked and its 7 becomes the result.
  it.each([
    ["with a status", apiClientV2, { message: "Internal server error" }],
    ["without a word", apiClient, undefined],
  ])("may have been carried out before the server failed %s", async (_, client, body) => {
    fakeServer().on("POST /votes", { status: 500, body });
    const results: unknown[] = [];
    const { mutate } = createMutation<unknown, void>(
      {
        look: lookAfter(() => Promise.resolve(7)),
        mutationFn: () => client.post("votes"),
        onSuccess: (result) => results.push(result),
      },
      () => {},
    );
    mutate();
    await vi.waitFor(() => expect(results).toEqual([7]));
    expect(toasts()).toEqual([]);
  });
});

it.each(["Asia/Seoul", "Pacific/Guam", "Europe/Berlin"])(
  "entries are told from older ones on a phone in %s",
  async (zone) => {
    vi.stubEnv("TZ", zone);
    onTestFinished(() => void vi.unstubAllEnvs());
    // Korea's wall clock, whatever the zone of the phone: nine hours are added to the time before
    // it is printed as UTC.
    const inKorea = (minutes: number) =>
      new Date(now().getTime() + (minutes + 9 * 60) * 60_000).toISOString().slice(0, 19);
    const times = [-10, 1].flatMap((minutes) => [
      inKorea(minutes).replace("T", " "),
      `${inKorea(minutes)}+09:00`,
    ]);
    // The limit lies five minutes back: ten minutes ago is older, in one minute is newer. Read as
    // local time, the entry without a zone would go wrong: in Guam, an hour ahead of Korea, the
    // new one would seem 59 minutes old.
    const find = await lookAfter((_: void, isSince) => Promise.resolve(times.map(isSince)))();
    expect(await find()).toEqual([false, false, true, true]);
  },
);

describe("patchQueries", () => {
  // Undoing "a" applies "b" again to the original empty list, so the order of the undos doesn't
  // matter.
  it.each([
    [["a"], ["b"]],
    [["b"], ["a"]],
    [["a", "b"], []],
    [["b", "a"], []],
  ])("of two writes, undoing %j leaves %j", (failed, left) => {
    const undos = new Map(["a", "b"].map((name) => [name, addLike(name)]));
    for (const name of failed) undos.get(name)?.();
    expect(cached()).toEqual(left);
  });

  it("keeps data that came later, and marks it for a refetch", () => {
    const undo = addLike("a");
    queryClient.setQueryData(KEY, ["newer"]);
    undo();
    expect(queryClient.getQueryState(KEY)).toMatchObject({ data: ["newer"], isInvalidated: true });
  });

  it("cuts off a response that was on its way, and asks again once the write has ended", async () => {
    // The first response belongs to the fetch that `subscribe` starts, the second to the one after
    // the write.
    const responses = [Promise.withResolvers<string[]>(), Promise.withResolvers<string[]>()];
    let asked = 0;
    const queryFn = () => responses[asked++]?.promise ?? [];
    const observer = new QueryObserver(queryClient, { queryKey: KEY, queryFn });
    onTestFinished(observer.subscribe(() => {}));
    const { mutate, succeed } = setUp({ optimistic: addLike });
    mutate("a");
    responses[0]?.resolve([]);
    await tick();
    // The late `[]` was cancelled and can't wipe out "a". The reload waits, as a write is still
    // shown.
    expect([asked, cached()]).toEqual([1, ["a"]]);

    await succeed("a");
    responses[1]?.resolve(["a", "b"]);
    await tick();
    expect([asked, cached()]).toEqual([2, ["a", "b"]]);
  });
});
