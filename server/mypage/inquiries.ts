import type { Inquiry } from "../../src/features/mypage/inquiries/types.ts";
import { isOperator } from "../auth/members.ts";
import { photosOf } from "../core/photos.ts";
import { now } from "../clock.ts";
import { toFlag, toIsoTime } from "../serializers.ts";
import { all, one, update } from "../store.ts";

export interface InquiryRow {
  id: number;
  member_id: number;
  category: string;
  title: string;
  contents: string;
  written_at: string;
  answer: string | null;
  answered_at: string | null;
  answerer: string | null;
  seen_at: string | null;
  deleted_at: string | null;
}

export const serializeInquiry = (row: InquiryRow): Inquiry => ({
  id: row.id,
  category: row.category,
  title: row.title,
  contents: row.contents,
  files: photosOf("inquiry", row.id).map((file) => ({
    id: Number(file.file_idx),
    filePath: file.file_path,
    orgFileName: file.org_file_name,
  })),
  regdate: toIsoTime(row.written_at) ?? "",
  isAnswer: toFlag(row.answer !== null),
  answer: row.answer,
  answerDate: toIsoTime(row.answered_at),
  answerName: row.answerer,
  user: one<{ picture: string }>`select picture from members where nick_name = ${row.answerer}` ?? {
    picture: "",
  },
  isDel: toFlag(row.deleted_at !== null),
});

/** The operator answers; the answer is unread until its inquiry is opened. */
export function answerInquiry(id: number, answer: string): void {
  const members = all<{ email: string; nick_name: string }>`select email, nick_name from members`;
  const answerer = members.find(isOperator)?.nick_name ?? "토브린";
  update("inquiries", id, { answer, answerer, answered_at: now(), seen_at: null });
}
