/*
 * Plays taps and typing through tick and write, then checks what toSubmission would send and
 * whether progressOf lets it through. A row lists a question, the steps taken on it and the value
 * expected under its poll_idx.
 */
import { expect, test } from "vitest";

import { answerTo, progressOf, tick, toSubmission, write, type Answers } from "./answers";
import type { PollQuestion } from "./types";

const A = [3, 5].map((pa_idx) => ({ pa_idx, answer: "" }));
/**
 * Leaving out choices gives the two of A, while null goes through as it is, since a default
 * replaces undefined only.
 */
const asking = (Q: Partial<PollQuestion["Q"]>, choices: PollQuestion["A"] = A): PollQuestion => ({
  Q: { poll_idx: "1", required: "T", ...Q },
  A: choices,
});
const orText = asking({ writable: "T" });
const andText = asking({ multiple: "T", writable: "T" });
/**
 * Handed to write, undefined makes its text fall back to the one already there, which is what
 * entering the box without typing does.
 */
const focus = undefined;

// A number ticks that choice, a text is typed.
test.each<[string, PollQuestion, (number | string | undefined)[], string | unknown[]]>([
  ["no text", asking({}, null), [], ""],
  ["an empty list of choices asks for a text", asking({}, []), ["네"], "네"],
  ["one choice replaces another and stays", asking({}), [3, 5, 5], [5]],
  ["several keep the order of ticking", asking({ multiple: "T" }), [5, 3], [5, 3]],
  ["a second tap unticks", asking({ multiple: "T" }), [5, 5], []],
  ["entering the box unticks the one choice", orText, [3, focus], []],
  ["a choice clears the text", orText, ["네", 3], [3]],
  ["typing in a box that kept the focus unticks, too", orText, [focus, 3, "네"], ["네"]],
  ["the text follows several choices", andText, [3, focus, "네", 5], [3, 5, "네"]],
])("%s", (_, question, steps, sent) => {
  // Each step starts from the answer the one before it left. For focus, 3, "네" on orText, ticked
  // goes from [] to [3] and back to [], so "네" alone is sent.
  const answers = steps.reduce<Answers>((before, step) => {
    const answer = answerTo(question, before);
    return {
      1: typeof step === "number" ? tick(question, answer, step) : write(question, answer, step),
    };
  }, {});
  expect(toSubmission([question], answers)).toEqual({ 1: sent });
  expect(progressOf([question], answers).isValid).toBe(sent.length > 0);
});

test("a survey of optional questions is valid from its first answer on", () => {
  const questions = [asking({ required: "F" })];
  expect(progressOf(questions, {})).toEqual({ answered: 0, required: 0, isValid: false });
  expect(progressOf(questions, { 1: { ticked: [3], text: "" } }).isValid).toBe(true);
});
