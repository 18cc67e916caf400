export interface Review {
  /** Asks for a rating inside the app, else on its store page; tells whether the user was asked. */
  ask(): Promise<boolean>;
}
