import type { Id } from "@/core/wire";

import type { PollChoice, PollQuestion } from "../surveys/types";
import type { ReporterApplication } from "./types";

export const ETC = "기타(직접입력)";

export const isEtcChoice = ({ answer }: PollChoice) => answer.includes(ETC);

export interface Reply {
  /** The chosen `pa_idx` or the typed text. */
  value: Id;
  /** The text stands in place of a choice. */
  isETC: boolean;
}

export interface ApplicationForm {
  center?: { center_idx: Id; center_name: string };
  /** By `poll_idx`, for the questions that were touched. */
  replies: Record<string, Reply | undefined>;
  accept: boolean;
  accept2: boolean;
}

/** What is wrong with the reply to a question, if anything. */
export function errorOf({ Q }: PollQuestion, reply: Reply | undefined): string | undefined {
  if (!Q.must) return undefined;
  const { length } = String(reply?.value ?? "");
  if (reply?.isETC) return length > 2 ? undefined : "답변을 작성해주세요.";
  return length > 0 ? undefined : "질문에 답변해주세요.";
}

/** What is sent; nothing while a rule of the form fails. */
export function toApplication(
  questions: PollQuestion[],
  { center, replies, accept, accept2 }: ApplicationForm,
): ReporterApplication | undefined {
  const hasError = questions.some((question) => errorOf(question, replies[question.Q.poll_idx]));
  if (!center || !accept || !accept2 || hasError) return undefined;
  return {
    ...Object.fromEntries(Object.entries(replies).map(([id, reply]) => [id, reply?.value])),
    center_idx: center.center_idx,
    center_name: center.center_name,
    isETC: Object.fromEntries(
      questions.map(({ Q }) => [Q.poll_idx, replies[Q.poll_idx]?.isETC ?? false]),
    ),
    accept,
    accept2,
  };
}
