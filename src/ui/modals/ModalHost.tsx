import { createContext, use, type ReactNode } from "react";

const Overlay = createContext<ReactNode>(null);

/**
 * Around the whole app: its overlay (toasts, loaders) stays above every dialog. A dialog can be a window
 * of its own, which nothing of the app's window can cover, so each one draws the overlay again.
 */
export function ModalHost({ overlay, children }: { overlay: ReactNode; children: ReactNode }) {
  return (
    <Overlay value={overlay}>
      {children}
      {overlay}
    </Overlay>
  );
}

export function ModalOverlay() {
  return use(Overlay);
}
