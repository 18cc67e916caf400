export interface Links {
  /** The link that started the app. */
  initial(): Promise<string | null>;
  /** Links that arrive while the app runs; returns the unsubscribe function. */
  subscribe(listener: (url: string) => void): () => void;
  /** False when nothing on the phone can open the address. */
  open(url: string): Promise<boolean>;
  /** The app's page of the system settings. */
  openSettings(): Promise<void>;
  /** The app's page in the phone's store; false when it can't be opened. */
  openStore(): Promise<boolean>;
}
