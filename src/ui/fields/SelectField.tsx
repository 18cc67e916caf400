/*
 * Shows the present choice in a field and opens a sheet of rows to change it. The placeholder and
 * the items are joined into one list, the chosen entry is looked up in it by `itemKey` or `value`,
 * and both go to the sheet. A tap on a row closes the sheet and reports the value to the owner,
 * who must pass it back before the field shows it. The only state kept here is whether the sheet
 * is open. The sheet knows the chosen row by object identity, so the list and the chosen entry
 * have to come from the same render.
 */
import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from "react";
import {
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from "react-native";

import { palette } from "@/core/palette";
import { classes, getOsFont, vw } from "@/core/styles";

import { Base } from "../Base";
import { ModalLayer } from "../modals/ModalLayer";
import { SheetBox } from "../modals/SheetBox";
import { Touch } from "../Touch";

/**
 * A `key` is both what `itemKey` is matched against and the React key of the row, so keys must not
 * repeat within one list. Without one, the row falls back to its index.
 */
export interface PickerItem<Value> {
  label: string;
  value: Value;
  key?: string | number;
}

export interface PickerHandle {
  /** Opens or closes the list, for a tap elsewhere. */
  togglePicker(): void;
}

export interface SelectFieldProps<Value> {
  ref?: Ref<PickerHandle>;
  items: readonly PickerItem<Value>[];
  /** A text is also the first item of the list, with the empty text as its value; null offers only the items. */
  placeholder: string | null;
  /** Names a field without a placeholder, and its list. */
  "aria-label"?: string;
  /**
   * Compared with `===`, so an object must be the very one held by the item. When nothing matches,
   * the field shows the placeholder.
   */
  value?: Value | "" | null;
  /** A method, so that without a placeholder a function that knows no empty text will do. */
  onChange(value: Value | ""): void;
  /** The key of the chosen item, where values repeat. */
  itemKey?: string | number;
  disabled?: boolean;
  invalid?: boolean;
  style?: {
    input?: StyleProp<TextStyle>;
    iconContainer?: StyleProp<ViewStyle>;
    /**
     * Applied last and only while nothing is chosen, so its colour wins even over the red of an
     * invalid field.
     */
    placeholder?: StyleProp<TextStyle>;
  };
  /** Of the text. */
  color?: string;
  icon: ReactNode;
  boldable: boolean;
  /** In design units. */
  fontSize: number;
}

/** Sorts a field's style into what its text takes and what the box around it takes. */
function splitStyle(style: StyleProp<TextStyle>): [text: TextStyle, box: ViewStyle] {
  // Flattening first lets later entries of a style array win before the split, and a missing style
  // becomes an empty object.
  const {
    color,
    fontFamily,
    fontSize,
    fontWeight,
    letterSpacing,
    lineHeight,
    textAlign,
    ...box
  }: TextStyle = StyleSheet.flatten(style) ?? {};
  const text = { color, fontFamily, fontSize, fontWeight, letterSpacing, lineHeight, textAlign };
  // Unset parts are dropped, or they would overwrite the field's own font and colour with
  // undefined. For example, `{ fontSize: 20, height: 80 }` gives `[{ fontSize: 20 }, { height: 80
  // }]`.
  return [Object.fromEntries(Object.entries(text).filter(([, set]) => set !== undefined)), box];
}

/** A field that opens a list of choices. */
export function SelectField<Value>({
  ref,
  items,
  placeholder,
  "aria-label": label,
  value,
  onChange,
  itemKey,
  disabled = false,
  invalid = false,
  style,
  color = palette.black,
  icon,
  boldable,
  fontSize,
}: SelectFieldProps<Value>) {
  const [isOpen, setIsOpen] = useState(false);
  // The updater form reads the latest state, so two calls before a render cancel out.
  useImperativeHandle(ref, () => ({ togglePicker: () => setIsOpen((open) => !open) }));

  const choices: PickerItem<Value | "">[] = [
    ...(placeholder === null ? [] : [{ label: placeholder, value: "" as const }]),
    ...items,
  ];
  // The first match wins, so with repeated values only `itemKey` can reach a later one. Once it is
  // given, `value` is not looked at, and the placeholder entry, having no key, cannot match.
  const chosen =
    itemKey === undefined
      ? choices.find((item) => item.value === value)
      : choices.find((item) => item.key === itemKey);
  // The empty text counts as no choice even though it finds the placeholder entry: its label is
  // then shown pale and not bold, but its row is marked in the sheet.
  const isChosen = chosen !== undefined && chosen.value !== "";
  const [text, box] = splitStyle(style?.input);

  return (
    <>
      <Pressable
        role="combobox"
        aria-label={placeholder ?? label}
        aria-expanded={isOpen}
        disabled={disabled}
        style={[
          classes("h-100 flex-row align-center pr-30 border-bottom-2"),
          { borderColor: invalid ? palette.red : palette.gray100 },
          box,
        ]}
        onPress={() => setIsOpen(true)}
      >
        <Text
          allowFontScaling={false}
          numberOfLines={1}
          style={[
            classes("flex"),
            {
              fontFamily: getOsFont(isChosen && boldable),
              fontWeight: isChosen && boldable ? "bold" : "normal",
              fontSize: vw(fontSize),
              letterSpacing: -vw(fontSize * 0.05),
              color,
            },
            text,
            !isChosen && { color: invalid ? palette.red : palette.gray200 },
            !isChosen && style?.placeholder,
          ]}
        >
          {chosen?.label ?? placeholder}
        </Text>
        <View
          style={[
            classes("position-absolute top-0 bottom-0 right-0 flex-center"),
            { pointerEvents: "none" },
            style?.iconContainer,
          ]}
        >
          {icon}
        </View>
      </Pressable>
      <ChoiceSheet
        isVisible={isOpen}
        title={placeholder ?? label ?? "선택"}
        choices={choices}
        chosen={chosen}
        onClose={() => setIsOpen(false)}
        onChoose={(choice) => {
          // Runs for every tapped row, also the one already chosen, so `onChange` may get the
          // value it had.
          setIsOpen(false);
          onChange(choice.value);
        }}
      />
    </>
  );
}

/**
 * Keeps no choice of its own: a row reports at once through `onChoose`, while the button in the
 * header, the backdrop and going back merely call `onClose`.
 */
function ChoiceSheet<Choice extends { label: string; key?: string | number }>({
  isVisible,
  title,
  choices,
  chosen,
  onChoose,
  onClose,
}: {
  isVisible: boolean;
  title: string;
  choices: readonly Choice[];
  chosen?: Choice;
  onChoose: (choice: Choice) => void;
  onClose: () => void;
}) {
  // Lets the chosen row scroll itself into view once it is laid out: a row at `vw(460)` moves the
  // list to `vw(240)`, which leaves `vw(220)` of earlier rows above it.
  const list = useRef<ScrollView>(null);

  return (
    <ModalLayer
      isVisible={isVisible}
      entrance="slide"
      label={title}
      style={classes("justify-flex-end")}
      onBack={onClose}
      onBackdropPress={onClose}
    >
      <SheetBox>
        <View
          style={classes(
            "flex-row align-center justify-space-between px-40 h-100 border-bottom-1 border-gray100",
          )}
        >
          <Base size={28} isBold>
            {title}
          </Base>
          <Touch hitSlop={vw(24)} onPress={onClose}>
            <Base size={28} isBold color={palette.blue}>
              완료
            </Base>
          </Touch>
        </View>
        <ScrollView
          ref={list}
          role="menu"
          style={classes("xh-560")}
          contentContainerStyle={classes("pt-10 pb-20")}
        >
          {choices.map((choice, index) => {
            // Identity rather than value, so that of two items with equal values just one is
            // marked.
            const isChosen = choice === chosen;
            return (
              <Pressable
                key={choice.key ?? index}
                role="menuitem"
                aria-selected={isChosen}
                style={({ pressed }) => [
                  classes("h-90 px-40 justify-center"),
                  pressed && classes("bg-slate50"),
                ]}
                onLayout={
                  isChosen
                    ? ({ nativeEvent }) =>
                        list.current?.scrollTo({
                          y: nativeEvent.layout.y - vw(220),
                          animated: false,
                        })
                    : undefined
                }
                onPress={() => onChoose(choice)}
              >
                <Base size={28} isBold={isChosen} color={isChosen ? palette.blue : palette.black}>
                  {choice.label}
                </Base>
              </Pressable>
            );
          })}
        </ScrollView>
      </SheetBox>
    </ModalLayer>
  );
}
