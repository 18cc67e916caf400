import { useImperativeHandle, useRef, type Ref } from "react";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import { useDeletePractice } from "../queries";
import { dropPractice } from "./queries";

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
  useImperativeHandle(ref, () => ({ open: () => choice.current?.setVisible(true) }));

  function edit() {
    choice.current?.setVisible(false);
    navigate("PracticesEdit", { pgr_seq });
  }

  function remove() {
    if (deletion.isPending) return;
    deletion.mutate(pgr_seq, {
      onSuccess() {
        flash("삭제되었습니다.");
        question.current?.setVisible(false);
        dropPractice(pgr_seq);
      },
      onError: (error) => flash(messageOf(error)),
    });
  }

  return (
    <>
      <Modal ref={choice} label="연습게임 기록" bodyStyles={classes("rounded-20")}>
        <Row text="수정하기" onPress={edit} />
        <View style={classes("h-1 bg-gray100")} />
        <Row text="삭제하기" onPress={() => choice.current?.switch(question.current)} />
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

function Row({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <ScaleButton scale={0.98} onPress={onPress} style={classes("h-120 flex-center")}>
      <Base size={30} isBold>
        {text}
      </Base>
    </ScaleButton>
  );
}
