import { useEffect, useState } from "react";

import { createMutation, type Mutation, type MutationOptions } from "./createMutation";
import { useInFront } from "./navigation/useInFront";

export interface MutationResult<Data, Variables> extends Pick<Mutation<Data, Variables>, "mutate"> {
  isPending: boolean;
  /** What the calls under way were given, the oldest first. */
  pending: readonly Variables[];
}

/**
 * Every write, and every other request that a tap starts, goes through this hook. It ignores a second
 * tap while the first is under way, undoes an optimistic change when the write fails, and shows the
 * failure as a toast unless told otherwise.
 *
 * What `mutate` is given beside the variables navigates and opens dialogs, so it waits until the screen
 * that asked is in front. What must happen wherever the user is by then belongs in the options.
 */
export function useMutation<Data, Variables = void>(
  options: MutationOptions<Data, Variables>,
): MutationResult<Data, Variables> {
  const [pending, setPending] = useState<readonly Variables[]>([]);
  const [mutation] = useState(() => createMutation(options, setPending));
  const inFront = useInFront();
  useEffect(() => mutation.setOptions(options));
  useEffect(() => mutation.mount(), [mutation]);

  const mutate: typeof mutation.mutate = (variables, own = {}) =>
    mutation.mutate(variables, {
      onSuccess: (...answer) => inFront(() => own.onSuccess?.(...answer)),
      onError: (...failure) => inFront(() => own.onError?.(...failure)),
      onSettled: (...call) => inFront(() => own.onSettled?.(...call)),
    });
  return { mutate, isPending: pending.length > 0, pending };
}
