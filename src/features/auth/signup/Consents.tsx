/*
 * Draws the consents of the sign-up: one checkbox for everything, and below it a row for each
 * entry of a fixed table. The ticks live in the shared form, where a press writes them and each
 * row reads its own back through a controller whose rule blocks the submit if a required one is
 * missing. `all` is derived and is worked out again after every single toggle. A text agreed to on
 * its own screen arrives as `accepted`, and an effect ticks its row.
 */
import { useEffect, useEffectEvent } from "react";
import { useController, useFormContext, useWatch } from "react-hook-form";
import { Pressable, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { CheckIcon } from "@/ui/icons/CheckIcon";
import { Circle } from "@/ui/icons/Circle";

import type { LegalText, SignUpForm } from "../types";

/**
 * `requiredMessage` decides three things at once: the (필수) or (선택) mark, whether the rule can
 * fail, and the text of the error.
 */
interface Consent {
  /**
   * Doubles as the field name in the form, so a tick is stored under it directly.
   */
  name: "terms" | "privacy" | "location" | "is_push";
  label: string;
  /**
   * Without it the row has no link to a text.
   */
  text?: LegalText;
  /** The error of a required consent. */
  requiredMessage?: string;
  hint?: string;
}

/**
 * Listed in screen order. `is_push` is optional but still counts for `all`: three required ticks
 * without it leave `all` false.
 */
const consents: Consent[] = [
  {
    name: "terms",
    text: "use",
    label: "이용약관 동의",
    requiredMessage: "이용약관을 동의하지 않았습니다.",
  },
  {
    name: "privacy",
    text: "privacy",
    label: "개인정보 처리방침 동의",
    requiredMessage: "개인정보 처리방침을 동의하지 않았습니다.",
  },
  {
    name: "location",
    text: "location",
    label: "위치정보 이용약관",
    requiredMessage: "위치정보 이용약관을 동의하지 않았습니다.",
  },
  {
    name: "is_push",
    label: "푸시알림 수신",
    hint: "클럽소식, 대회정보, 이벤트, 광고 알림등을 받습니다.",
  },
];

interface ConsentsProps {
  /** A text that was just agreed to on its own screen. */
  accepted?: LegalText;
  /**
   * Runs when `accepted` is taken over, just before the tick is written; presses on the rows do
   * not call it.
   */
  onTicked: () => void;
}

export function Consents({ accepted, onTicked }: ConsentsProps) {
  const { clearErrors, getValues, setValue } = useFormContext<SignUpForm>();
  const isAll = useWatch<SignUpForm, "all">({ name: "all" }) ?? false;

  // Without a `value` it flips what the form holds at the time of the call, not what was last
  // rendered.
  function toggle(name: Consent["name"], value = !getValues(name)) {
    setValue(name, value);
    // Has to follow the write above, because `getValues` must already see the new tick: setting
    // the fourth of four gives true, clearing one gives false.
    setValue(
      "all",
      consents.every((consent) => getValues(consent.name)),
    );
    // `setValue` does not validate here, so an error from an earlier submit would stay under the
    // row until the next check.
    clearErrors(name);
  }

  function toggleAll() {
    // Gives `all` and the consents the same value: from a mix, where `all` is false, one press
    // ticks everything and the next clears everything.
    for (const name of ["all", ...consents.map((consent) => consent.name)] as const) {
      setValue(name, !isAll);
    }
    clearErrors();
  }

  // An effect event, so that the effect can depend on `accepted` alone; `toggle` is a new function
  // in each render and would run it again.
  const tick = useEffectEvent((text: LegalText) => {
    onTicked();
    // Sets true instead of flipping, so agreeing to a text whose row is already ticked does not
    // undo it. For example, `use` finds the row `terms`.
    toggle(consents.find((consent) => consent.text === text)?.name ?? "location", true);
  });
  // The same text twice in a row ticks again only if `accepted` held something else in between.
  useEffect(() => {
    if (accepted) tick(accepted);
  }, [accepted]);

  return (
    <View>
      <Pressable
        role="checkbox"
        aria-checked={isAll}
        style={classes("flex-row align-center gap-20 h-80")}
        onPress={toggleAll}
      >
        <Circle value={isAll} />
        <Base size={32} isBold>
          전체 약관 동의
        </Base>
      </Pressable>
      <View style={classes("h-2 mt-20 mb-10 bg-slate100")} />
      {consents.map((consent) => (
        <ConsentRow key={consent.name} {...consent} toggle={() => toggle(consent.name)} />
      ))}
    </View>
  );
}

function ConsentRow({
  name,
  label,
  text,
  requiredMessage,
  hint,
  toggle,
}: Consent & { toggle: () => void }) {
  // An unticked `terms` yields its message, which counts as the error; an unticked `is_push` has
  // no message, so `!requiredMessage` yields true and passes.
  const { field, fieldState, formState } = useController<SignUpForm, Consent["name"]>({
    name,
    rules: { validate: (value) => value || !requiredMessage || requiredMessage },
  });

  // The error waits for the first submit, so a row does not complain before the guest has tried to
  // go on.
  return (
    <View style={classes("py-8")}>
      <View style={classes("flex-row align-center")}>
        <Pressable
          role="checkbox"
          aria-checked={Boolean(field.value)}
          style={classes("flex flex-row align-center gap-16 h-72")}
          onPress={toggle}
        >
          <CheckIcon
            name="default"
            width={vw(40)}
            height={vw(40)}
            isChecked={field.value}
            inactiveColor={palette.gray900}
          />
          <Base size={28} wordBreak>{`${requiredMessage ? "(필수)" : "(선택)"} ${label}`}</Base>
        </Pressable>
        {text && (
          <Pressable
            role="link"
            aria-label={`${label} 보기`}
            hitSlop={vw(10)}
            style={classes("h-72 pl-20 justify-center")}
            onPress={() => navigate("Terms", { type: text, accept: true })}
          >
            <Base color={palette.gray200} style={classes("text-underline")}>
              보기
            </Base>
          </Pressable>
        )}
      </View>
      {hint && (
        <Base color={palette.gray200} wordBreak style={classes("ml-56 lh-34")}>
          {hint}
        </Base>
      )}
      {formState.isSubmitted && fieldState.error && (
        <InvalidFeedback style={classes("ml-56 mt-0 mb-12")}>
          {fieldState.error.message}
        </InvalidFeedback>
      )}
    </View>
  );
}
