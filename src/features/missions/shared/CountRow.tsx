import { TextInput, View } from "react-native";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { fieldText } from "@/ui/fields/defaultFieldProps";

import { PinMark } from "./drawings";

interface CountRowProps {
  label: string;
  text: string;
  onChangeText: (text: string) => void;
  /** Only one is allowed, so there is no field. */
  isFixed: boolean;
  /** In pins. */
  cost: number;
}

/** In a sheet: how many votes or entries a member buys, and what they cost. */
export function CountRow({ label, text, onChangeText, isFixed, cost }: CountRowProps) {
  return (
    <View style={classes("flex-row align-center gap-12 h-100 mb-24 border-bottom-2 border-gray")}>
      {isFixed ? (
        <Base size={44} isBold style={classes("flex")}>
          1
        </Base>
      ) : (
        <TextInput
          aria-label={label}
          allowFontScaling={false}
          keyboardType="number-pad"
          returnKeyType="done"
          maxLength={6}
          selectTextOnFocus
          value={text}
          onChangeText={onChangeText}
          style={[fieldText(44, true), classes("flex h-full nw-0")]}
        />
      )}
      <Base size={32} isBold>
        {cost}개
      </Base>
      <PinMark />
    </View>
  );
}
