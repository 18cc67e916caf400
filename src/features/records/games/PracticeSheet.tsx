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
  const [isDeleting, setDeleting] = useState(false);
  const deletion = useDeletePractice();

  function leave() {
    close();
    setDeleting(false);
  }

  function edit() {
    void haptics.selection();
    leave();
    navigate("PracticesEdit", { pgr_seq });
  }

  function remove() {
    if (deletion.isPending) return;
    void haptics.notification("success");
    deletion.mutate(pgr_seq, {
      onSuccess() {
        flash("삭제되었습니다.");
        leave();
      },
      onError: (error) => flash(messageOf(error)),
    });
  }

  return (
    <BottomModal isVisible={isVisible} onCancel={leave} radius={30} label="연습게임 기록">
      {isDeleting ? (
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
                leave();
              }}
            />
            <PillButton text="삭제하기" look="w-240 bg-blue" onPress={remove} />
          </View>
        </Animated.View>
      ) : (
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
      )}
    </BottomModal>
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
