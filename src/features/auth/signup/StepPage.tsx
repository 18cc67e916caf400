import type { ReactNode } from "react";
import { ActivityIndicator, KeyboardAvoidingView, Platform, ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

import { ProcessLine } from "./ProcessLine";
import type { StepName } from "./routes";
import { usePending } from "../usePending";

interface StepPageProps {
  /** Without it, the step is the only one. */
  step?: StepName;
  title: string;
  hint?: string;
  button: string;
  /** The button waits until it has ended. */
  onNext: () => unknown;
  /** Something else is under way that the button must wait for. */
  isBusy?: boolean;
  isDisabled?: boolean;
  children: ReactNode;
}

/** Colours of a field that lies on the tinted panel of a step. */
export const onPanel = { lineColor: palette.slate150, clearButtonColor: palette.gray200 };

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
  const { top, bottom } = useSafeAreaInsets();
  const [goOn, isGoingOn] = usePending(onNext);
  const isWaiting = isBusy || isGoingOn;

  return (
    <KeyboardAvoidingView
      behavior="padding"
      enabled={Platform.OS === "ios"}
      keyboardVerticalOffset={vw(100) + top}
      style={classes("flex")}
    >
      {step && <ProcessLine step={step} />}
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[classes("px-30 pt-50"), { paddingBottom: vw(60) + bottom }]}
      >
        <Base role="heading" size={40} isBold style={classes("text-center")}>
          {title}
        </Base>
        {hint && (
          <Base color={palette.gray200} style={classes("text-center mt-20")}>
            {hint}
          </Base>
        )}
        <View style={classes("my-50 p-40 rounded-40 bg-slate50")}>{children}</View>
        <ScaleButton
          aria-label={button}
          aria-busy={isWaiting}
          disabled={isDisabled || isWaiting}
          style={classes(
            `w-full h-100 rounded-100 flex-center ${isDisabled ? "bg-gray100" : "bg-blue"}`,
          )}
          onPress={goOn}
        >
          {isWaiting ? (
            <ActivityIndicator color={palette.white} />
          ) : (
            <Base size={32} isBold color={isDisabled ? palette.gray200 : palette.white}>
              {button}
            </Base>
          )}
        </ScaleButton>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}
