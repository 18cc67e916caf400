import type { QueryKey } from "@tanstack/react-query";

import { messageOf } from "./api/client";
import { queryClient } from "./query";
import { flash } from "./utils/flash";

interface Callbacks<Data, Variables> {
  onSuccess?: (data: Data, variables: Variables) => unknown;
  onError?: (error: unknown, variables: Variables) => unknown;
  onSettled?: (variables: Variables) => unknown;
}

type Undo = () => void;

/** The callbacks given here run wherever the user is by then: messages and invalidation belong here. */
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
    const send = async () => options.mutationFn(variables);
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
        finish(({ onSuccess }) => onSuccess?.(data, variables));
      },
      (error: unknown) => {
        undo?.();
        const { errorMessage = messageOf } = options;
        flash(typeof errorMessage === "function" ? errorMessage(error, variables) : errorMessage);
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

/**
 * Changes every cached answer under a key and returns the way back, for `optimistic`. An answer that
 * something else has changed since is asked for anew: its old form would undo that change too.
 */
export function patchQueries<Data>(queryKey: QueryKey, change: (data: Data) => Data): Undo {
  const patches = queryClient.getQueriesData<Data>({ queryKey }).flatMap(([key, before]) => {
    if (before === undefined) return [];
    // An answer that is on its way was made before this write.
    void queryClient.cancelQueries({ queryKey: key, exact: true });
    return { key, before, after: queryClient.setQueryData<Data>(key, change(before)) };
  });
  return () => {
    for (const { key, before, after } of patches) {
      if (queryClient.getQueryData(key) === after) queryClient.setQueryData<Data>(key, before);
      else void queryClient.invalidateQueries({ queryKey: key, exact: true });
    }
  };
}
