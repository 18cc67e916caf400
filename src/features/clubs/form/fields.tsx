/*
 * Holds the input fields for a club's information, written so that different screens can share
 * them. Values and messages come from the `ClubForm` passed to each field, and edits go back
 * through its `change`, so the owner of the form decides what is stored and when a message shows.
 * The exception is the picture, whose preview is kept locally until it is cleared. Limits come
 * from the form's rules, while the wording of labels and prompts is fixed here.
 */
import { useState } from "react";
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Autosize } from "@/ui/fields/Autosize";
import { Chip } from "@/ui/fields/Chip";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { Material, type MaterialProps } from "@/ui/fields/Material";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import type { PhotoFile } from "@/ui/media/photoFile";
import { Pictures } from "@/ui/media/Pictures";
import { Switch } from "@/ui/switches/Switch";

import { type ClubErrors, type ClubValues, LONGEST_NAME, MOST_CATEGORIES } from "./rules";

/**
 * The contract between the fields and whoever owns the state. The fields never alter `values`
 * directly; `categories`, for instance, is replaced by a new array.
 */
export interface ClubForm {
  values: ClubValues;
  /** The messages to show now. */
  errors: ClubErrors;
  /**
   * Receives only the keys that differ, such as `{ intro }`, so the owner has to merge them into
   * the remaining values.
   */
  change: (changes: Partial<ClubValues>) => void;
}

interface FieldProps {
  form: ClubForm;
}

/**
 * The text is optional because callers pass the error as it is, which is undefined while the field
 * is valid.
 */
function Message({ children }: { children?: string }) {
  return <InvalidFeedback style={classes("mt-12")}>{children}</InvalidFeedback>;
}

function Title({ children, note }: { children: string; note?: string }) {
  return (
    <Base size={28} isBold>
      {children}
      {note && <Base color={palette.gray200}> {note}</Base>}
    </Base>
  );
}

/**
 * Callers may set focus and the submit and blur handlers, but not the value, the length limit or
 * the validity, which belong to the form.
 */
type NameProps = FieldProps & Pick<MaterialProps, "autoFocus" | "onSubmitEditing" | "onBlur">;

/**
 * `input` is spread before the fixed props, so those win if the same prop should ever turn up in
 * both.
 */
export function ClubName({ form, ...input }: NameProps) {
  return (
    <View>
      <Material
        {...input}
        label="클럽명"
        fontSize={36}
        height={96}
        maxLength={LONGEST_NAME}
        returnKeyType="next"
        value={form.values.clubName}
        invalid={Boolean(form.errors.clubName)}
        onChangeText={(clubName) => form.change({ clubName })}
      />
      <Message>{form.errors.clubName}</Message>
    </View>
  );
}

/**
 * The field does not open the picker itself: the caller supplies `onPress`, and the chosen centre
 * comes back through the form's values.
 */
export function ClubCenter({ form, onPress }: FieldProps & { onPress: () => void }) {
  // The name, not the id, tells whether a centre is chosen, since an id of 0 is valid for a
  // requested one. With an empty name the grey prompt shows instead. The message is still the one
  // for `centerId`, the value that the rules check.
  const { centerName } = form.values;
  return (
    <View>
      <Pressable
        role="button"
        style={classes("h-96 flex-row align-center gap-12 border-bottom-2 border-gray100")}
        onPress={onPress}
      >
        <Base
          size={28}
          isBold={centerName !== ""}
          color={centerName ? palette.black : palette.gray200}
          numberOfLines={1}
          style={classes("flex")}
        >
          {centerName || "상주 볼링장 선택"}
        </Base>
        <DefaultIcon type="search" size={vw(40)} fill={palette.gray200} />
      </Pressable>
      <Message>{form.errors.centerId}</Message>
    </View>
  );
}

export function ClubIntro({ form }: FieldProps) {
  return (
    <View>
      <Autosize
        placeholder="클럽을 소개해주세요."
        minHeight={vw(114)}
        value={form.values.intro}
        onChangeText={(intro) => form.change({ intro })}
        style={classes("px-0 border-bottom-2 border-gray100")}
      />
      <Message>{form.errors.intro}</Message>
    </View>
  );
}

interface CategoriesProps extends FieldProps {
  title: string;
  /** `value` is what `categories` holds of a chosen one. */
  choices: { value: string; label: string }[];
  /** One more was tapped than may be chosen. */
  onTooMany?: () => void;
}

/**
 * The title is left to the caller, and so are the choices: a chosen value that is missing from
 * `choices` gets no chip but still counts towards the limit.
 */
export function ClubCategories({ form, title, choices, onTooMany }: CategoriesProps) {
  const { categories } = form.values;

  // A chosen value can be taken out even at the limit. A new one goes to the end, which keeps the
  // order of choosing: with ["3", "7"], tapping "5" gives ["3", "7", "5"]. Once five are chosen,
  // tapping a sixth changes nothing and calls `onTooMany`, if there is one.
  function toggle(value: string) {
    if (categories.includes(value))
      form.change({ categories: categories.filter((other) => other !== value) });
    else if (categories.length < MOST_CATEGORIES)
      form.change({ categories: [...categories, value] });
    else onTooMany?.();
  }

  return (
    <View>
      <Title note="(최대 5개)">{title}</Title>
      <View style={classes("flex-row flex-wrap gap-14 mt-24")}>
        {choices.map(({ value, label }) => (
          <Chip
            key={value}
            role="switch"
            label={label}
            isChosen={categories.includes(value)}
            onPress={() => toggle(value)}
          />
        ))}
      </View>
      <Message>{form.errors.categories}</Message>
    </View>
  );
}

export function ClubOpenAge({ form }: FieldProps) {
  return (
    <View style={classes("flex-row align-center")}>
      <View style={classes("flex gap-6")}>
        <Title>평균연령공개</Title>
        <Base color={palette.gray200}>클럽원 평균연령 정보를 공개합니다.</Base>
      </View>
      <Switch
        aria-label="평균연령공개"
        size="sm"
        reverse
        theme={palette.red}
        value={form.values.openAge}
        onChange={(openAge) => form.change({ openAge })}
      />
    </View>
  );
}

interface SymbolProps extends FieldProps {
  /**
   * Handed on to `Pictures` unchanged, so that a screen can learn of a running upload; it may be
   * left out.
   */
  setIsUploading?: (isUploading: boolean) => void;
}

export function ClubSymbol({ form, setIsUploading }: SymbolProps) {
  // Kept out of the form, so that `symbol` never receives the path of a mere preview.
  const [preview, setPreview] = useState<PhotoFile>();

  // Looks at the first file only, as a club has one picture; an empty list changes nothing. A
  // preview goes to the local state, and any other file replaces `symbol` with its path.
  function add([file]: PhotoFile[]) {
    if (file?.is_preview) setPreview(file);
    else if (file) form.change({ symbol: [file.file_path] });
  }

  // A preview hides the stored picture for as long as it is set. `removeCache` clears it, and the
  // picture from `symbol` shows again. Removing the picture empties `symbol` but leaves the
  // preview to `removeCache`.
  return (
    <View style={classes("gap-24")}>
      <Title note="(최대 1장)">대표이미지 등록</Title>
      <Pictures
        max={1}
        directory="club"
        files={preview ? [preview] : form.values.symbol.map((file_path) => ({ file_path }))}
        added={add}
        removeCache={() => setPreview(undefined)}
        setIsUploading={setIsUploading}
        onRemove={() => form.change({ symbol: [] })}
      />
    </View>
  );
}
