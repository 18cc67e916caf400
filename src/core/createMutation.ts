import type { Query, QueryKey } from "@tanstack/react-query";

import { messageOf, wasAnswered, watchLogout } from "./api/client";
import { httpStatusOf } from "./api/connection";
import { now } from "./clock";
import { queryClient } from "./query";
import { flash } from "./utils/flash";

interface Callbacks<Data, Variables> {
  onSuccess?: (data: Data, variables: Variables) => unknown;
  onError?: (error: unknown, variables: Variables) => unknown;
  onSettled?: (variables: Variables) => unknown;
}

type Undo = () => void;

/** Answers the result of the write if it was carried out. Until it can tell, nothing more is sent. */
type Find<Data> = () => Promise<Data | undefined>;

/**
 * The callbacks given here run wherever the user is by then: messages and invalidation belong here.
 * After a logout `onSuccess` is skipped, so a write that ends the login logs out in `onSuccess`.
 */
export interface MutationOptions<Data, Variables> extends Callbacks<Data, Variables> {
  /** `earlier` is what a try without an answer has made, when the form was changed since. */
  mutationFn: (variables: Variables, earlier?: Data) => Data | Promise<Data>;
  /**
   * For a write that a second try would repeat. No answer is no refusal, so after silence what `look`
   * gives says whether it was carried out, now or before the next try: see `lookAfter`. The write waits for
   * `look`, which reads only where nothing but a count tells: see `lookFor`.
   */
  look?: (variables: Variables, earlier?: Data) => Promise<Find<Data>>;
  /**
   * The result when a try without an answer was carried out, as the next one is refused with "이미 …".
   * Throws the error of a refusal that means something else.
   */
  already?: (variables: Variables, error: unknown) => Data;
  /**
   * For a write that costs pins, one map that outlasts its screens: whoever leaves after silence and comes
   * back must not pay again. `keyOf` then tells members apart, too.
   */
  unfinished?: UnfinishedCalls<Data, Variables>;
  /** What shows the written data is asked anew: after a success, and after silence, which may hide one. */
  reload?: (variables: Variables) => unknown;
  /** Shows the result before the server has answered, and returns the way back; see `patchQueries`. */
  optimistic?: (variables: Variables) => Undo | undefined;
  /** The toast of a failure in place of the server's message; `false` where the screen shows it. */
  errorMessage?: false | string | ((error: unknown, variables: Variables) => string | undefined);
  /** Calls with different keys, as for different rows of a list, are no second taps of each other. */
  keyOf?: (variables: Variables) => string | number;
  /** A call waits for the one before it and is not ignored: for settings that save at every change. */
  queue?: boolean;
  /** No call after the first success: for a form that is still under the finger while it closes. */
  once?: boolean;
}

export interface Mutation<Data, Variables> {
  /** The callbacks given here run only while the component is mounted: navigation belongs here. */
  mutate: (variables: Variables, callbacks?: Callbacks<Data, Variables>) => void;
  setOptions: (options: MutationOptions<Data, Variables>) => void;
  mount: () => () => void;
}

/** Tells by the time of an entry whether it is newer than a write, though two clocks never quite agree. */
type IsSince = (time: string) => boolean;
const CLOCK_DIFFERENCE = 5 * 60_000;

/** A time without a zone is one of Korea, where the servers are, wherever the phone is. */
const parseTime = (time: string) =>
  Date.parse(/[Z+]/.test(time) ? time : `${time.replace(" ", "T")}+09:00`);

/** A `look` that reads nothing before the write, and knows what was written by what was sent. */
export const lookAfter =
  <Data, Variables>(
    find: (variables: Variables, isSince: IsSince) => Promise<Data | undefined>,
  ): ((variables: Variables) => Promise<Find<Data>>) =>
  (variables) => {
    const earliest = now().getTime() - CLOCK_DIFFERENCE;
    return Promise.resolve(() => find(variables, (time) => parseTime(time) > earliest));
  };

