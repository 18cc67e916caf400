import { useController, useFormContext } from "react-hook-form";
import { Pressable, View } from "react-native";

import { failureOf } from "@/core/api/client";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { haptics } from "@/platform/haptics";
import { Base } from "@/ui/Base";

import type { SignUpForm } from "./form";
import type { StepProps } from "./routes";
import { useSignUp } from "./SignUp";
import { StepPage } from "./StepPage";
import { genderName } from "./UserForm";

/** Facts that the club games count pins for. The last step: it sends the whole form. */
export function HandiForm({ navigation }: StepProps<"HandiForm">) {
  const { getValues, handleSubmit } = useFormContext<SignUpForm>();
  const signUp = useSignUp();
  const [birth, gender] = getValues(["birth", "gender"]);
  const disabled = useController<SignUpForm, "is_disabled_person">({ name: "is_disabled_person" });
  const player = useController<SignUpForm, "player_type">({ name: "player_type" });
  const { value: isDisabledPerson, onChange: setIsDisabledPerson } = disabled.field;
  const { value: playerType, onChange: setPlayerType } = player.field;

  /** What can only be put right on an earlier step leads back there. */
  function correct(field: unknown) {
    if (field === "nick_name") navigation.popTo("ProfileForm");
    else if (field === "certificationData") navigation.popTo("AcceptForm");
    else if (field === "email" && !getValues("sns_type")) navigation.popTo("Email");
  }

  const onSubmit = handleSubmit(
    async (form) => {
      try {
        await signUp(form);
      } catch (error) {
        const { message, data } = failureOf(error);
        flash(message);
        if (data instanceof Object && "field" in data) correct(data.field);
      }
    },
    ({ nick_name }) => {
      if (!nick_name) return;
      flash(nick_name.message);
      correct("nick_name");
    },
  );

  return (
    <StepPage
      step="HandiForm"
      title="핸디"
      hint="해당되는 핸디사항을 확인해주세요."
      button="회원 가입하기"
      onNext={onSubmit}
    >
      <View style={classes("gap-20")}>
        <View style={classes("px-40 py-30 gap-30 rounded-30 bg-white")}>
          <Fact label="생년월일">{birth}</Fact>
          <Fact label="성별">{genderName(gender)}</Fact>
        </View>
        <View style={classes("flex-row align-center p-40 rounded-30 bg-white")}>
          <View style={classes("gap-20")}>
            <Choice
              halves={{ F: "비장애", T: "장애" }}
              chosen={isDisabledPerson}
              choose={setIsDisabledPerson}
            />
            <Choice
              halves={{ A: "아마추어", P: "프로" }}
              chosen={playerType}
              choose={setPlayerType}
            />
          </View>
          <Base size={22} color={palette.gray200} style={classes("ml-auto")}>
            핸디설정
          </Base>
        </View>
      </View>
    </StepPage>
  );
}

function Fact({ label, children }: { label: string; children?: string }) {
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

interface ChoiceProps {
  halves: Record<string, string>;
  chosen: string;
  choose: (value: string) => void;
}

/** Felt whatever the member's setting is: a guest has none yet. */
const onHapticFeedback = () => haptics.impact("light");

function Choice({ halves, chosen, choose }: ChoiceProps) {
  return (
    <View role="radiogroup" style={classes("flex-row rounded-50 overflow-hidden")}>
      {Object.entries(halves).map(([value, label]) => (
        <Pressable
          key={value}
          role="radio"
          aria-checked={value === chosen}
          style={classes(`w-160 h-90 flex-center ${value === chosen ? "bg-blue" : "bg-gray"}`)}
          onPress={() => {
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
