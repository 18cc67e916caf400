/*
 * Plays open dialogs against two waiting links, with short waits because the link that waits is
 * followed from a timer.
 */
import { expect, test, vi } from "vitest";

import { wait } from "../utils/wait";
import { afterDialogs, dialogOpened } from "./openDialogs";

test("a link closes what can be closed, and waits for the answer to a question", async () => {
  const closed: string[] = [];
  const stopSheet = dialogOpened(() => {
    closed.push("sheet");
    stopSheet();
  });
  let answer = dialogOpened(() => undefined);
  const first = vi.fn();
  const second = vi.fn();
  afterDialogs(first);
  afterDialogs(second);
  await wait(1);
  expect(closed).toEqual(["sheet"]);

  // One question gives way to the next.
  answer();
  // It opens before the timer started by the answer has run, so a dialog is still registered and
  // the link waits on.
  answer = dialogOpened(() => undefined);
  await wait(1);
  expect(second).not.toHaveBeenCalled();

  answer();
  await wait(1);
  expect(second).toHaveBeenCalledOnce();
  expect(first).not.toHaveBeenCalled();
});
