export interface ServerSettings {
  /** 1: the service is under maintenance, and `inspectionText` says why. */
  inspection: number;
  inspectionText: string;
  /** 1: versions older than `forceUpdateVersion` must update. */
  force_update: number;
  forceUpdateVersion?: string | null;
}
