/*
 * Stores polls and the answers to them, and shapes questions for the app. A poll's questions live
 * as JSON in its row: createPoll writes them and findPoll parses them back. answerPoll turns each
 * reply into a list, checks it against its question and stores all of them as one row. A refusal
 * throws, so one bad reply keeps the whole set from being stored.
 */
import type { PollQuestion } from "../../src/features/boards/surveys/types.ts";
import { refuse } from "../refusal.ts";
import { toFlag } from "../serializers.ts";
import { insert, one, type Sql } from "../store.ts";

export interface Question {
  /** Unique over all polls: answers name no poll. */
  id: number;
  text: string;
  isRequired: boolean;
  /**
   * Empty for a question that is answered by a text alone.
   */
  choices: { id: number; text: string }[];
  /**
   * Without it a reply holds one item at most, so a text can't accompany a choice.
   */
  isMultiple?: boolean;
  /** Takes a text beside its choices. */
  isWritable?: boolean;
  placeholder?: string;
}

interface Poll {
  id: number;
  kind: "survey" | "reporter";
  title: string;
  description: string;
  questions: Question[];
}

/** The ids of choices, and texts. */
type Reply = (number | string)[];

export function createPoll({ questions, ...poll }: Poll): void {
  insert("polls", { ...poll, questions: JSON.stringify(questions) });
}

/** The newest poll that meets a condition. */
export function findPoll(which: Sql): Poll | undefined {
  const row = one<Omit<Poll, "questions"> & { questions: string }>`
    select * from polls where ${which} order by id desc`;
  // No match passes through as undefined; the parsed questions are not checked against the type.
  return row && { ...row, questions: JSON.parse(row.questions) as Question[] };
}

export function requireUnanswered(poll: Poll, memberId: number | undefined): void {
  if (!one`select 1 from poll_answers where poll_id = ${poll.id} and member_id = ${memberId}`)
    return;
  refuse(poll.kind === "survey" ? "이미 참여한 설문입니다." : "이미 지원하셨습니다.", {
    status: 409,
  });
}

function isAllowed(question: Question, reply: Reply): boolean {
  // The type of an item decides what it is: 120 is a choice, "120" a typed text.
  const ids = reply.filter((item) => typeof item === "number");
  const chosen = question.choices.filter((choice) => ids.includes(choice.id));
  const allowedTexts = question.isWritable || question.choices.length === 0 ? 1 : 0;
  // An unknown or repeated id makes the counts differ: [120, 120] has two ids but one chosen
  // choice. With choices 120 and 121 on a writable multiple question, [121, 120, "120"] passes:
  // two ids, two choices, one text.
  return (
    chosen.length === ids.length &&
    reply.length - ids.length <= allowedTexts &&
    (question.isMultiple || reply.length <= 1)
  );
}

/** Keeps a member's answers, once. */
export function answerPoll(
  poll: Poll,
  memberId: number,
  given: Record<string, number | string | Reply>,
  centerId?: number,
): void {
  requireUnanswered(poll, memberId);
  // Only the poll's own questions are walked, so a reply under a foreign id is dropped, and its
  // absence counts against a required question.
  const answers = poll.questions.map((question) => {
    // 210 becomes [210], a list stays a list, and a missing reply or an empty text becomes [].
    const reply = [given[question.id] ?? []].flat().filter((item) => item !== "");
    if (question.isRequired && reply.length === 0) refuse("필수 질문에 답변해주세요.");
    if (!isAllowed(question, reply)) refuse("답변을 확인해주세요.");
    return [question.id, reply];
  });
  insert("poll_answers", {
    poll_id: poll.id,
    member_id: memberId,
    center_id: centerId,
    answers: JSON.stringify(Object.fromEntries(answers)),
  });
}

/** Ids of choices go out as numbers, so that a typed "3" is never taken for one. */
const choicesOf = ({ choices }: Question) =>
  choices.length ? choices.map(({ id, text }) => ({ pa_idx: id, answer: text })) : null;

export const surveyQuestion = (question: Question): PollQuestion => ({
  Q: {
    poll_idx: String(question.id),
    question: question.text,
    required: toFlag(question.isRequired),
    multiple: toFlag(question.isMultiple),
    writable: toFlag(question.isWritable),
    placeholder: question.placeholder ?? null,
  },
  A: choicesOf(question),
});

/**
 * Here the text goes out as title and the requirement as a plain boolean, where the survey sends a
 * flag.
 */
export const reporterQuestion = (question: Question): PollQuestion => ({
  Q: { poll_idx: String(question.id), title: question.text, must: question.isRequired },
  A: choicesOf(question),
});