/** A `look` that compares two readings; `find` gives the result of the write if it lies between them. */
export const lookFor =
  <State, Data, Variables>(
    read: (variables: Variables) => Promise<State>,
    find: (before: State, now: State, variables: Variables) => Data | undefined,
  ) =>
  async (variables: Variables): Promise<Find<Data>> => {
    const before = await read(variables);
    return async () => find(before, await read(variables), variables);
  };

/** A `look` for a deletion, whose second try finds nothing to delete. */
export const lookIfGone = <Variables>(isThere: (variables: Variables) => Promise<boolean>) =>
  lookAfter(async (variables: Variables) => !(await isThere(variables)) || undefined);

/** The last call with a key that got no answer, until one succeeds: it may have been carried out. */
interface Unfinished<Data, Variables> {
  variables: Variables;
  find?: Find<Data>;
  /** What an earlier try has made. */
  made?: Data;
}

export type UnfinishedCalls<Data, Variables> = Map<unknown, Unfinished<Data, Variables>>;

/**
 * A server that fails may have carried out the write before. The status of an error that is a text is not
 * known; one without words is what `apiClient` makes of a bare 500.
 */
export const wasRefused = (error: unknown): boolean =>
  wasAnswered(error) && error !== "" && (httpStatusOf(error) ?? 0) < 500;

const LOGGED_OUT = "Logged out before the request was sent.";

/** The inside of `useMutation`, which needs no React. */
export function createMutation<Data, Variables>(
  firstOptions: MutationOptions<Data, Variables>,
  onPending: (pending: Variables[]) => void,
): Mutation<Data, Variables> {
  let latest = firstOptions;
  let isMounted = true;
  let calls: { key: unknown; variables: Variables; done: Promise<void> }[] = [];
  const succeeded = new Set<unknown>();
  const unfinished: UnfinishedCalls<Data, Variables> = firstOptions.unfinished ?? new Map();

  async function send(
    options: MutationOptions<Data, Variables>,
    key: unknown,
    variables: Variables,
  ): Promise<Data> {
    const hasLoggedOut = watchLogout();
    const earlier = unfinished.get(key);
    const isRepetition = earlier && JSON.stringify(earlier.variables) === JSON.stringify(variables);

    // The line may still be dead, the login expired or the server at fault: then nothing is sent.
    const found = earlier?.find && (await earlier.find());
    if (found !== undefined && isRepetition) return found;

    const made = found ?? earlier?.made;
    const find = options.look && (await options.look(variables, made));
    if (hasLoggedOut()) throw new Error(LOGGED_OUT);
    const request = (async () => options.mutationFn(variables, made))();
    // Already now: whoever leaves the page and comes back before there is an answer waits for it, too.
    const findLater = find && (() => request.catch(find));
    if (find || options.already) unfinished.set(key, { variables, find: findLater, made });
    try {
      return await request;
    } catch (error) {
      if (wasRefused(error)) {
        const isDone = isRepetition && messageOf(error)?.startsWith("이미");
        if (options.already && isDone) return options.already(variables, error);
        if (earlier) unfinished.set(key, { ...earlier, made });
        else unfinished.delete(key);
        throw error;
      }
      // Another member's entries would say nothing of this one's.
      const done = hasLoggedOut() ? undefined : await find?.().catch(() => undefined);
      if (done !== undefined) return done;
      throw error;
    }
  }

  function setCalls(next: typeof calls) {
    calls = next;
    onPending(calls.map(({ variables }) => variables));
  }

  function mutate(variables: Variables, own: Callbacks<Data, Variables> = {}) {
    const options = latest;
    const key = options.keyOf?.(variables);
    const before = calls.findLast((call) => call.key === key);
    if ((before && !options.queue) || succeeded.has(key)) return;

    if (options.optimistic) shownWrites++;
    const undo = options.optimistic?.(variables);
    const hasLoggedOut = watchLogout();
    const sendInTurn = async () => {
      // A queued call must not go out with the next member's token.
      if (hasLoggedOut()) throw new Error(LOGGED_OUT);
      return send(options, key, variables);
    };
    const finish = (notify: (callbacks: Callbacks<Data, Variables>) => void) => {
      setCalls(calls.filter((other) => other !== call));
      for (const callbacks of isMounted ? [options, own] : [options]) {
        notify(callbacks);
        callbacks.onSettled?.(variables);
      }
      if (options.optimistic) shownWrites--;
      repeatReloads();
    };
    const done = (before ? before.done.then(sendInTurn, sendInTurn) : sendInTurn()).then(
      (data) => {
        unfinished.delete(key);
        if (options.once) succeeded.add(key);
        if (!hasLoggedOut()) options.reload?.(variables);
        // `onSuccess` of the options could put the former member's data back into the cache.
        const skipped = hasLoggedOut() ? options : undefined;
        finish((callbacks) => {
          if (callbacks !== skipped) callbacks.onSuccess?.(data, variables);
        });
      },
      (error: unknown) => {
        undo?.();
        if (!wasAnswered(error) && !hasLoggedOut()) options.reload?.(variables);
        const { errorMessage = messageOf } = options;
        if (errorMessage !== false && !hasLoggedOut()) {
          flash(typeof errorMessage === "function" ? errorMessage(error, variables) : errorMessage);
        }
        finish(({ onError }) => onError?.(error, variables));
      },
    );
    const call = { key, variables, done };
    setCalls([...calls, call]);
  }

  return {
    mutate,
    setOptions(options) {
      latest = options;
    },
    mount() {
      isMounted = true;
      return () => {
        isMounted = false;
      };
    },
  };
}

