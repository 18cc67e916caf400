import { now } from "./clock";
import { lookFor } from "./createMutation";
import { getBluepinBalances } from "./store/queries";
import { store } from "./store/store";
import type { Id } from "./wire";

/**
 * The `look` of a write that costs pins: as many are gone if it was carried out, and `result` is what it
 * then gives. Where the member's own entries can be read, they tell it more surely.
 */
export const spentPins = <Data, Variables>(
  costOf: (variables: Variables) => number,
  result: Data,
) =>
  lookFor(
    async (_: Variables) => (await getBluepinBalances()).totalBalance,
    (before, now, variables) => {
      const cost = costOf(variables);
      return cost > 0 && before - now === cost ? result : undefined;
    },
  );

/** Tells purchases apart: tomorrow, or to another member, the same one is new. */
export const purchaseKey = (...ids: Id[]): string =>
  [store.getState().auth.user?.member_idx, now().toDateString(), ...ids].join();
