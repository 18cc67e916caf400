import { SelectArrow } from "../icons/drawings";
import { SelectField, type SelectFieldProps } from "./SelectField";

type Optional = "icon" | "boldable";

type SelectPickerProps<Value> = Omit<SelectFieldProps<Value>, Optional | "ref"> &
  Partial<Pick<SelectFieldProps<Value>, Optional>>;

/** The lighter select field of filters. */
export function SelectPicker<Value>({
  icon = <SelectArrow size={24} />,
  boldable = false,
  ...field
}: SelectPickerProps<Value>) {
  return <SelectField {...field} icon={icon} boldable={boldable} />;
}
