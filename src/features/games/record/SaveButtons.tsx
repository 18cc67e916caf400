/*
 * Offers up to two ways to save: an ordinary one that submits at once, and a final one that first
 * asks in a dialog. The caller owns the save and reports its kind in `saving`, which decides which
 * control shows progress. The push choice is kept here and goes along with each submit.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";
import { Keyboard, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { SaveBar } from "@/features/meetups/shared/SaveBar";
import { Base } from "@/ui/Base";
import { Highlight } from "@/ui/Highlight";
import { Logo } from "@/ui/icons/drawings";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { LabelledSwitch } from "./LabelledSwitch";
import type { ScoresToSave } from "./queries";

/**
 * Taken from the save's own type, so the buttons can't offer a value that the save doesn't accept.
 */
type Completion = ScoresToSave["is_complete"];

interface SaveButtonsProps {
  canSave: boolean;
  /**
   * Undefined when none is running. "R" shows progress on the left button and "T" in the dialog;
   * either one disables the final button.
   */
  canComplete: boolean;
  /** The save that is under way. */
  saving: Completion | undefined;
  submit: (completion: Completion, isPushed: boolean) => void;
}

/** The bottom bar, with the question before a game is made final. */
export function SaveButtons({ canSave, canComplete, saving, submit }: SaveButtonsProps) {
  const dialog = useRef<SwitchingModalHandle>(null);
  const [isPushed, setPushed] = useState(false);

  // The dialog would stay over the game screen until this one has slid away.
  const isFocused = useIsFocused();
  // Accepting only submits and doesn't close the dialog here. After a successful final save, the
  // loss of focus on leaving the screen is what closes it.
  useEffect(() => {
    if (!isFocused) dialog.current?.setVisible(false);
  }, [isFocused]);

  // Puts the keyboard away first, as a score field may still have it open when the button is
  // pressed.
  function ask() {
    Keyboard.dismiss();
    dialog.current?.setVisible(true);
  }

  // The final button never shows progress, because pressing it only opens the question; the
  // dialog's `isAccepting` does that instead. With just one of the two permissions, the remaining
  // button fills the bar.
  return (
    <View style={classes("flex-row")}>
      {canSave && (
        <View style={classes("flex")}>
          <SaveBar text="저장" isSubmitting={saving === "R"} submit={() => submit("R", isPushed)} />
        </View>
      )}
      {canComplete && (
        <View style={classes("flex")}>
          <SaveBar
            text="최종완료"
            color="dark100"
            isSubmitting={false}
            disabled={saving !== undefined}
            submit={ask}
          />
        </View>
      )}
      <AcceptModal
        ref={dialog}
        theme={palette.red}
        cancelBoldable={false}
        bodyStyles={classes("rounded-20")}
        isAccepting={saving === "T"}
        accept={() => submit("T", isPushed)}
      >
        <View style={classes("px-44 pt-36 pb-24 align-flex-start")}>
          <View style={classes("align-self-flex-end")}>
            <Logo width={vw(110)} />
          </View>
          <Highlight size={45}>점수입력을</Highlight>
          <Highlight size={45}>완료하시겠습니까?</Highlight>
          <Base size={32} isBold style={classes("my-32 lh-46")}>
            {"완료후에는 운영진만\n수정이 가능합니다."}
          </Base>
          <View style={classes("align-self-flex-end")}>
            <LabelledSwitch
              label="클럽원에게 푸시를 발송합니다."
              theme={palette.red}
              value={isPushed}
              onChange={setPushed}
            />
          </View>
        </View>
      </AcceptModal>
    </View>
  );
}
