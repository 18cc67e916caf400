/*
 * Lays out a page of questions: a white heading, the cards on grey and a submit button in the
 * footer. It keeps no answers itself; the survey and the reporter application both use it and pass
 * in the button's state and the `submit` to run.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { useDraft } from "@/core/navigation/drafts";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { SubmitButton, type SubmitButtonProps } from "@/ui/fields/SubmitButton";
import { useBottomInset } from "@/ui/modals/useBottomInset";

interface PollPageProps {
  /** On white, above the cards. */
  heading: ReactNode;
  /**
   * The label travels with the button's props but is taken out again, because it is drawn as a
   * child; the rest is forwarded as it is.
   */
  button: SubmitButtonProps & { label: string };
  children: ReactNode;
}

/** Cards of questions on grey, above the button that sends the answers. */
export function PollPage({ heading, button: { label, ...button }, children }: PollPageProps) {
  // Padded inside the white footer view, so the white runs on beneath the button.
  const paddingBottom = useBottomInset();
  useDraft();
  return (
    <FormPage
      style={classes("bg-slate50")}
      footer={
        <View style={[classes("bg-white"), { paddingBottom }]}>
          <SubmitButton
            {...button}
            invalidColors={palette.gray700}
            style={classes("h-110 border-none")}
          >
            <Base size={30} isBold color={palette.white}>
              {label}
            </Base>
          </SubmitButton>
        </View>
      }
    >
      <View style={classes("px-30 pt-30 pb-40 bg-white")}>{heading}</View>
      <View style={classes("p-30 gap-24")}>{children}</View>
    </FormPage>
  );
}
