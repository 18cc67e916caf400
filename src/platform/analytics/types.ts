/**
 * The calls by which the app reports screens, events and the current user, whose id may be null.
 */
export interface Analytics {
  screen(name: string, className: string): void;
  event(name: string, params?: Record<string, string | number>): void;
  user(id: string | null): void;
}
