import { useState } from "react";
import { View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";

import { messageOf } from "@/core/api/client";
import { haptics } from "@/core/haptics";
import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { BottomModal } from "@/ui/modals/BottomModal";
import { PillButton } from "@/ui/modals/PillButton";
import { ScaleButton } from "@/ui/ScaleButton";

import { useDeletePractice } from "../queries";

interface PracticeSheetProps {
  isVisible: boolean;
  close: () => void;
  /** The practice record. */
  pgr_seq: string | undefined;
}

/** What one can do with a practice of one's own. */
export function PracticeSheet({ isVisible, close, pgr_seq = "" }: PracticeSheetProps) {
  return (
    <BottomModal isVisible={isVisible} onCancel={close} radius={30} label="연습게임 기록">
      {/* Lives as long as the sheet is open: the next time begins anew. */}
      <Choices close={close} pgr_seq={pgr_seq} />
    </BottomModal>
  );
}

function Choices({ close, pgr_seq }: { close: () => void; pgr_seq: string }) {
  const [isDeleting, setDeleting] = useState(false);
  const deletion = useDeletePractice();

  function edit() {
    void haptics.selection();
    close();
    navigate("PracticesEdit", { pgr_seq });
  }

  async function remove() {
    if (deletion.isPending) return;
    void haptics.notification("success");
    try {
      await deletion.mutateAsync(pgr_seq);
      flash("삭제되었습니다.");
      close();
    } catch (error) {
      flash(messageOf(error));
    }
  }

  if (isDeleting) {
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
          <PillButton text="삭제하기" look="w-240 bg-blue" onPress={() => void remove()} />
        </View>
      </Animated.View>
    );
  }
  return (
    <View style={classes("px-30 py-10")}>
      <Choice text="수정하기" onPress={edit} />
      <View style={classes("h-1 bg-gray100")} />
      <Choice
        text="삭제하기"
        onPress={() => {
          void haptics.selection();
          setDeleting(true);
        }}
      />
    </View>
  );
}

function Choice({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <ScaleButton scale={0.98} onPress={onPress} style={classes("h-120 flex-center")}>
      <Base size={30} isBold>
        {text}
      </Base>
    </ScaleButton>
  );
}
