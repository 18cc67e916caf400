/*
 * Shows a small form wired by react-hook-form: each controller links one field to its rules, and
 * its state supplies the red look and the message below. The submit button is always pressable,
 * because pressing it is what runs the rules and brings the messages out. Its colours follow the
 * validity of the whole form.
 */
import { useController, useForm } from "react-hook-form";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";

import { Base } from "../Base";
import { InvalidFeedback } from "../fields/InvalidFeedback";
import { Material } from "../fields/Material";
import { Picker } from "../fields/Picker";
import { SubmitButton } from "../fields/SubmitButton";

const regions = ["서울", "경기", "부산"].map((name) => ({ label: name, value: name }));

/** How fields stand in a form: a press on the button shows what is missing, mending it takes that away. */
export function ClubForm() {
  // With the library's default modes, errors first appear on submit and are then checked again on
  // every change, while `isValid` is kept up to date from the start.
  const { control, formState, handleSubmit } = useForm({
    defaultValues: { name: "", region: "" },
  });
  // An empty name fails `required`; ten characters pass and eleven fail `maxLength`.
  const name = useController({
    control,
    name: "name",
    rules: {
      required: "클럽 이름을 입력해주세요.",
      maxLength: { value: 10, message: "클럽 이름은 10자까지 입력할 수 있어요." },
    },
  });
  const region = useController({
    control,
    name: "region",
    rules: { required: "활동 지역을 선택해주세요." },
  });

  return (
    <View style={classes("gap-30")}>
      <View>
        <Material
          label="새 클럽 이름"
          value={name.field.value}
          invalid={name.fieldState.invalid}
          onChangeText={name.field.onChange}
        />
        <Wrong message={name.fieldState.error?.message} />
      </View>
      <View>
        <Picker
          items={regions}
          placeholder="활동 지역"
          value={region.field.value}
          invalid={region.fieldState.invalid}
          onChange={region.field.onChange}
        />
        <Wrong message={region.fieldState.error?.message} />
      </View>
      <SubmitButton
        isValid={formState.isValid}
        style={classes("h-100")}
        submit={handleSubmit((club) => flash(`${club.region} ${club.name} 클럽이 생겼습니다.`))}
      >
        <Base size={30} isBold color={formState.isValid ? palette.white : palette.blue}>
          클럽 등록
        </Base>
      </SubmitButton>
    </View>
  );
}

/**
 * Renders nothing without a message, so a valid field leaves no gap.
 */
function Wrong({ message }: { message?: string }) {
  return message ? <InvalidFeedback>{message}</InvalidFeedback> : null;
}
