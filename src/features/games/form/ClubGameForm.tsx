/*
 * Runs the two-step form with which a club game is created or edited. Both steps write into one
 * set of values, so nothing is lost when going back and forth. The button validates the visible
 * step, then either moves on or saves, and a successful save leaves the form by a different route
 * for an edit than for a new game. The values as they were on opening are kept apart and given to
 * the save hook.
 */
import { useNavigation } from "@react-navigation/native";
import { useRef, useState } from "react";
import { Keyboard, useWindowDimensions } from "react-native";
import Animated from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { replace, returnTo } from "@/core/navigation/navigate";
import { useBackButton } from "@/core/navigation/useBackButton";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { usePickedCenter } from "@/features/centers/shared/centerPicker";
import type { PickedCenter } from "@/features/centers/types";
import { centerValues, isValid, type GameValues } from "@/features/meetups/shared/gameForm";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { SubmitButton, type SubmitButtonHandle } from "@/ui/fields/SubmitButton";
import { leave } from "@/ui/headers/back";

import { useSaveClubGame } from "./queries";
import { additionalErrors, basicErrors, formValues, looksComplete, type Step } from "./rules";
import { GameAdditionalForm, GameBasicForm } from "./steps";

interface ClubGameFormProps {
  edit?: boolean;
  data: GameValues;
  center?: PickedCenter;
}

export function ClubGameForm({ edit = false, data, center }: ClubGameFormProps) {
  const navigation = useNavigation();
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const button = useRef<SubmitButtonHandle>(null);
  // Worked out on the first render only, so a refetch that changes data neither resets the form
  // nor shifts what the save hook got as its starting point.
  const [opened] = useState(() => formValues({ ...data, game_type: "1" }));
  const [values, setValues] = useState(opened);
  const [step, setStep] = useState<Step>(1);
  const [hasMoved, setHasMoved] = useState(false);
  const [submitted, setSubmitted] = useState({ 1: false, 2: false });
  const saving = useSaveClubGame(opened);

  // Merges into the newest values, so two changes made before the next render do not overwrite
  // each other.
  const change = (changes: Partial<GameValues>) => setValues((old) => ({ ...old, ...changes }));
  usePickedCenter(center, (picked) => change(centerValues(picked)));
  const errors = step === 1 ? basicErrors(values) : additionalErrors(values);

  // The button keeps its own idea of the step, so it has to be told here as well; changing the
  // state alone would leave it behind.
  function moveTo(next: Step) {
    Keyboard.dismiss();
    setStep(next);
    setHasMoved(true);
    button.current?.stepped(next);
  }

  // On the second step, back returns to the first with the values kept; only from the first does
  // it leave the form.
  useBackButton(() => (step === 2 ? moveTo(1) : leave(navigation)));

  function submit() {
    // Noted before the validity check, as the fields show their errors only once their step was
    // submitted. Each step has its own flag, so step 2 opens without errors.
    setSubmitted({ ...submitted, [step]: true });
    if (!isValid(errors)) return;
    if (step === 1) return moveTo(2);
    // Hands over the state object itself: the save hook compares it by identity to see whether
    // anything changed since the last try.
    saving.mutate(values, {
      onSuccess(game_idx) {
        const ids = { club_idx: String(data.club_idx), game_idx: String(game_idx) };
        if (edit) returnTo(["GamesNavigation", "Show"], { ...ids, updated: true });
        else replace("GamesNavigation", ids);
      },
    });
  }

  const isComplete = looksComplete(step, values);
  const label = step === 1 ? "다음" : edit ? "모임 수정" : "모임 등록";
  const footer = (
    <SubmitButton
      ref={button}
      submit={submit}
      isValid={isComplete}
      isSubmitting={saving.isPending}
      invalidColors={palette.gray400}
      overlay={{ enable: true, steps: 2, color: palette.white }}
      style={[classes("border-2 border-blue"), { height: vw(110) + bottom }]}
      buttonStyle={{ paddingBottom: bottom }}
    >
      <Base size={28} isBold={isComplete} color={isComplete ? palette.white : palette.blue}>
        {label}
        {step === 1 && (
          <Base size={28} isBold={isComplete} color={palette.blue}>
            단계
          </Base>
        )}
      </Base>
    </SubmitButton>
  );

  const fields = { values, errors, isSubmitted: submitted[step], onChange: change };
  // Step 2 comes in from the right and step 1 from the left: at a width of 400 they start at 400
  // and -400. The key on the view remounts it for each step, and hasMoved keeps the first opening
  // still.
  const entrance = { from: { transform: [{ translateX: step === 1 ? -width : width }] } };
  return (
    <FormPage footer={footer} contentContainerStyle={classes("f-1 overflow-hidden")}>
      <Animated.View
        key={step}
        style={[
          classes("f-1 p-40 gap-24"),
          hasMoved && { animationName: entrance, animationDuration: 500 },
        ]}
      >
        {step === 1 ? <GameBasicForm {...fields} /> : <GameAdditionalForm {...fields} />}
      </Animated.View>
    </FormPage>
  );
}
