/*
 * Leads through two modals in turn: the choices for a practice, then a question before it is
 * deleted. The parent opens the first through the handle, and asking to delete switches from it to
 * the second. Both are driven through refs, so showing or hiding them sets no state here.
 */
import { useImperativeHandle, useRef, type Ref } from "react";

import { classes } from "@/core/styles";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { PracticeChoices } from "../games/PracticeChoices";
import { useDeletePractice } from "../queries";

export interface PracticeSettingsHandle {
  open(): void;
}

interface PracticeSettingsProps {
  ref?: Ref<PracticeSettingsHandle>;
  /** The practice record. */
  pgr_seq: string | undefined;
}

/** Changes or deletes a practice of one's own. */
export function PracticeSettings({ ref, pgr_seq = "" }: PracticeSettingsProps) {
  const choice = useRef<SwitchingModalHandle>(null);
  const question = useRef<SwitchingModalHandle>(null);
  const deletion = useDeletePractice();
  // The handle offers only open, so a parent cannot jump to the question past the choices.
  useImperativeHandle(ref, () => ({ open: () => choice.current?.setVisible(true) }));

  function remove() {
    // The question is hidden only after the deletion succeeded; a failure does not hide it from
    // here.
    deletion.mutate(pgr_seq, { onSuccess: () => question.current?.setVisible(false) });
  }

  return (
    <>
      <Modal ref={choice} label="연습게임 기록" bodyStyles={classes("rounded-20")}>
        <PracticeChoices
          pgr_seq={pgr_seq}
          close={() => choice.current?.setVisible(false)}
          onDelete={() => choice.current?.switch(question.current)}
        />
      </Modal>
      <AcceptModal
        ref={question}
        bodyStyles={classes("rounded-20")}
        withLogoMessage={"해당 기록을 삭제하시겠습니까?\n삭제 후에는 복구가 불가합니다."}
        accept={remove}
      />
    </>
  );
}
