/*
 * Walks through two steps in one bottom sheet: first the choices, then a confirmation before the
 * practice is deleted. The step is local state of the sheet's content, and the parent controls
 * just whether the sheet is visible.
 */
import { useState } from "react";
import { View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";

import { haptics } from "@/core/haptics";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { BottomModal } from "@/ui/modals/BottomModal";
import { PillButton } from "@/ui/modals/PillButton";

import { useDeletePractice } from "../queries";
import { PracticeChoices } from "./PracticeChoices";

interface PracticeSheetProps {
  isVisible: boolean;
  close: () => void;
  /** The practice record. */
  pgr_seq: string | undefined;
}

/** Changes or deletes a practice of one's own. */
export function PracticeSheet({ isVisible, close, pgr_seq = "" }: PracticeSheetProps) {
  return (
    <BottomModal isVisible={isVisible} onCancel={close} radius={30} label="연습게임 기록">
      {/* Unmounts with the sheet, which resets the step. */}
      <Steps close={close} pgr_seq={pgr_seq} />
    </BottomModal>
  );
}

function Steps({ close, pgr_seq }: { close: () => void; pgr_seq: string }) {
  const [isDeleting, setDeleting] = useState(false);
  // Both hooks must run before the early return below, as React requires the same hooks in the
  // same order on each render.
  const deletion = useDeletePractice();
  if (!isDeleting)
    return <PracticeChoices pgr_seq={pgr_seq} close={close} onDelete={() => setDeleting(true)} />;

  function remove() {
    void haptics.notification("success");
    // The sheet closes when the server has confirmed the deletion. If the request fails it stays
    // open on this step, so the member can press again.
    deletion.mutate(pgr_seq, { onSuccess: close });
  }

  return (
    <Animated.View entering={FadeIn.duration(300)} style={classes("align-center pt-60 pb-40")}>
      <Base size={30} isBold>
        해당 기록을 삭제하시겠습니까?
      </Base>
      <Base size={28} style={classes("mt-12 mb-50")}>
        삭제 후에는 복구가 불가합니다.
      </Base>
      <View style={classes("flex-row gap-16")}>
        <PillButton
          text="취소하기"
          look="w-240 bg-black"
          onPress={() => {
            void haptics.selection();
            close();
          }}
        />
        <PillButton text="삭제하기" look="w-240 bg-blue" onPress={remove} />
      </View>
    </Animated.View>
  );
}
