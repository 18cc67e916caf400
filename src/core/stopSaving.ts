import { alert } from "@/platform/alert";

/**
 * For a `mutationFn` that finds, before it sends anything, that others have changed what the save is
 * about. The member reads what has changed, what was entered stays, and the next press saves.
 */
export function stopSaving(message: string): Promise<never> {
  alert({ title: "", message });
  // A refusal without a text: the alert has said it all.
  // eslint-disable-next-line @typescript-eslint/prefer-promise-reject-errors
  return Promise.reject({});
}
