import type { PhotoFile } from "@/ui/media/photoFile";

import type { Center, CenterId, FileRemovals } from "../types";

type KeptText =
  | "center_name"
  | "tel"
  | "open_time"
  | "charge"
  | "rental"
  | "latitude"
  | "longitude"
  | "lane_cnt"
  | "lane_type"
  | "pinsetter"
  | "center_type";

export interface CenterUpdate extends CenterId, Pick<Center, KeptText>, FileRemovals {
  /** The groups of `tel`. */
  tel_1: string;
  tel_2: string;
  tel_3: string;
  addr1: string;
  addr2: string;
  /** Its photos, and the pictures of its fees and hours, as the form shows them. */
  file: PhotoFile[];
  file2: PhotoFile[];
  /** Paths of the new ones among them. */
  centerFile: string[];
  centerInfoFile: string[];
}

export interface ManagersUpdate extends CenterId {
  /** Account e-mails, the main manager's first. */
  managers: string[];
}
