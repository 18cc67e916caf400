/*
 * Converts a stored inquiry into form values and form values into a request, and checks them in
 * between.
 */
import { CONTENT_MISSING, photoFields } from "@/features/posts/shared/postForm";
import type { DeviceInfo } from "@/platform/device/types";
import type { PhotoFile } from "@/ui/media/photoFile";

import type { Inquiry, InquiryRequest } from "./types";

const FIRST_CATEGORY = "일반문의";
/** Each label is also the value that the server gets. */
export const categories = [
  FIRST_CATEGORY,
  "클럽문의",
  "대회문의",
  "볼링장문의",
  "오류문의",
  "영상채널문의",
];

const LONGEST_TITLE = 40;

interface QaValues {
  /** Of the inquiry that is edited. */
  id?: string;
  category: string;
  title: string;
  contents: string;
}

/**
 * Values without an `id` are what later makes the save add a new inquiry. A null text becomes "",
 * as the checks call `trim` on it.
 */
export function valuesOf(inquiry?: Inquiry): QaValues {
  if (!inquiry) return { category: FIRST_CATEGORY, title: "", contents: "" };
  const { id, category, title, contents } = inquiry;
  return { id: String(id), category, title, contents: contents ?? "" };
}

export const storedPhotos = (inquiry?: Inquiry): PhotoFile[] =>
  (inquiry?.files ?? []).map((file) => ({ ...file, file_idx: file.id, file_path: file.filePath }));

/**
 * An empty result means valid. The title's length is taken untrimmed: 40 passes, 41 fails. Blank
 * text is accepted once there is a photo.
 */
export function errorsOf({ title, contents }: QaValues, photoCount: number) {
  const errors: { title?: string; contents?: string } = {};
  if (!title.trim()) errors.title = "제목을 입력해주세요";
  else if (title.length > LONGEST_TITLE) errors.title = "제목을 40자 이내로 입력해주세요.";
  if (!contents.trim() && photoCount === 0) errors.contents = CONTENT_MISSING;
  return errors;
}

export function requestOf(
  values: QaValues,
  photos: Parameters<typeof photoFields>[0],
  deviceInfo: DeviceInfo,
): InquiryRequest {
  // The shared photo helper says `boardFile` where this request has `qaFile`.
  const { boardFile: qaFile, ...others } = photoFields(photos);
  return { ...values, ...others, qaFile, deviceInfo };
}
