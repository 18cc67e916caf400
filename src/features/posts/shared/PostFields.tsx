/*
 * Supplies the title, body, photo and submit parts from which post forms are put together. Text,
 * errors and photo state come in as props and edits go out through callbacks, so the form that
 * uses them stays the sole owner of its data. The submit button likewise only reflects the flags
 * it is given.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Autosize } from "@/ui/fields/Autosize";
import { DefaultField } from "@/ui/fields/DefaultField";
import type { FieldRef } from "@/ui/fields/defaultFieldProps";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { SubmitButton } from "@/ui/fields/SubmitButton";
import { Pictures } from "@/ui/media/Pictures";
import type { usePhotos } from "@/ui/media/usePhotos";
import { useBottomInset } from "@/ui/modals/useBottomInset";

// The fields of every post form. Their rules and request fields are in `postForm.ts`.

export interface TextFieldProps {
  value: string;
  onChange: (text: string) => void;
  error?: string;
}

interface TitleFieldProps extends TextFieldProps {
  placeholder?: string;
  autoFocus: boolean;
  /** The return key, which leads on to the body. */
  onNext: () => void;
  /** Stands before the field, in its row. */
  children?: ReactNode;
}

/**
 * The limit of 40 characters is fixed here, and a caller's own `placeholder` doesn't change it.
 * With `submitBehavior="submit"` the return key fires `onNext` without blurring the field, so the
 * keyboard needn't close while focus moves on.
 */
export function TitleField({
  value,
  onChange,
  error,
  placeholder = "제목(40자이내)",
  autoFocus,
  onNext,
  children,
}: TitleFieldProps) {
  return (
    <View>
      <View style={classes("flex-row")}>
        {children}
        <DefaultField
          placeholder={placeholder}
          maxLength={40}
          autoFocus={autoFocus}
          returnKeyType="next"
          submitBehavior="submit"
          value={value}
          onChangeText={onChange}
          onSubmitEditing={onNext}
          style={classes("flex px-0")}
        />
      </View>
      <InvalidFeedback>{error}</InvalidFeedback>
    </View>
  );
}

/**
 * A stored `<br>` is shown as a line break: "a<br>b" appears on two lines. `onChange` then
 * receives the text with "\n" in place of the tag, so an edited value no longer has the form it
 * was loaded in.
 */
export function BodyField({ ref, value, onChange, error }: TextFieldProps & { ref?: FieldRef }) {
  return (
    <View>
      <Autosize
        ref={ref}
        placeholder="내용"
        minHeight={vw(307)}
        value={value.replaceAll("<br>", "\n")}
        onChangeText={onChange}
        style={classes("px-0 border-bottom-2 border-gray100")}
      />
      <InvalidFeedback>{error}</InvalidFeedback>
    </View>
  );
}

interface PhotosFieldProps {
  /**
   * The form calls `usePhotos` itself and passes the result in; only its `field` part is used
   * here.
   */
  photos: ReturnType<typeof usePhotos>;
  directory?: string;
}

export function PhotosField({ photos, directory = "board" }: PhotosFieldProps) {
  return (
    <View style={classes("py-40")}>
      <Pictures {...photos.field} max={10} directory={directory} />
    </View>
  );
}

interface PostSubmitButtonProps {
  text?: string;
  /** Every rule holds. The button can be pressed all the same: that shows what is missing. */
  isValid: boolean;
  isUploading: boolean;
  /**
   * Separate from `isValid`, which only affects how the button looks and leaves it pressable.
   */
  disabled?: boolean;
  onPress: () => void;
}

/** The `footer` of the form's `FormPage`. */
export function PostSubmitButton({
  text = "등록",
  isValid,
  isUploading,
  disabled,
  onPress,
}: PostSubmitButtonProps) {
  // The inset is added to the height and again as bottom padding. The bar thus reaches the
  // screen's edge while the label keeps its `vw(110)` of room: an inset of 34 gives a height of
  // `vw(110)` + 34.
  const inset = useBottomInset();
  // A valid form whose photos are still uploading isn't ready: it gets the grey colours, but its
  // label stays bold because the weight follows `isValid` alone.
  const isReady = isValid && !isUploading;
  return (
    <SubmitButton
      submit={() => onPress()}
      isValid={isReady}
      validColors={palette.blue}
      invalidColors={palette.gray100}
      disabled={disabled}
      style={[classes("border-none"), { height: vw(110) + inset }]}
      buttonStyle={{ paddingBottom: inset }}
    >
      <Base size={28} isBold={isValid} color={isReady ? palette.white : palette.gray200}>
        {text}
      </Base>
    </SubmitButton>
  );
}
