/*
 * Provides the inputs from which the forms of a game are built: a head with a load button, the
 * schedule, the details text and the push switch. The values belong to the caller: an input shows
 * what `values` holds and reports just the changed fields through `onChange`, so the caller has to
 * merge them. Choosing a centre is left to the caller as well. Kept here are which picker is open
 * and whether the title was touched. Messages wait for `isSubmitted`, though the title can be
 * marked invalid before that.
 */
import dayjs from "dayjs";
import { useState, type ReactNode } from "react";
import { Keyboard, Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Autosize } from "@/ui/fields/Autosize";
import type { PickerMode } from "@/ui/fields/dateTime";
import { DateTimePickerModal } from "@/ui/fields/DateTimePickerModal";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { Material } from "@/ui/fields/Material";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { Switch } from "@/ui/switches/Switch";
import { Touch } from "@/ui/Touch";

import { GameBadge } from "./GameBadge";
import { LONGEST_TITLE, type GameErrors, type GameValues } from "./gameForm";

interface GameFieldsProps {
  values: GameValues;
  onChange: (changes: Partial<GameValues>) => void;
}

export interface CheckedFieldsProps extends GameFieldsProps {
  errors: GameErrors;
  /** The form's button has been pressed: messages show from then on. */
  isSubmitted: boolean;
}

/**
 * The feedback element is rendered in any case. Its child is `false` until `isShown`, then the
 * message, or undefined for a field without an error.
 */
export function FieldError({ isShown, error }: { isShown: boolean; error?: string }) {
  return <InvalidFeedback style={classes("mt-12")}>{isShown && error}</InvalidFeedback>;
}

/**
 * The kind picks the look of the badge, outlined for 정모 and filled for 벙개, and goes into the text
 * of the load button.
 */
export function FormHead({ kind, onLoad }: { kind: "벙개" | "정모"; onLoad: () => void }) {
  return (
    <View style={classes("flex-row align-center justify-space-between")}>
      <GameBadge kind={kind} isOutlined={kind === "정모"} />
      <Touch hitSlop={vw(24)} style={classes("flex-row align-center gap-10")} onPress={onLoad}>
        <DefaultIcon type="load" size={vw(36)} fill={palette.blue} />
        <Base color={palette.blue}>{`${kind}의 최근 정보 불러오기`}</Base>
      </Touch>
    </View>
  );
}

interface ScheduleFieldsProps extends CheckedFieldsProps {
  centerPlaceholder: string;
  /**
   * The row shows `center_name`, but its error is looked up under `center_idx`: whoever sets a
   * centre must set both.
   */
  onPickCenter: () => void;
}

/** Title, date, time and centre. */
export function ScheduleFields(props: ScheduleFieldsProps) {
  const { values, errors, isSubmitted, onChange } = props;
  // One state serves both pickers, so at most one is open; undefined means that both are closed.
  const [picker, setPicker] = useState<PickerMode>();
  // Never goes back to false. An untouched empty title is not marked before submitting, but typing
  // "a" and deleting it leaves the field marked. A title that was filled in from outside is marked
  // at once if it has an error.
  const [isTitleTouched, setIsTitleTouched] = useState(false);

  function openPicker(mode: PickerMode) {
    // The title's keyboard may still be up, as when its submit key leads straight to the date
    // picker.
    Keyboard.dismiss();
    setPicker(mode);
  }

  function pick(changes: Partial<GameValues>) {
    // A confirm has to close the picker itself, since visibility depends on this state alone;
    // cancelling does the same without a change.
    setPicker(undefined);
    onChange(changes);
  }

  function changeTitle(title: string) {
    setIsTitleTouched(true);
    onChange({ title });
  }

  return (
    <>
      <View>
        <Material
          label="모임 이름"
          labelSize={24}
          fontSize={30}
          height={88}
          maxLength={LONGEST_TITLE}
          value={values.title ?? ""}
          invalid={
            Boolean(errors.title) && (isSubmitted || isTitleTouched || Boolean(values.title))
          }
          returnKeyType="next"
          onChangeText={changeTitle}
          onSubmitEditing={() => openPicker("date")}
        />
        <FieldError isShown={isSubmitted} error={errors.title} />
      </View>
      <View style={classes("flex-row gap-30")}>
        <View style={classes("flex")}>
          <PickedValue
            value={values.game_date}
            placeholder="년 / 월 / 일"
            onPress={() => openPicker("date")}
          />
          <FieldError isShown={isSubmitted} error={errors.game_date} />
        </View>
        <View style={classes("flex")}>
          <PickedValue
            value={values.game_time}
            placeholder="시간"
            onPress={() => openPicker("time")}
          />
          <FieldError isShown={isSubmitted} error={errors.game_time} />
        </View>
      </View>
      <View>
        <PickedValue
          value={values.center_name}
          placeholder={props.centerPlaceholder}
          onPress={props.onPickCenter}
        >
          <DefaultIcon type="search" size={vw(40)} fill={palette.gray200} />
        </PickedValue>
        <FieldError isShown={isSubmitted} error={errors.center_idx} />
      </View>

      <DateTimePickerModal
        isVisible={picker === "date"}
        mode="date"
        value={values.game_date}
        onConfirm={(date) => pick({ game_date: dayjs(date).format("YYYY-MM-DD") })}
        onCancel={() => setPicker(undefined)}
      />
      <DateTimePickerModal
        isVisible={picker === "time"}
        mode="time"
        value={values.game_time}
        onConfirm={(date) => pick({ game_time: dayjs(date).format("HH:mm") })}
        onCancel={() => setPicker(undefined)}
      />
    </>
  );
}

