/*
 * Builds the starting values of the application form, either blank for a centre without an
 * application or from one that is stored. Both ways yield the same shape, so the form need not
 * know which it got.
 */
import type { Id } from "@/core/wire";
import { storedPhotos, type PhotoFile } from "@/ui/media/photoFile";

import type { CenterSummary } from "../types";
import type { CenterApplication } from "./types";

/** What the form of an application starts with, under the names of its request. */
export interface Draft {
  /** The centre has managers already. */
  applied: boolean;
  auth_idx: Id;
  center_idx: Id;
  center_name: string;
  center_address: string;
  business_number_1: string;
  business_number_2: string;
  business_number_3: string;
  file: PhotoFile[];
  terms: boolean;
  state?: string;
  comment: string;
}

/**
 * A missing part becomes empty but the space stays: "Main 1" with null gives "Main 1 ", and two
 * missing parts give a single space.
 */
export const joinAddress = (street?: string | null, detail?: string | null) =>
  `${street ?? ""} ${detail ?? ""}`;

/**
 * The empty auth_idx marks an application that is not stored yet.
 */
export const newDraft = (center: CenterSummary): Draft => ({
  applied: Boolean(center.managers?.length),
  auth_idx: "",
  center_idx: center.center_idx,
  center_name: center.center_name,
  center_address: joinAddress(center.full_addr1, center.full_addr2),
  business_number_1: "",
  business_number_2: "",
  business_number_3: "",
  file: [],
  terms: false,
  comment: "",
});

export function draftOf(application: CenterApplication, applied = false): Draft {
  // "123-45-67890" fills the three parts in order. A missing number splits into one empty string,
  // and the defaults fill the other two.
  const [first = "", second = "", third = ""] = (application.business_number ?? "").split("-");
  return {
    applied,
    auth_idx: application.auth_idx,
    center_idx: application.center_idx,
    center_name: application.center_name,
    center_address: joinAddress(application.addr1, application.addr2),
    business_number_1: first,
    business_number_2: second,
    business_number_3: third,
    file: storedPhotos(application.brnFile),
    terms: true,
    state: application.state,
    comment: application.comment ?? "",
  };
}
