import type { PermissionKind, PermissionState } from "./permissions/types";
import type { PhoneSystem } from "./phone/types";
import type { SocialAccount } from "./signin/types";

/**
 * Answers that a journey gives in place of the user, the phone or an outside company. What is left
 * out is answered as in daily use.
 */
export interface Script {
  /** The phone that the browser passes for; read once, when the app starts. */
  phone?: PhoneSystem;
  /** Whether an address can be opened; given an answer, nothing is opened. */
  links?: { canOpen: boolean };
  push?: { subscriptionId: string | null };
  permissions?: Partial<Record<PermissionKind, PermissionState>>;
  /** The permissions that the home tab offers to ask for at the start. */
  askable?: PermissionKind[];
  position?: { latitude: number; longitude: number } | "fail";
  /** Addresses of the photos that the user picks, uncropped; an empty list cancels. */
  photos?: string[];
  /** Whether the user was asked to rate the app. */
  review?: { isAsked: boolean };
  files?: { canSave: boolean };
  /** The share sheet takes the file at once. */
  share?: "done";
  /** Watched to the end, closed early, or not to be had; banners fail too. */
  advertisement?: "watch" | "close" | "fail";
  /** Who signs in at whatever company is asked; null cancels. */
  signin?: SocialAccount | null;
}
