import type { Flag, Id } from "../../../core/wire.ts";

export interface InquiryFile {
  id: number;
  filePath: string;
  orgFileName?: string | null;
}

export interface Inquiry {
  id: number;
  category: string;
  title: string;
  /** May be empty when there are photos. */
  contents?: string | null;
  files?: InquiryFile[] | null;
  regdate: string;
  isAnswer: Flag;
  answer?: string | null;
  answerDate?: string | null;
  answerName?: string | null;
  /** Its picture stands beside the answer. */
  user?: { picture?: string | null } | null;
  isDel?: Flag;
}

export type QaRoutes = {
  Index: undefined;
  Show: { qa_idx: Id; updated?: boolean };
  Edit: { qa_idx: Id };
};
