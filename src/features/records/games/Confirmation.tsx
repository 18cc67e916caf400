/*
 * Asks for a yes or no in a modal that shows a few lines of text and a blue note below them,
 * passing the ref, the accept handler and its label straight to AcceptModal.
 */
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { AcceptModal, type AcceptModalProps } from "@/ui/modals/AcceptModal";

import { LogoNotice } from "../LogoNotice";

interface ConfirmationProps extends Pick<AcceptModalProps, "ref" | "accept" | "acceptText"> {
  lines: string[];
  note: string;
}

/**
 * The theme props come after the spread, so nothing in modal can replace the red and dark buttons.
 */
export function Confirmation({ lines, note, ...modal }: ConfirmationProps) {
  return (
    <AcceptModal
      {...modal}
      theme={palette.red}
      cancelTheme={palette.dark}
      cancelTextColor={palette.white}
      bodyStyles={classes("rounded-20")}
    >
      <LogoNotice lines={lines}>
        <Base size={26} isBold color={palette.blue} style={classes("text-center")}>
          {note}
        </Base>
      </LogoNotice>
    </AcceptModal>
  );
}
