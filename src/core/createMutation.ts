import type { Query, QueryKey } from "@tanstack/react-query";

import { messageOf, watchLogout } from "./api/client";
import { queryClient } from "./query";
import { flash } from "./utils/flash";

interface Callbacks<Data, Variables> {
  onSuccess?: (data: Data, variables: Variables) => unknown;
  onError?: (error: unknown, variables: Variables) => unknown;
  onSettled?: (variables: Variables) => unknown;
}

type Undo = () => void;

/**
 * The callbacks given here run wherever the user is by then: messages and invalidation belong here.
 * After a logout `onSuccess` is skipped, so a write that ends the login logs out in `onSuccess`.
 */
export interface MutationOptions<Data, Variables> extends Callbacks<Data, Variables> {
  mutationFn: (variables: Variables) => Data | Promise<Data>;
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

/** The inside of `useMutation`, which needs no React. */
export function createMutation<Data, Variables>(
  firstOptions: MutationOptions<Data, Variables>,
  onPending: (pending: Variables[]) => void,
): Mutation<Data, Variables> {
  let latest = firstOptions;
  let isMounted = true;
  let calls: { key: unknown; variables: Variables; done: Promise<void> }[] = [];
  const succeeded = new Set<unknown>();

  function setCalls(next: typeof calls) {
    calls = next;
    onPending(calls.map(({ variables }) => variables));
  }

  function mutate(variables: Variables, own: Callbacks<Data, Variables> = {}) {
    const options = latest;
    const key = options.keyOf?.(variables);
    const before = calls.findLast((call) => call.key === key);
    if ((before && !options.queue) || succeeded.has(key)) return;

    const undo = options.optimistic?.(variables);
    const hasLoggedOut = watchLogout();
    const send = async () => {
      // A queued call must not go out with the next member's token.
      if (hasLoggedOut()) throw new Error("Logged out before the request was sent.");
      return options.mutationFn(variables);
    };
    const finish = (notify: (callbacks: Callbacks<Data, Variables>) => void) => {
      setCalls(calls.filter((other) => other !== call));
      for (const callbacks of isMounted ? [options, own] : [options]) {
        notify(callbacks);
        callbacks.onSettled?.(variables);
      }
    };
    const done = (before ? before.done.then(send, send) : send()).then(
      (data) => {
        if (options.once) succeeded.add(key);
        // `onSuccess` of the options could put the former member's data back into the cache.
        const skipped = hasLoggedOut() ? options : undefined;
        finish((callbacks) => {
          if (callbacks !== skipped) callbacks.onSuccess?.(data, variables);
        });
      },
      (error: unknown) => {
        undo?.();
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

function patchQuery(query: Query, change: (data: unknown) => unknown): Undo {
  const { queryKey } = query;
  // A response that is on its way was made before this write.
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
  return () => undos.forEach((undo) => undo());
}
