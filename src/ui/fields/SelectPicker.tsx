/*
 * Renders `SelectField` with an arrow and regular weight unless told otherwise, and without its
 * ref.
 */
import { SelectArrow } from "../icons/drawings";
import { SelectField, type SelectFieldProps } from "./SelectField";

type Optional = "icon" | "boldable";

type SelectPickerProps<Value> = Omit<SelectFieldProps<Value>, Optional | "ref"> &
  Partial<Pick<SelectFieldProps<Value>, Optional>>;

/** The lighter select field of filters. */
export function SelectPicker<Value>({
  icon,
  boldable = false,
  ...field
}: SelectPickerProps<Value>) {
  // Only undefined brings the arrow; a null `icon` is passed on and draws nothing.
  return (
    <SelectField
      {...field}
      icon={icon === undefined ? <SelectArrow size={24} /> : icon}
      boldable={boldable}
    />
  );
}
