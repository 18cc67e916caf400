import type { ReactNode, Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export interface WebPageHandle {
  /** Reaches the page as the `data` of a "message" event of its window. */
  post(message: unknown): void;
}

/** A page of our own servers or of the payment gateway inside the app. */
export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  uri: string;
  /** What the page is, for a screen reader. */
  label: string;
  /** A message of the page, sent as JSON text; only the server that `uri` names is heard. */
  onMessage?: (message: unknown) => void;
  onLoad?: () => void;
  /** Shown until the page has loaded. */
  loading?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A message that is no JSON text says nothing. */
export function readMessage(text: unknown): unknown {
  try {
    return typeof text === "string" ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}
