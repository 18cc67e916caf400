/*
 * Asks for the disability flag and the player type, shows birth and gender for reference, and
 * submits the shared sign-up form. A press first validates and then sends; the callbacks of the
 * mutation either open the completion notice or return to the step that owns a refused field. An
 * attempt that got no answer is remembered, and the next press then sends the form without
 * validating it. The waiting overlay and the notice are drawn from the state kept here.
 */
import { useState } from "react";
import { useFormContext, useFormState, useWatch } from "react-hook-form";
import { Pressable, View } from "react-native";

import { failureOf, wasAnswered } from "@/core/api/client";
import { returnTo } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import type { Flag } from "@/core/wire";
import { haptics } from "@/platform/haptics";
import { Base } from "@/ui/Base";

import { WaitingOverlay } from "../WaitingOverlay";
import type { SignUpForm } from "../types";
import { CompletionNotice } from "./CompletionNotice";
import { useSignUp } from "./queries";
import { stepPath } from "./routes";
import { StepPage } from "./StepPage";
import { genderName } from "./UserForm";

/** The last step: asks what handicaps depend on, and sends the whole form. */
export function HandiForm() {
  const { control, getValues, handleSubmit, setValue } = useFormContext<SignUpForm>();
  // Covers the validation, which may wait for the nickname check; the request after it shows
  // through `signUp.isPending` and the overlay.
  const { isSubmitting } = useFormState({ control });
  // A subscription rather than a plain read: `Choice` writes through `setValue`, and the new mark
  // only shows if this component renders again.
  const [birth, gender, isDisabledPerson, playerType] = useWatch({
    control,
    name: ["birth", "gender", "is_disabled_person", "player_type"],
  });
  const signUp = useSignUp();
  const [isComplete, setComplete] = useState(false);
  // True when the last attempt failed without an answer, which leaves open whether the account was
  // created.
  const [isUnanswered, setUnanswered] = useState(false);

  const setIsDisabledPerson = (value: Flag) => setValue("is_disabled_person", value);
  const setPlayerType = (value: "A" | "P") => setValue("player_type", value);

  // Leads to the step where a refused field can be changed; any other value leaves the guest here.
  // The parameter is `unknown` because it can come straight from a server's answer. An `email`
  // counts only without `sns_type`, since the Email step is not registered for a social sign-up.
  function returnToStepOf(field: unknown) {
    if (field === "nick_name") returnTo(stepPath("ProfileForm"));
    else if (field === "certificationData") returnTo(stepPath("AcceptForm"));
    else if (field === "email" && !getValues("sns_type")) returnTo(stepPath("Email"));
  }

  // Sends the values as they are given; validating them is up to the caller.
  const send = (form: SignUpForm) =>
    signUp.mutate(form, {
      onSuccess: () => setComplete(true),
      onError(error) {
        // Written on every failure, not only set: after a timeout the next press skips the rules,
        // but if the server then answers with a refusal, the press after that validates again.
        setUnanswered(!wasAnswered(error));
        // A server may name the field that it refuses.
        const { data } = failureOf(error);
        // `data` can have any shape. The `instanceof` test comes first because `in` throws on a
        // string or null.
        if (data instanceof Object && "field" in data) returnToStepOf(data.field);
      },
    });

  // The rules of the earlier steps run here too, as they share this form. A nickname can be taken
  // by someone else after its own step, so its error is shown and leads back there.
  const checkAndSend = handleSubmit(send, ({ nick_name }) => {
    if (!nick_name) return;
    flash(nick_name.message);
    returnToStepOf("nick_name");
  });

  // The account may exist by now, and then its nickname is taken: no reason to stop here.
  const onSubmit = () => (isUnanswered ? send(getValues()) : checkAndSend());

  return (
    <StepPage
      step="HandiForm"
      title="핸디"
      hint="해당되는 핸디사항을 확인해주세요."
      button="회원 가입하기"
      onNext={onSubmit}
      isBusy={isSubmitting}
    >
      <View style={classes("gap-20")}>
        <View style={classes("px-40 py-30 gap-30 rounded-30 bg-white")}>
          <InfoRow label="생년월일">{birth}</InfoRow>
          <InfoRow label="성별">{genderName(gender)}</InfoRow>
        </View>
        <View style={classes("flex-row align-center p-40 rounded-30 bg-white")}>
          <View style={classes("gap-20")}>
            <Choice
              options={[
                ["F", "비장애"],
                ["T", "장애"],
              ]}
              chosen={isDisabledPerson}
              choose={setIsDisabledPerson}
            />
            <Choice
              options={[
                ["A", "아마추어"],
                ["P", "프로"],
              ]}
              chosen={playerType}
              choose={setPlayerType}
            />
          </View>
          <Base size={22} color={palette.gray200} style={classes("ml-auto")}>
            핸디설정
          </Base>
        </View>
      </View>
      <WaitingOverlay isVisible={signUp.isPending} label="가입 중" />
      <CompletionNotice isVisible={isComplete} close={() => setComplete(false)} />
    </StepPage>
  );
}

/**
 * The value stands on the left and its label on the right. The value is optional because the form
 * may not hold one.
 */
function InfoRow({ label, children }: { label: string; children?: string }) {
  return (
    <View style={classes("flex-row align-center justify-space-between")}>
      <Base size={30} color={palette.gray200}>
        {children}
      </Base>
      <Base size={22} color={palette.gray200}>
        {label}
      </Base>
    </View>
  );
}

/**
 * `Value` ties the three together: with the options `A` and `P`, `choose` is only handed one of
 * these two.
 */
interface ChoiceProps<Value> {
  options: [value: Value, label: string][];
  /**
   * While undefined, no option is marked.
   */
  chosen?: Value;
  choose: (value: Value) => void;
}

/** Ignores the haptics setting: a guest has none yet. */
const onHapticFeedback = () => haptics.impact("light");

/**
 * Keeps no state: the mark follows `chosen`, so a tap shows once the caller has stored the value
 * and rendered again.
 */
function Choice<Value extends string>({ options, chosen, choose }: ChoiceProps<Value>) {
  return (
    <View role="radiogroup" style={classes("flex-row rounded-50 overflow-hidden")}>
      {options.map(([value, label]) => (
        <Pressable
          key={value}
          role="radio"
          aria-checked={value === chosen}
          style={classes(`w-160 h-90 flex-center ${value === chosen ? "bg-blue" : "bg-gray"}`)}
          onPress={() => {
            // Also runs for the option that is already chosen, which just stores the same value
            // again.
            choose(value);
            onHapticFeedback();
          }}
        >
          <Base size={26} isBold color={value === chosen ? palette.white : palette.stone700}>
            {label}
          </Base>
        </Pressable>
      ))}
    </View>
  );
}
