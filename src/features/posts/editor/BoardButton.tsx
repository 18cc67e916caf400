/*
 * Shows the chosen board as a button and lets the member pick another from a bottom sheet. The
 * board itself belongs to the parent: a press on a choice only calls `onChoose`, and the answer
 * decides whether the sheet closes.
 */
import { useRef } from "react";
import { Keyboard, Pressable } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { boardName } from "./form";

interface BoardButtonProps {
  board: string;
  /**
   * Each entry also serves as its row's key, so none may occur twice.
   */
  choices: string[];
  disabled: boolean;
  /** Returns false to refuse the board: the sheet then stays open. */
  onChoose: (board: string) => boolean;
}

/** Names the post's board, and opens a sheet of the others. */
export function BoardButton({ board, choices, disabled, onChoose }: BoardButtonProps) {
  const sheet = useRef<SwitchingModalHandle>(null);
  // Text and arrow share this color, so both turn gray when the button is disabled.
  const color = disabled ? palette.gray200 : palette.black;

  return (
    <>
      <Pressable
        role="button"
        disabled={disabled}
        style={classes("flex-row align-center gap-12 pr-30 border-bottom-2 border-gray100")}
        onPress={() => {
          // Puts the keyboard away before the sheet comes up from the same edge of the screen.
          Keyboard.dismiss();
          sheet.current?.setVisible(true);
        }}
      >
        <Base size={26} isBold color={color}>
          {boardName(board)}
        </Base>
        <Drawing
          shapes={[{ area: "M0 0H18L9 12Z" }]}
          grid={[18, 12]}
          width={vw(18)}
          height={vw(12)}
          color={color}
        />
      </Pressable>
      <Modal ref={sheet} fromBottom label="게시판 선택">
        {choices.map((choice, index) => (
          <Pressable
            key={choice}
            role="button"
            style={classes(
              `mx-50 h-120 flex-center ${index ? "border-top-2 border-gray100" : "mt-20"}`,
            )}
            onPress={() => {
              // On false the sheet stays, and another board can be picked at once.
              if (onChoose(choice)) sheet.current?.setVisible(false);
            }}
          >
            <Base size={34} isBold>
              {boardName(choice)}
            </Base>
          </Pressable>
        ))}
      </Modal>
    </>
  );
}
