export interface Splash {
  /** The start picture stays until this is called. */
  hide(): Promise<void>;
}
