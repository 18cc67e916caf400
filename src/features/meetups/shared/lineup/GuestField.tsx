/*
 * Draws one guest as a row with a remove button, a name and an average. It keeps no text itself:
 * typing sends a copy of the whole row with one field replaced, and the owner must pass that row
 * back in. Submitting the name moves the focus to the average.
 */
import { useRef } from "react";
import { TextInput, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { highestScore, isHigh } from "@/core/utils/score";
import { NICK_NAME_LENGTH } from "@/features/clubs/shared/nickName";
import { fieldText } from "@/ui/fields/defaultFieldProps";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";

import type { GuestErrors, GuestRow } from "./guestRows";
import { RemoveButton } from "./RemoveButton";

interface GuestFieldProps {
  guest: GuestRow;
  /**
   * Its mere presence turns the border around both inputs red. The messages follow below, the
   * name's before the average's.
   */
  errors?: GuestErrors;
  /**
   * Locks the two inputs only. The remove button stays active, so the owner's `remove` has to turn
   * presses away while saving.
   */
  editable: boolean;
  onChange: (guest: GuestRow) => void;
  /**
   * Receives the same object that came in as `guest`, so the owner can find it by identity.
   */
  remove: (guest: GuestRow) => void;
}

export function GuestField({ guest, errors, editable, onChange, remove }: GuestFieldProps) {
  const averageInput = useRef<TextInput>(null);
  // A row may have no average yet; "" keeps the input controlled. The red for a high average stops
  // above `highestScore`, so with a limit of 300 a typed 301 is not coloured.
  const { name, average = "" } = guest;
  const input = { editable, allowFontScaling: false, placeholderTextColor: palette.gray900 };

  return (
    <View style={classes("mb-20")}>
      <View style={classes("flex-row align-center gap-20")}>
        <RemoveButton label={`${name || "게스트"} 삭제`} onPress={() => remove(guest)} />
        <View
          style={classes(
            `flex flex-row h-90 rounded-12 border-2 ${errors ? "border-red" : "border-gray"}`,
          )}
        >
          <TextInput
            {...input}
            aria-label="게스트 닉네임"
            placeholder="게스트"
            autoComplete="username"
            returnKeyType="next"
            submitBehavior="submit"
            maxLength={NICK_NAME_LENGTH}
            value={name}
            onChangeText={(text) => onChange({ ...guest, name: text })}
            onSubmitEditing={() => averageInput.current?.focus()}
            style={[fieldText(28, true), classes("flex nw-0 px-24")]}
          />
          <TextInput
            {...input}
            ref={averageInput}
            aria-label="게스트 에버"
            placeholder="에버"
            keyboardType="decimal-pad"
            maxLength={5}
            value={average}
            onChangeText={(text) => onChange({ ...guest, average: text })}
            style={[
              fieldText(28),
              classes("w-180 text-center border-left-2 border-gray"),
              isHigh(average) && Number(average) <= highestScore && classes("text-red"),
            ]}
          />
        </View>
      </View>
      {[errors?.name, errors?.average].filter(Boolean).map((error) => (
        <InvalidFeedback key={error} style={classes("mt-10 ml-60")}>
          {error}
        </InvalidFeedback>
      ))}
    </View>
  );
}
