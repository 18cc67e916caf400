/*
 * Shows the present value as a button and lists the choices in a modal that rises from the bottom.
 * The value belongs to the owner: a tap on a choice asks `onChoose`, and its answer decides
 * whether the sheet closes. The sheet is opened and closed through its ref, so no open state is
 * held here.
 */
import { useRef } from "react";
import { Keyboard, Pressable, type StyleProp, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "../Base";
import { Drawing } from "../icons/Drawing";
import { Modal } from "../modals/Modal";
import type { SwitchingModalHandle } from "../modals/types";

interface SheetSelectProps {
  /** What a screen reader calls the sheet. */
  label: string;
  value: string;
  /**
   * Each text is also the React key of its row, so none may appear twice.
   */
  choices: string[];
  /**
   * Turns a choice into its visible name, on the button as well as in the sheet; without it the
   * choice itself is shown.
   */
  nameOf?: (choice: string) => string;
  disabled?: boolean;
  /** Returns false to refuse the choice: the sheet then stays open. */
  onChoose: (choice: string) => boolean;
  style?: StyleProp<ViewStyle>;
}

/** Names the present choice, and opens a sheet of all. */
export function SheetSelect({
  label,
  value,
  choices,
  nameOf = String,
  disabled,
  onChoose,
  style,
}: SheetSelectProps) {
  const sheet = useRef<SwitchingModalHandle>(null);
  const color = disabled ? palette.gray200 : palette.black;

  return (
    <>
      <Pressable
        role="button"
        disabled={disabled}
        style={[
          classes("flex-row align-center gap-12 pr-30 border-bottom-2 border-gray100"),
          style,
        ]}
        onPress={() => {
          // An open keyboard would otherwise stay up where the sheet comes in.
          Keyboard.dismiss();
          sheet.current?.setVisible(true);
        }}
      >
        <Base size={26} isBold color={color}>
          {nameOf(value)}
        </Base>
        <Drawing
          shapes={[{ area: "M0 0H18L9 12Z" }]}
          grid={[18, 12]}
          width={vw(18)}
          height={vw(12)}
          color={color}
        />
      </Pressable>
      <Modal ref={sheet} fromBottom label={label}>
        {choices.map((choice, index) => (
          <Pressable
            key={choice}
            role="button"
            style={classes(
              `mx-50 h-120 flex-center ${index ? "border-top-2 border-gray100" : "mt-20"}`,
            )}
            onPress={() => {
              if (onChoose(choice)) sheet.current?.setVisible(false);
            }}
          >
            <Base size={34} isBold>
              {nameOf(choice)}
            </Base>
          </Pressable>
        ))}
      </Modal>
    </>
  );
}
