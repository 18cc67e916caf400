import type { Flag, Id } from "../../../core/wire.ts";
import type { DeviceInfo } from "../../../platform/device/types.ts";
import type { PhotoFile } from "../../../ui/media/photoFile.ts";

export interface InquiryFile {
  id: number;
  filePath: string;
  orgFileName?: string | null;
}

/** A new inquiry, or the whole of a changed one. */
export interface InquiryRequest {
  /** Of the inquiry that is changed. */
  id?: string;
  category: string;
  title: string;
  contents: string;
  /** All photos of the form, and the paths of those that are not stored yet. */
  file: PhotoFile[];
  qaFile: string[];
  /** The ids of the stored photos that were removed, and the same joined by commas. */
  deleteFiles: number[];
  delFile: string;
  deviceInfo: DeviceInfo;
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
