/*
 * Edits the list of manager e-mails in a form of its own, apart from the centre's other values.
 * The save button lives outside, in the holder, and reaches this form through the ref handle. A
 * submit checks the patterns, drops empty places and passes the list to save; if the server
 * refuses an address, the error callback finds the place it was typed in and marks it.
 */
import { useImperativeHandle, type Ref } from "react";
import { useController, useForm, type Control } from "react-hook-form";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { emailPattern } from "@/core/utils/email";
import { Base } from "@/ui/Base";
import { ClearButton } from "@/ui/fields/ClearButton";
import { DefaultField } from "@/ui/fields/DefaultField";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";

import { refusedAddress } from "./refusedAddress";

/**
 * Fixed indexes, used for the form paths and as keys. Unused places hold empty strings, so two
 * managers leave five places blank.
 */
const PLACES = [0, 1, 2, 3, 4, 5, 6];

interface Values {
  places: string[];
}

export interface AdminFormHandle {
  submit: () => void;
}

interface AdminFormProps {
  ref?: Ref<AdminFormHandle>;
  managers: string[];
  /** The holder saves, because this form is gone as soon as its tab is left. */
  save: (managers: string[], onError: (error: unknown) => void) => void;
}

/** A centre's managers by their e-mails; the first one stays. */
export function AdminForm({ ref, managers, save }: AdminFormProps) {
  // With reValidateMode "onSubmit" a message stays while the user types and is judged again at the
  // next submit.
  const { control, handleSubmit, setError } = useForm<Values>({
    reValidateMode: "onSubmit",
    defaultValues: { places: PLACES.map((place) => managers[place] ?? "") },
  });

  // Empty places are filtered out for the request alone: "a", "", "b" is sent as "a", "b". The
  // error callback searches the unfiltered array, so a refusal of "b" marks index 2, where it
  // stands on the screen.
  const validateAndSave = handleSubmit(({ places }) =>
    save(places.filter(Boolean), (error) => {
      const refused = refusedAddress(messageOf(error));
      const place = places.findIndex((address) => address === refused);
      // A failure that names none of the typed addresses gives -1 and marks nothing.
      if (place >= 0) setError(`places.${place}`, { message: "회원정보가 없습니다." });
    }),
  );
  const submit = () => void validateAndSave();
  // Without a dependency list the handle is renewed on each render, so the holder calls the
  // current submit.
  useImperativeHandle(ref, () => ({ submit }));

  return (
    <View style={classes("mt-50 gap-20")}>
      <Base role="heading" size={28} isBold>
        운영진 <Base color={palette.dark100}>토브린아이디를 입력해주세요.(이메일)</Base>
      </Base>
      {PLACES.map((place) => (
        <Place key={place} control={control} place={place} submit={submit} />
      ))}
    </View>
  );
}

interface PlaceProps {
  control: Control<Values>;
  place: number;
  submit: () => void;
}

/**
 * One component for each place, because useController is a hook and should not be called in a
 * loop. The pattern does not apply to an empty value, so blank places pass.
 */
function Place({ control, place, submit }: PlaceProps) {
  const { field, fieldState } = useController({
    control,
    name: `places.${place}`,
    rules: { pattern: emailPattern },
  });
  // The first manager can be neither edited nor cleared; the place is greyed and its clear button
  // hidden.
  const isFixed = place === 0;

  return (
    <View>
      <View style={classes("justify-center")}>
        <DefaultField
          aria-label={`운영진 ${place + 1}`}
          height={90}
          editable={!isFixed}
          keyboardType="email-address"
          autoCompleteType="email"
          autoCorrect={false}
          style={[
            classes("pr-80 rounded-20 border-2 border-gray100"),
            isFixed && classes("bg-gray400"),
          ]}
          value={field.value}
          onChangeText={field.onChange}
          onSubmitEditing={submit}
        />
        <View style={classes("position-absolute right-24")}>
          <ClearButton
            isShown={!isFixed && field.value !== ""}
            color={palette.gray500}
            onPress={() => field.onChange("")}
          />
        </View>
      </View>
      {fieldState.error && <InvalidFeedback>{fieldState.error.message}</InvalidFeedback>}
    </View>
  );
}
