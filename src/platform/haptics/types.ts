export type ImpactStyle = "light" | "medium" | "heavy" | "soft" | "rigid";
export type NotificationKind = "success" | "warning" | "error";

/** Short vibrations; they do nothing on a phone that can't vibrate. */
export interface Haptics {
  selection(): void;
  impact(style: ImpactStyle): void;
  notification(kind: NotificationKind): void;
}
