/*
 * Supplies the phone, text and facility fields of the edit page, bound to the form through the
 * control they are given. Values and errors stay in that form, so none of these components keeps
 * state of its own. Phone and text fields hold their messages back until the first attempt to
 * save, although the form validates on change. The facility fields carry no rules and so cannot
 * block a save.
 */
import { useController, useFormState, type Control } from "react-hook-form";
import { View } from "react-native";

import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Autosize } from "@/ui/fields/Autosize";
import { DefaultField } from "@/ui/fields/DefaultField";
import { Picker } from "@/ui/fields/Picker";
import { BigIcon } from "@/ui/icons/BigIcon";

import { Section } from "./Section";
import { areaCodes, choicesOf, facilities, telRules, type CenterValues } from "./values";

/** The fields of a centre's administrators. Each brings its rules, so only those shown are checked. */

interface FieldProps {
  /**
   * Typed with CenterValues, so a field name that the form does not have is a compile error.
   */
  control: Control<CenterValues>;
}

/**
 * Three form fields under one heading: a picker for the area code and two number inputs.
 * Submitting from the keyboard in either input calls submit, the same action as the save button on
 * that tab.
 */
export function PhoneFields({ control, submit }: FieldProps & { submit: () => void }) {
  const { isSubmitted } = useFormState({ control });
  const area = useController({ control, name: "tel_1", rules: telRules(2) });
  const exchange = useController({ control, name: "tel_2", rules: telRules(3) });
  const number = useController({ control, name: "tel_3", rules: telRules(3) });
  // There is room for one message, so the leftmost error wins: with a valid area code and two
  // wrong inputs, the one of the middle input shows. The next appears once that is mended.
  const error = area.fieldState.error ?? exchange.fieldState.error ?? number.fieldState.error;

  return (
    <Section title="전화번호" icon="tel" error={isSubmitted ? error?.message : undefined}>
      <View style={classes("flex-row gap-20 mt-n20")}>
        <View style={classes("flex")}>
          <Picker
            aria-label="지역번호"
            placeholder={null}
            items={choicesOf(areaCodes, area.field.value)}
            fontSize={28}
            boldable={false}
            style={{ input: classes("text-center") }}
            value={area.field.value}
            onChange={area.field.onChange}
          />
        </View>
        {[exchange, number].map(({ field }, index) => (
          <DefaultField
            key={field.name}
            aria-label={index === 0 ? "전화번호 가운데 자리" : "전화번호 끝자리"}
            textAlignCenter
            keyboardType="number-pad"
            style={classes("flex px-0")}
            value={field.value}
            onChangeText={field.onChange}
            onSubmitEditing={submit}
          />
        ))}
      </View>
    </Section>
  );
}

/**
 * The keys are names of form fields, so one name picks both the words and the value to edit. The
 * const assertion keeps the icon names literal, as the icon prop of Section needs them.
 */
const texts = {
  open_time: { title: "영업시간", icon: "clock", required: "영업시간을 입력해주세요." },
  charge: { title: "이용요금", icon: "cost", required: "이용요금을 입력해주세요." },
  rental: { title: "대화료", icon: "shoes", required: "대화료를 입력해주세요." },
} as const;

/**
 * One component for the three texts; a further one needs an entry in texts and a field of that
 * name in CenterValues.
 */
export function TextField({ control, name }: FieldProps & { name: keyof typeof texts }) {
  const { title, icon, required } = texts[name];
  // A string as the required rule does two things: it makes an empty value invalid and serves as
  // the message.
  const { field, fieldState, formState } = useController({ control, name, rules: { required } });
  const error = formState.isSubmitted ? fieldState.error?.message : undefined;

  return (
    <Section title={title} icon={icon} error={error}>
      <Autosize
        aria-label={title}
        placeholder={name === "charge" ? "이용요금을 입력해주세요" : required}
        minHeight={vw(40)}
        style={classes("rounded-20 border-2 border-gray100")}
        value={field.value}
        onChangeText={field.onChange}
      />
    </Section>
  );
}

/**
 * Follows the facilities table, so its order is the order on the screen, and the names in it have
 * to be unique because they are the keys.
 */
export function FacilityFields({ control }: FieldProps) {
  return (
    <Section title="시설정보">
      <View style={classes("flex-row flex-wrap justify-space-between")}>
        {facilities.map((facility) => (
          <FacilityField key={facility.name} control={control} facility={facility} />
        ))}
      </View>
    </Section>
  );
}

/**
 * A component of its own, so that the useController hook runs once per facility and not inside the
 * loop of FacilityFields.
 */
function FacilityField(props: FieldProps & { facility: (typeof facilities)[number] }) {
  const { name, label, icon, values } = props.facility;
  const { field } = useController({ control: props.control, name });
  return (
    <View style={classes("w-310 mb-30")}>
      <View style={classes("align-center")}>
        <BigIcon type={icon} />
        <Base>{label}</Base>
      </View>
      <Picker
        aria-label={label}
        placeholder={null}
        items={choicesOf(values, field.value)}
        fontSize={28}
        style={{ input: classes("text-center h-90 pl-30") }}
        value={field.value}
        onChange={field.onChange}
      />
    </View>
  );
}
