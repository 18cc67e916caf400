import type { PermissionState } from "../permissions/types";

export interface PositionOptions {
  /** Milliseconds; 20 seconds by default. */
  timeout?: number;
  /** A position measured so many milliseconds ago still serves; one second by default. */
  maximumAge?: number;
}

export interface Coordinates {
  latitude: number;
  longitude: number;
  /** Metres. */
  accuracy: number | null;
}

export interface Position {
  askPermission(): Promise<PermissionState>;
  /** Fails without a permission, with the phone's positioning off, and when it takes too long. */
  current(options?: PositionOptions): Promise<Coordinates>;
}