interface PickedValueProps {
  value?: string | null;
  placeholder: string;
  onPress: () => void;
  children?: ReactNode;
}

/**
 * Null, undefined and "" all give way to the placeholder, which is smaller, grey and not bold. The
 * text stays on one line, and children such as an icon stand after it.
 */
function PickedValue({ value, placeholder, onPress, children }: PickedValueProps) {
  return (
    <Pressable
      role="button"
      style={classes("h-88 flex-row align-center gap-12 border-bottom-2 border-gray100")}
      onPress={() => onPress()}
    >
      <Base
        size={value ? 30 : 24}
        isBold={Boolean(value)}
        color={value ? palette.black : palette.gray200}
        numberOfLines={1}
        style={classes("flex")}
      >
        {value || placeholder}
      </Base>
      {children}
    </Pressable>
  );
}

interface DetailsFieldProps extends GameFieldsProps {
  placeholder: string;
  /** Stands at the right end while the field is empty. */
  hint?: string;
}

/**
 * The hint disappears with the first character and returns when the text is emptied. Null content
 * is passed on as "".
 */
export function DetailsField({ values, onChange, placeholder, hint }: DetailsFieldProps) {
  return (
    <View style={classes("flex-row border-bottom-2 border-gray100")}>
      <Autosize
        placeholder={placeholder}
        fontSize={24}
        minHeight={vw(38)}
        value={values.content ?? ""}
        onChangeText={(content) => onChange({ content })}
        style={classes("flex px-0 py-24")}
      />
      {hint && !values.content ? (
        <Base color={palette.gray200} style={classes("mt-24 lh-38")}>
          {hint}
        </Base>
      ) : null}
    </View>
  );
}

const PUSH_LABEL = "클럽원에게 참불 푸시를 발송합니다.";

/**
 * A press on the text flips the switch too. That text is kept out of accessibility and tab order
 * because the switch carries the same label, which would otherwise be met twice.
 */
export function PushSwitch({ values, onChange }: GameFieldsProps) {
  // "F" is a non-empty string and so truthy, hence the second test. Missing, `false` and "F" are
  // off; `true` and "T" are on. Flipping writes a boolean, so "F" becomes `true`.
  const isOn = Boolean(values.push) && values.push !== "F";
  const flip = () => onChange({ push: !isOn });
  return (
    <View style={classes("flex-row align-center gap-16")}>
      <Pressable accessible={false} tabIndex={-1} style={classes("flex py-24")} onPress={flip}>
        <Base style={classes("text-right")}>{PUSH_LABEL}</Base>
      </Pressable>
      <Switch aria-label={PUSH_LABEL} size="sm" theme={palette.red} value={isOn} onChange={flip} />
    </View>
  );
}
