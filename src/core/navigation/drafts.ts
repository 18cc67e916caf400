import { useRoute } from "@react-navigation/core";
import { useEffect } from "react";

const writtenIn = new Set<string>();

/** Whether somebody is writing on the screen of this route. */
export const hasDraft = (routeKey: string | undefined) => writtenIn.has(routeKey ?? "");

/**
 * For what is typed on a screen whose route is not called a form, see `plan.ts`: no link closes the screen
 * while it `isWritten`.
 */
export function useDraft(isWritten = true): void {
  const { key } = useRoute();
  useEffect(() => {
    if (!isWritten) return;
    writtenIn.add(key);
    return () => void writtenIn.delete(key);
  }, [isWritten, key]);
}
