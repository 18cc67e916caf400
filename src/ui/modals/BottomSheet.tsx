import type { ReactNode } from "react";

import { classes, vh } from "@/core/styles";

import { SheetBox } from "./SheetBox";
import { SlideUpModal } from "./SlideUpModal";

interface BottomSheetProps {
  isVisible: boolean;
  /** Asked to close by the backdrop, the back button or a swipe down; its owner hides it. */
  onClose: () => void;
  /** How much of the screen's height it takes, in percent; by default as much as its content. */
  stop?: number;
  /** For a sheet with a field. */
  avoidKeyboard?: boolean;
  label?: string;
  children: ReactNode;
}

/** A plain sheet for choices and prompts, over a backdrop that is there at once. */
export function BottomSheet({
  isVisible,
  onClose,
  stop,
  avoidKeyboard,
  label,
  children,
}: BottomSheetProps) {
  return (
    <SlideUpModal
      isVisible={isVisible}
      dim={0.5}
      dimFades="never"
      avoidKeyboard={avoidKeyboard}
      label={label}
      style={classes("justify-flex-end")}
      onClose={onClose}
    >
      <SheetBox style={{ minHeight: stop && vh(12.8 * stop) }}>{children}</SheetBox>
    </SlideUpModal>
  );
}
