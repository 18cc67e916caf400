/*
 * Renders the panel for one way of narrowing the search: a choice of style, a choice of weekdays,
 * or a text field for one of the keywords. The panel holds no filter state of its own. It shows
 * what the given filter contains and reports each change as a partial filter through onChange,
 * whereupon the owner passes a new filter back down. Closing is separate from choosing, so a
 * choice takes effect while the panel stays open.
 */
import type { ReactNode } from "react";
import { Pressable, TextInput, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, getOsFont, vw } from "@/core/styles";
import { toggled } from "@/core/utils/lists";
import { Base } from "@/ui/Base";
import { ClearButton } from "@/ui/fields/ClearButton";
import { SmallIcon } from "@/ui/icons/SmallIcon";

import { LessonButton } from "../shared/LessonButton";
import { StyleButton } from "../shared/StyleButton";
import type { LessonStyle } from "../types";
import { MONDAY_FIRST, shortDayName } from "../weekdays";
import { keywordFilters, type KeywordName, type LessonFilter } from "./filter";

export type PanelName = "style" | "week" | KeywordName;

export interface FilterProps {
  filter: LessonFilter;
  styles: LessonStyle[];
  /**
   * Takes just the fields that change, and the owner merges them into the rest. A styleId of null
   * clears the style, while leaving styleId out keeps the one chosen.
   */
  onChange: (change: Partial<LessonFilter>) => void;
}

export function FilterPanel(props: FilterProps & { name: PanelName; onClose: () => void }) {
  const { name, onClose } = props;
  // Undefined for "style" and "week", so exactly one of the three branches below renders. For
  // "classKeyword" it is the table entry of that name, which supplies the field's texts.
  const keyword = keywordFilters.find((one) => one.name === name);
  return (
    <View style={classes("mx-30 p-30 gap-24 rounded-24 bg-white")}>
      {name === "style" && <StyleChoice {...props} />}
      {name === "week" && <WeekChoice {...props} />}
      {keyword && <KeywordField key={name} {...props} keyword={keyword} />}
      <LessonButton isSmall text="닫기" onPress={onClose} />
    </View>
  );
}

const Heading = ({ children }: { children: ReactNode }) => (
  <Base size={30} role="heading">
    {children}
  </Base>
);

const Bold = ({ children }: { children: string }) => (
  <Base size={30} isBold>
    {children}
  </Base>
);

/**
 * One style at a time, and pressing it again takes it back: with style 3 chosen, pressing 5
 * reports styleId 5, whereas pressing 3 reports null.
 */
function StyleChoice({ filter, styles, onChange }: FilterProps) {
  return (
    <>
      <Heading>
        이런 <Bold>스타일</Bold>을 배우고싶어요
      </Heading>
      <View style={classes("flex-row flex-wrap gap-9")}>
        {styles.map((style) => (
          <StyleButton
            key={style.id}
            style={style}
            isChosen={style.id === filter.styleId}
            onPress={() => onChange({ styleId: style.id === filter.styleId ? null : style.id })}
          />
        ))}
      </View>
    </>
  );
}

/**
 * Several days can be chosen together. A press reports a whole new list of days, because the owner
 * replaces the field instead of adding to it. The buttons follow MONDAY_FIRST, whatever order the
 * chosen days are in.
 */
function WeekChoice({ filter: { days }, onChange }: FilterProps) {
  return (
    <>
      <Heading>
        이 <Bold>요일들</Bold>에 배우고싶어요
      </Heading>
      <View style={classes("flex-row gap-10")}>
        {MONDAY_FIRST.map((day) => {
          const isChosen = days.includes(day);
          return (
            <Pressable
              key={day}
              role="checkbox"
              aria-checked={isChosen}
              style={classes(
                `flex h-84 rounded-16 flex-center bg-${isChosen ? "blue" : "slate50"}`,
              )}
              onPress={() => onChange({ days: toggled(days, day) })}
            >
              <Base size={28} isBold color={isChosen ? palette.white : palette.gray200}>
                {shortDayName(day)}
              </Base>
              <View
                style={classes(
                  "absolute top-n8 right-n6 w-30 h-30 rounded-15 flex-center bg-white shadow1",
                )}
              >
                <SmallIcon
                  type="check"
                  size={vw(20)}
                  fill={isChosen ? palette.blue : palette.gray600}
                />
              </View>
            </Pressable>
          );
        })}
      </View>
    </>
  );
}

/**
 * The panel keys this by the keyword's name, so going from one keyword to another mounts a new
 * input instead of reusing the old one with its focus and cursor.
 */
function KeywordField(props: FilterProps & { keyword: (typeof keywordFilters)[number] }) {
  const { name, button, heading, placeholder } = props.keyword;
  // A keyword is missing from the filter until it is first typed. The empty string keeps the input
  // controlled from the start and keeps the clear button hidden.
  const text = props.filter[name] ?? "";
  // The computed key lets one setter serve every keyword: typing "ab" in the class panel reports {
  // classKeyword: "ab" }. It runs on each change of the text, so the filter follows the typing
  // without a submit.
  const setText = (next: string) => props.onChange({ [name]: next });
  return (
    <>
      <Heading>{heading}</Heading>
      <View style={classes("flex-row align-center px-24 rounded-16 bg-slate50")}>
        <TextInput
          aria-label={button}
          allowFontScaling={false}
          returnKeyType="search"
          value={text}
          placeholder={placeholder}
          placeholderTextColor="#868686"
          style={[classes("flex nw-0 h-88 p-0 text-28 text-black"), { fontFamily: getOsFont() }]}
          onChangeText={setText}
        />
        <ClearButton isShown={text !== ""} color={palette.gray600} onPress={() => setText("")} />
      </View>
    </>
  );
}
