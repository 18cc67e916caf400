import type { ReactNode, Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export interface WebPageHandle {
  /** Reaches the page as the `data` of a "message" event of its window; on a phone also of its document. */
  post(message: unknown): void;
}

/** A page of our own servers or of the payment gateway inside the app. */
export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  uri: string;
  /** What the page is, for a screen reader. */
  label: string;
  /** A message of the page, sent as JSON text; only the origin of `uri` is accepted. */
  onMessage?: (message: unknown) => void;
  onLoad?: () => void;
  /** Shown until the page has loaded. */
  loading?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Returns undefined for a message that is not JSON text. */
export function readMessage(text: unknown): unknown {
  try {
    return typeof text === "string" ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}
