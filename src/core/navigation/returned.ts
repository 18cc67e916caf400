import { useEffect, useEffectEvent } from "react";

/** What was handed back to a screen, and whether the screen has applied it. */
const returned = new WeakMap<object, boolean>();

/** Marks a result that goes back as a route parameter, so that `useReturned` applies it only once. */
export function asReturned<Result extends object>(result: Result): Result {
  returned.set(result, false);
  return result;
}

/**
 * Calls `apply` for each result that another screen hands back as a route parameter. The route keeps the
 * parameter, but a form that is drawn anew must not apply it again: much may have changed since. What the
 * screen was opened with belongs to the form's first values, so it counts each time.
 */
export function useReturned<Result extends object>(
  result: Result | undefined,
  apply: (result: Result) => void,
): void {
  const onReturned = useEffectEvent(apply);
  useEffect(() => {
    if (!result || returned.get(result)) return;
    if (returned.has(result)) returned.set(result, true);
    onReturned(result);
  }, [result]);
}
