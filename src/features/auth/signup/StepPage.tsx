/*
 * Gives the sign-up steps a common frame: progress line, heading, optional hint, a tinted panel
 * for the step's content and a button at the foot. A step passes its texts and its `onNext` and
 * reports its condition through two flags. The frame holds no state of its own and leaves
 * validation and navigation to the step.
 */
import type { ReactNode } from "react";
import { ActivityIndicator, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { ScaleButton } from "@/ui/ScaleButton";

import { ProcessLine } from "./ProcessLine";
import type { StepName } from "./routes";

/**
 * `isBusy` and `isDisabled` both block the press but look different: a busy button stays blue and
 * swaps its text for a spinner, a disabled one turns grey.
 */
interface StepPageProps {
  /** Without it there is no progress line. */
  step?: StepName;
  title: string;
  hint?: string;
  /**
   * Also the accessible label, so the button keeps its name while the spinner replaces the text.
   */
  button: string;
  /**
   * Called without the press event, and its result is not awaited: a step that waits for something
   * has to say so through `isBusy`.
   */
  onNext: () => unknown;
  /** A request is under way: the button shows a spinner. */
  isBusy?: boolean;
  /**
   * For input that is not complete yet, such as a code with fewer than six digits.
   */
  isDisabled?: boolean;
  children: ReactNode;
}

/** For a field on the tinted panel of a step. */
export const panelFieldProps = { lineColor: palette.slate150 };

/** What all steps of the sign-up look like. */
export function StepPage({
  step,
  title,
  hint,
  button,
  onNext,
  isBusy = false,
  isDisabled = false,
  children,
}: StepPageProps) {
  // The inset of the system's bottom area comes on top of the footer's own padding, so the button
  // stays clear of a home indicator; without one it adds 0.
  const { bottom } = useSafeAreaInsets();

  return (
    <>
      {step && <ProcessLine step={step} />}
      <FormPage
        footer={
          <View style={[classes("px-30 pt-10"), { paddingBottom: vw(30) + bottom }]}>
            <ScaleButton
              aria-label={button}
              aria-busy={isBusy}
              disabled={isDisabled || isBusy}
              style={classes(
                `w-full h-100 rounded-100 flex-center ${isDisabled ? "bg-gray100" : "bg-blue"}`,
              )}
              onPress={() => onNext()}
            >
              {isBusy ? (
                <ActivityIndicator color={palette.white} />
              ) : (
                <Base size={32} isBold color={isDisabled ? palette.gray200 : palette.white}>
                  {button}
                </Base>
              )}
            </ScaleButton>
          </View>
        }
        contentContainerStyle={classes("px-30 pt-50 pb-40")}
      >
        <Base role="heading" size={40} isBold style={classes("text-center")}>
          {title}
        </Base>
        {hint && (
          <Base color={palette.gray200} style={classes("text-center mt-20")}>
            {hint}
          </Base>
        )}
        <View style={classes("mt-50 p-40 rounded-40 bg-slate50")}>{children}</View>
      </FormPage>
    </>
  );
}
