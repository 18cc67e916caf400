import {
  useController,
  type Control,
  type FieldPath,
  type FieldValues,
  type RegisterOptions,
} from "react-hook-form";

import { palette } from "@/core/palette";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { Material, type MaterialProps } from "@/ui/fields/Material";

interface AuthFieldProps<Form extends FieldValues> extends Omit<
  MaterialProps,
  "value" | "filled" | "invalid" | "onChangeText" | "clear"
> {
  control: Control<Form>;
  name: FieldPath<Form>;
  rules?: RegisterOptions<Form, FieldPath<Form>>;
  /** The field turns red only once the form was submitted, not while it is first typed into. */
  invalidAfterSubmit?: boolean;
}

/** A field of the sign-in and sign-up forms; its error shows once the form was submitted. */
export function AuthField<Form extends FieldValues>({
  control,
  name,
  rules,
  invalidAfterSubmit = false,
  ...input
}: AuthFieldProps<Form>) {
  const { field, fieldState, formState } = useController({ control, name, rules });
  return (
    <>
      <Material
        clearButtonColor={palette.gray200}
        {...input}
        value={field.value ?? ""}
        filled={Boolean(field.value)}
        invalid={Boolean(fieldState.error) && (formState.isSubmitted || !invalidAfterSubmit)}
        onChangeText={field.onChange}
        clear={() => field.onChange("")}
      />
      {formState.isSubmitted && fieldState.error?.message ? (
        <InvalidFeedback>{fieldState.error.message}</InvalidFeedback>
      ) : null}
    </>
  );
}
