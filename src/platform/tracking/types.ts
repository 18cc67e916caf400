export interface Tracking {
  /** The App Tracking Transparency prompt of iOS; elsewhere nothing is shown. */
  ask(): Promise<void>;
}
