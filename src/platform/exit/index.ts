import { record } from "../journey";

/** A page can't close the tab that the user opened. */
export function exit(): void {
  record("exit", "exit");
}
