import type { Flag, Id } from "../../../core/wire.ts";

export interface PollChoice {
  pa_idx: Id;
  answer: string;
}

/** A question of a survey, or of the reporter application, which names its text and its duty apart. */
export interface PollQuestion {
  Q: {
    poll_idx: Id;

    // In a survey.
    question?: string;
    required?: Flag | null;
    multiple?: Flag | null;
    /** A text box follows the choices. */
    writable?: Flag | null;
    placeholder?: string | null;

    // In the reporter application.
    title?: string;
    must?: boolean | number | string | null;
  };
  /** Without choices, the question is answered by a text. */
  A?: PollChoice[] | null;
}

export interface SurveyRequest {
  /** Of the survey. */
  pg_idx?: Id;
}

export interface SurveyAnswer {
  data: { poll: { title: string; description?: string | null }; qa_list?: PollQuestion[] | null };
}

export interface Survey {
  detail: { title: string; description: string };
  qaList: PollQuestion[];
}

/** By `poll_idx`: a text, or the ticked choices and then any text. */
export type SurveySubmission = Record<string, string | Id[]>;
