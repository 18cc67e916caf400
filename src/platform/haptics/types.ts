export type ImpactStyle = "light" | "medium" | "heavy" | "soft" | "rigid";
export type NotificationKind = "success" | "warning" | "error";

/** Short vibrations; a phone that can't vibrate stays still. */
export interface Haptics {
  selection(): void;
  impact(style: ImpactStyle): void;
  notification(kind: NotificationKind): void;
}
