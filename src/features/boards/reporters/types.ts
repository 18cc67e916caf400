import type { Id } from "../../../core/wire.ts";
import type { BoardPost } from "../../posts/types.ts";
import type { PollQuestion } from "../surveys/types.ts";

export interface ReporterListAnswer {
  data?: { aPostList?: BoardPost[] | null } | null;
}

export interface ReporterQuestionsAnswer {
  data?: { qa_list?: PollQuestion[] | null } | null;
}

export interface ReporterApplication {
  center_idx: Id;
  center_name: string;
  /** By `poll_idx`: whether the answer is a text in place of a choice. */
  isETC: Record<string, boolean>;
  accept: true;
  accept2: true;
  /** The chosen `pa_idx` or the typed text. */
  [poll_idx: `${number}`]: Id | undefined;
}
