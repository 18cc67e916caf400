import type { ReactNode } from "react";

/** What a dialog offers its owner. Anything with the first two can be the target of a `switch`. */
export interface ModalHandle {
  setVisible(visible: boolean): void;
  /** Runs after every entrance, until it is replaced. */
  setOnModalShow(callback: () => void): void;
}

export interface SwitchingModalHandle extends ModalHandle {
  /** Closes this dialog and, once it is gone, opens the other. */
  switch(other: ModalHandle | null | undefined): void;
}

export interface ModalWindowProps {
  /** False while it leaves: then it takes no touches, keys or focus any more. */
  isActive: boolean;
  /** The phone's back button, or Escape. */
  onBack: () => void;
  avoidKeyboard: boolean;
  /** What a screen reader calls the dialog; by default its own text. */
  label?: string;
  children: ReactNode;
}
