/*
 * Turns taps and typing into answers, and those into progress and a request body. tick and write
 * return a new Answer and leave the old one as it was, so the caller has to store the result under
 * the question's poll_idx. Both progressOf and toSubmission read through valueOf, so what counts
 * as answered is also what is sent.
 */
import type { Id } from "@/core/wire";

import type { PollQuestion, SurveySubmission } from "./types";

export interface Answer {
  /** In the order of ticking. */
  ticked: Id[];
  text: string;
}

/** By `poll_idx`, for the questions that were touched. */
export type Answers = Record<string, Answer | undefined>;

export const answerTo = ({ Q }: PollQuestion, answers: Answers): Answer =>
  answers[Q.poll_idx] ?? { ticked: [], text: "" };

export const isFreeText = ({ A }: PollQuestion) => !A?.length;

/**
 * Where one answer is allowed, a second tap keeps the choice and the text is emptied. Otherwise a
 * tap on 3 turns [5, 3] into [5] and leaves the text alone.
 */
export function tick({ Q }: PollQuestion, { ticked, text }: Answer, choice: Id): Answer {
  if (Q.multiple !== "T") return { ticked: [choice], text: "" };
  const others = ticked.filter((other) => other !== choice);
  return { ticked: ticked.includes(choice) ? others : [...ticked, choice], text };
}

/** Entering the text box, or typing in it. Where one answer is allowed, the text replaces the choice. */
export function write({ Q }: PollQuestion, answer: Answer, text = answer.text): Answer {
  return { ticked: Q.multiple === "T" ? answer.ticked : [], text };
}

function valueOf(question: PollQuestion, answers: Answers): string | Id[] {
  const { ticked, text } = answerTo(question, answers);
  if (isFreeText(question)) return text;
  return text ? [...ticked, text] : ticked;
}

export function progressOf(questions: PollQuestion[], answers: Answers) {
  const required = questions.filter(({ Q }) => Q.required === "T");
  const answered = required.filter((question) => valueOf(question, answers).length > 0);
  // Without this, a survey of optional questions would be valid untouched, as 0 of 0 required are
  // answered.
  const isTouched = Object.keys(answers).length > 0;
  return {
    answered: answered.length,
    required: required.length,
    isValid: isTouched && answered.length === required.length,
  };
}

export const toSubmission = (questions: PollQuestion[], answers: Answers): SurveySubmission =>
  Object.fromEntries(questions.map((one) => [one.Q.poll_idx, valueOf(one, answers)]));
