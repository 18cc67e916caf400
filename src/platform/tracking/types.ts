export interface Tracking {
  /** The question of iOS whether the app may follow the user; elsewhere nothing is shown. */
  ask(): Promise<void>;
}
