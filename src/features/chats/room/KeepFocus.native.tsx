import type { ReactNode } from "react";

/** A phone's keyboard stays open by itself. */
export const KeepFocus = ({ children }: { children: ReactNode }) => children;
