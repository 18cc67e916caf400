/*
 * Narrows the general picker to a fixed rounded look, leaving only label, items, value and change
 * handler to the caller.
 */
import { classes } from "@/core/styles";
import { Picker, type PickerProps } from "@/ui/fields/Picker";

/**
 * `Value` is passed through, so `onChange` stays typed like the items.
 */
type FilterPickerProps<Value> = Pick<
  PickerProps<Value>,
  "aria-label" | "items" | "value" | "onChange"
>;

/** A picker in the shape of the chips beside it. */
export function FilterPicker<Value>(picker: FilterPickerProps<Value>) {
  return (
    <Picker
      {...picker}
      placeholder={null}
      fontSize={26}
      style={{
        input: classes("w-190 h-68 pl-28 pr-52 rounded-34 border-bottom-0 bg-white"),
        iconContainer: classes("right-22"),
        placeholder: classes("text-black font-bold"),
      }}
    />
  );
}
