/*
 * Gives `SelectField` defaults for its icon, boldness and font size, and passes the other props
 * through unchanged.
 */
import { palette } from "@/core/palette";
import { vw } from "@/core/styles";

import { Chevron } from "../icons/drawings";
import { SelectField, type SelectFieldProps } from "./SelectField";

type Defaulted = "icon" | "boldable" | "fontSize";

export type PickerProps<Value> = Omit<SelectFieldProps<Value>, Defaulted> &
  Partial<Pick<SelectFieldProps<Value>, Defaulted>>;

/** The select field of the forms. */
export function Picker<Value>({
  icon,
  boldable = true,
  fontSize = 24,
  ...field
}: PickerProps<Value>) {
  // Stands in only when `icon` is `undefined`; a `null` is passed on as it is, which a default
  // parameter would do as well.
  const chevron = <Chevron size={vw(25)} color={palette.gray200} />;
  return (
    <SelectField
      {...field}
      icon={icon === undefined ? chevron : icon}
      boldable={boldable}
      fontSize={fontSize}
    />
  );
}