/** The optimistic changes that were applied to a query's data, oldest first. */
interface Patches {
  original: unknown;
  changes: Set<(data: unknown) => unknown>;
  /** What the cache held after the last of them; other data there has come from elsewhere. */
  result: unknown;
}

const patchesByQuery = new WeakMap<Query, Patches>();

/** The writes under way whose result is shown already, and the reloads that they have cut off. */
let shownWrites = 0;
const cutOff = new Set<Query>();

function repeatReloads(): void {
  if (shownWrites > 0) return;
  for (const { queryKey } of cutOff) {
    void queryClient.invalidateQueries({ queryKey, exact: true });
  }
  cutOff.clear();
}

function patchQuery(query: Query, change: (data: unknown) => unknown): Undo {
  const { queryKey } = query;
  // A response that is on its way was made before this write.
  if (query.state.fetchStatus !== "idle") cutOff.add(query);
  void queryClient.cancelQueries({ queryKey, exact: true });

  const { data } = query.state;
  const earlier = patchesByQuery.get(query);
  const patches: Patches =
    earlier && earlier.result === data
      ? earlier
      : { original: data, changes: new Set(), result: data };
  patchesByQuery.set(query, patches);
  patches.changes.add(change);
  patches.result = queryClient.setQueryData(queryKey, change(data));

  return () => {
    patches.changes.delete(change);
    if (queryClient.getQueryData(queryKey) !== patches.result) {
      void queryClient.invalidateQueries({ queryKey, exact: true });
      return;
    }
    const restored = [...patches.changes].reduce((data, apply) => apply(data), patches.original);
    patches.result = queryClient.setQueryData(queryKey, restored);
  };
}

/**
 * Changes the data of every query under a key and returns the undo, for `optimistic`. The undo keeps
 * the patches of other writes by applying them again, so `change` must be pure. Data that something
 * else has replaced since is refetched.
 */
export function patchQueries<Data>(queryKey: QueryKey, change: (data: Data) => Data): Undo {
  const undos = queryClient
    .getQueryCache()
    .findAll({ queryKey })
    .filter((query) => query.state.data !== undefined)
    .map((query) => patchQuery(query, (data) => change(data as Data)));
  repeatReloads();
  return () => undos.forEach((undo) => undo());
}
