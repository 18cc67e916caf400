import type { ReactNode } from "react";

export interface TabProps {
  title: ReactNode;
  /** Stands before the title. */
  icon?: ReactNode;
  /** The tab that starts selected. */
  active?: boolean;
  /** Handed to the style functions of `Tabs`. */
  data?: unknown;
  children?: ReactNode;
}

/** One panel of `Tabs`. */
export function Tab({ children }: TabProps) {
  return children;
}
