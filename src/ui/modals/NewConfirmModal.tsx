/*
 * Shows a question in a box of 580 by 450 design units: a small drawing, the title, free content
 * and up to two buttons. Visibility and placement pass through `modal` to `SlideUpModal`, and
 * presses go through `SquareButton` to the owner's callbacks. Loading is the owner's state too; it
 * affects the confirm button alone, so cancelling and closing stay possible meanwhile.
 */
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

import { Base } from "../Base";
import { Drawing } from "../icons/Drawing";
import { holes, pin, ring } from "../icons/shapes";
import { Loader } from "../loading/Loader";
import { ownTaps } from "../ownTaps";
import type { CancelButton, ConfirmButton, QuestionProps } from "./ConfirmModal";
import { BoxContent, SlideUpModal } from "./SlideUpModal";

/**
 * Unlike in `ConfirmModal`, a variant can lack both `cancel` and `close`; the layer then gets no
 * `onClose`.
 */
type NewConfirmModalProps = QuestionProps & {
  close?: () => void;
  /** The confirm button is off and shows the loader. */
  isLoading?: boolean;
} & (
    | { hideButton?: false; singleButton?: boolean; confirm: ConfirmButton; cancel: CancelButton }
    | { hideButton?: false; singleButton: true; confirm: ConfirmButton; cancel?: CancelButton }
    | { hideButton: true; singleButton?: boolean; confirm?: ConfirmButton; cancel?: CancelButton }
  );

/**
 * Built once at load and shared by all renders. The coordinates belong to the 74 by 34 grid passed
 * to `Drawing`, so a change of one needs the other.
 */
const pinsAndBall = [
  { area: ring(14, 20, 13) + holes(14, 20, 13, 1.8) },
  { area: pin(40, 4, 29), color: palette.red },
  { area: pin(60, 4, 29), color: palette.red },
];

/** The question of the games and draws: a box of one size with square buttons along its bottom edge. */
export function NewConfirmModal({
  title,
  titleColor = "",
  children,
  confirm,
  cancel,
  close,
  isLoading,
  hideButton = false,
  singleButton = false,
  ...modal
}: NewConfirmModalProps) {
  // Two default buttons fill the box exactly: 290 + 290 = 580. A custom width on one doesn't
  // resize the other. A single button defaults to 600, and `overflow-hidden` cuts what exceeds the
  // box. `singleButton` hides `cancel`, yet its `onPress` still serves as `onClose` when `close`
  // is absent.
  return (
    <SlideUpModal {...modal} onClose={close ?? cancel?.onPress}>
      <View style={classes("bg-white w-580 h-450 rounded-50 overflow-hidden align-self-center")}>
        <BoxContent style={classes("flex")}>
          <View style={classes("flex flex-center px-50")}>
            <Drawing
              shapes={pinsAndBall}
              grid={[74, 34]}
              width={74}
              height={34}
              color={palette.blue}
              style={classes("my-10")}
            />
            {title ? (
              <Base size={40} isBold style={classes(`my-20 text-center ${titleColor}`)}>
                {title}
              </Base>
            ) : (
              <View style={classes("h-30")} />
            )}
            {children}
          </View>
          {!hideButton && (
            <View style={classes("flex-row justify-center")}>
              {cancel && !singleButton && (
                <SquareButton
                  text={cancel.text}
                  look={`w-${cancel.width ?? 290} ${cancel.bgColor ?? "bg-sky600"}`}
                  color={cancel.color ?? "text-blue"}
                  onPress={cancel.onPress}
                />
              )}
              {confirm && (
                <SquareButton
                  text={confirm.text}
                  look={`w-${confirm.width ?? (singleButton ? 600 : 290)} ${confirm.bgColor ?? "bg-blue"}`}
                  color="text-white"
                  disabled={confirm.disabled}
                  isLoading={isLoading}
                  onPress={confirm.onPress}
                />
              )}
            </View>
          )}
        </BoxContent>
      </View>
    </SlideUpModal>
  );
}

/**
 * Height is fixed and width comes from `look`, so swapping the text for the loader doesn't resize
 * the button.
 */
function SquareButton({
  text,
  look,
  color,
  disabled,
  isLoading,
  onPress,
}: {
  text: string;
  look: string;
  color: string;
  disabled?: boolean;
  isLoading?: boolean;
  onPress: () => void;
}) {
  return (
    <Pressable
      role="button"
      disabled={disabled || isLoading}
      style={classes(`h-100 flex-center ${look}`)}
      onPress={ownTaps(onPress)}
    >
      {isLoading ? (
        <Loader size={vw(60)} />
      ) : (
        <Base size={28} style={classes(color)}>
          {text}
        </Base>
      )}
    </Pressable>
  );
}
