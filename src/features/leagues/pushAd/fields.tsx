/*
 * Supplies the parts the push form is built from: a titled card, a text field with a counter, a
 * day field and the rows of ranges. The values belong to the parent; each input shows what it is
 * given and reports a change through its callback. The only state kept here is whether the day
 * picker is open.
 */
import { useState, type ReactNode } from "react";
import { Keyboard, TextInput, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, getOsFont, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { DateTimePickerModal } from "@/ui/fields/DateTimePickerModal";
import { TooltipIcon } from "@/ui/icons/TooltipIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import type { PushRangeOption } from "../types";
import { Calendar } from "./drawings";

/**
 * Shared by the day field and the range rows. It has no background, because each of them adds its
 * own.
 */
const ROW = "flex-row align-center justify-between h-90 px-24 rounded-20";

interface CardProps {
  heading: string;
  /**
   * The label is what a screen reader announces, as the icon has no text.
   */
  info?: { label: string; onPress: () => void };
  children: ReactNode;
}

export function Card({ heading, info, children }: CardProps) {
  return (
    <View style={classes("bg-white rounded-30 p-30 gap-16")}>
      <View style={classes("flex-row align-center justify-between gap-10")}>
        <Base size={28} isBold wordBreak>
          {heading}
        </Base>
        {info && (
          <ScaleButton aria-label={info.label} hitSlop={12} onPress={info.onPress}>
            <TooltipIcon name="info" width={vw(40)} height={vw(40)} color={palette.blue} />
          </ScaleButton>
        )}
      </View>
      {children}
    </View>
  );
}

interface CountedFieldProps {
  label: string;
  value: string;
  maxLength: number;
  multiline?: boolean;
  onChangeText: (text: string) => void;
}

/**
 * `label` is split off because it isn't a property of `TextInput`; everything else goes straight
 * to it. The counter uses `length`, which counts UTF-16 units, so 🎳 adds 2 and not 1.
 */
export function CountedField({ label, ...input }: CountedFieldProps) {
  return (
    <View style={classes("gap-8")}>
      <Base size={22} color={palette.gray200} style={classes("text-right")}>
        {input.value.length} / {input.maxLength}
      </Base>
      <TextInput
        {...input}
        aria-label={label}
        allowFontScaling={false}
        textAlignVertical={input.multiline ? "top" : "center"}
        style={[
          classes("px-24 rounded-20 bg-slate50 text-28 text-black"),
          classes(input.multiline ? "h-160 py-24" : "h-90"),
          { fontFamily: getOsFont() },
        ]}
      />
    </View>
  );
}

interface DayFieldProps {
  /**
   * An empty string shows the placeholder in grey.
   */
  value: string;
  placeholder: string;
  maximumDate?: Date;
  onPick: (day: Date) => void;
}

export function DayField({ value, placeholder, maximumDate, onPick }: DayFieldProps) {
  const [isOpen, setOpen] = useState(false);

  // The keyboard may still be up from a text field, and would otherwise stay open along with the
  // picker.
  function open() {
    Keyboard.dismiss();
    setOpen(true);
  }

  // Closing is left to this component, so the parent only has to deal with the picked day.
  // Cancelling closes the picker without calling `onPick`.
  function confirm(day: Date) {
    setOpen(false);
    onPick(day);
  }

  return (
    <>
      <ScaleButton scale={0.98} style={classes(`${ROW} bg-slate50`)} onPress={open}>
        <Base size={28} color={value ? palette.black : palette.gray200}>
          {value || placeholder}
        </Base>
        <Calendar size={vw(36)} color={palette.gray200} />
      </ScaleButton>
      <DateTimePickerModal
        isVisible={isOpen}
        value={value}
        maximumDate={maximumDate}
        onConfirm={confirm}
        onCancel={() => setOpen(false)}
      />
    </>
  );
}

interface RangeRowsProps {
  options: PushRangeOption[];
  /**
   * Compared with each distance by value. A new form starts with 3, so no row is marked at first
   * if the options lack that distance.
   */
  chosen: number;
  onChoose: (distance: number) => void;
}

/**
 * The distance doubles as the key, so it must not occur twice among the options. Only the first
 * row gets the prefix: distances of 3 and 5 read "반경 3km" and "5km". An empty list, as while the
 * ranges load, renders nothing.
 */
export function RangeRows({ options, chosen, onChoose }: RangeRowsProps) {
  return options.map(({ distance, price }, index) => {
    const isChosen = distance === chosen;
    return (
      <ScaleButton
        key={distance}
        role="radio"
        aria-checked={isChosen}
        scale={0.98}
        style={classes(`${ROW} ${isChosen ? "bg-blue" : "bg-slate50"}`)}
        onPress={() => onChoose(distance)}
      >
        <Base size={28} isBold color={isChosen ? palette.white : palette.black}>
          {`${index === 0 ? "반경 " : ""}${distance}km`}
        </Base>
        <Base size={28} color={isChosen ? palette.white : palette.stone700}>
          {KrCurrency(price)}원
        </Base>
      </ScaleButton>
    );
  });
}
