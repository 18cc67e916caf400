/*
 * Places the given controls in a sheet at the bottom of a dimmed window. The caller owns the
 * visibility and has to end it in `close`.
 */
import type { ReactNode } from "react";

import { classes } from "@/core/styles";
import { SheetBox } from "@/ui/modals/SheetBox";
import { SlideUpModal } from "@/ui/modals/SlideUpModal";

interface FilterModalProps {
  isVisible: boolean;
  close: () => void;
  children: ReactNode;
}

export function FilterModal({ isVisible, close, children }: FilterModalProps) {
  return (
    <SlideUpModal
      isVisible={isVisible}
      dim={0.6}
      style={classes("justify-flex-end")}
      onClose={close}
    >
      <SheetBox style={classes("px-40 pt-10")}>{children}</SheetBox>
    </SlideUpModal>
  );
}
