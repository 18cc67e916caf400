import type { ReactNode } from "react";

/** Buttons in here leave the focus, and with it the keyboard, to the field that has it. */
export function KeepFocus({ children }: { children: ReactNode }) {
  return (
    <div style={{ display: "contents" }} onMouseDown={(event) => event.preventDefault()}>
      {children}
    </div>
  );
}
