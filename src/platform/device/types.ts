/** What the operators need to know of a phone to follow up a report. */
export interface DeviceInfo {
  /** Android's; 0 elsewhere. */
  apiLevel: number;
  brand: string;
  buildNumber: string;
  systemVersion: string;
  uniqueId: string;
  /** Of the app. */
  version: string;
  model: string;
}
