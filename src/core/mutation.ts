import { useEffect, useState } from "react";

import { createMutation, type Mutation, type MutationOptions } from "./createMutation";

export interface MutationResult<Data, Variables> extends Pick<Mutation<Data, Variables>, "mutate"> {
  isPending: boolean;
  /** What the calls under way were given, the oldest first. */
  pending: readonly Variables[];
}

/**
 * Every write, and every other request that a tap starts, goes through this hook. It ignores a second
 * tap while the first is under way, undoes an optimistic change when the write fails, and shows the
 * failure as a toast unless told otherwise.
 */
export function useMutation<Data, Variables = void>(
  options: MutationOptions<Data, Variables>,
): MutationResult<Data, Variables> {
  const [pending, setPending] = useState<readonly Variables[]>([]);
  const [mutation] = useState(() => createMutation(options, setPending));
  useEffect(() => mutation.setOptions(options));
  useEffect(() => mutation.mount(), [mutation]);
  return { mutate: mutation.mutate, isPending: pending.length > 0, pending };
}
