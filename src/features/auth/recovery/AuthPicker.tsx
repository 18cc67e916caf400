import type { Ref } from "react";
import { useController, type Control, type FieldPath, type FieldValues } from "react-hook-form";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { Picker } from "@/ui/fields/Picker";
import type { PickerHandle, PickerItem } from "@/ui/fields/SelectField";

interface AuthPickerProps<Form extends FieldValues> {
  ref?: Ref<PickerHandle>;
  control: Control<Form>;
  name: FieldPath<Form>;
  /** What to say when nothing is chosen. */
  required?: string | true;
  placeholder: string;
  items: readonly PickerItem<string>[];
  /** In design units; without one it fills the row. */
  width?: number;
}

/** A choice of a sign-in form that has to be made; it turns red once the form was submitted. */
export function AuthPicker<Form extends FieldValues>({
  ref,
  control,
  name,
  required = true,
  placeholder,
  items,
  width,
}: AuthPickerProps<Form>) {
  const { field, fieldState, formState } = useController({ control, name, rules: { required } });
  return (
    <View style={classes(width ? `w-${width}` : "w-full")}>
      <Picker
        ref={ref}
        items={items}
        placeholder={placeholder}
        value={field.value}
        onChange={field.onChange}
        invalid={formState.isSubmitted && fieldState.invalid}
        fontSize={28}
      />
    </View>
  );
}
