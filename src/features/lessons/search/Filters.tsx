/*
 * Lays out the controls above the search results: a row of buttons that open panels, a row of
 * chips for what is already chosen, and the open panel itself. Which panel is open is the one
 * thing remembered here; the filter belongs to the parent. Panel and chips both read that filter
 * and both report through the same onChange, so a choice made in the panel appears as a chip, and
 * removing the chip clears it in the panel.
 */
import { useState } from "react";
import { Pressable, ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { toggled } from "@/core/utils/lists";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";

import { fullDayName, MONDAY_FIRST } from "../weekdays";
import { keywordFilters } from "./filter";
import { FilterPanel, type FilterProps, type PanelName } from "./FilterPanel";

/**
 * The order here is the order of the buttons. The keyword entries bring more fields than the type
 * asks for, of which the row uses name and button.
 */
const panels: { name: PanelName; button: string }[] = [
  { name: "style", button: "스타일" },
  { name: "week", button: "요일" },
  ...keywordFilters,
];

/** The filter buttons, the chips of what is chosen, and the open panel. */
export function Filters(props: FilterProps) {
  // Holding a single name means that opening one panel closes another. Pressing the button of the
  // open panel sets undefined, which closes it and leaves the filter as it was.
  const [open, setOpen] = useState<PanelName>();
  return (
    <View style={classes("pt-24 gap-16")}>
      <View style={classes("flex-row px-30 gap-10")}>
        {panels.map(({ name, button }) => (
          <Pressable
            key={name}
            role="button"
            aria-expanded={name === open}
            style={classes(
              `flex-auto h-72 rounded-36 flex-center bg-${name === open ? "blue" : "white"}`,
            )}
            onPress={() => setOpen(name === open ? undefined : name)}
          >
            <Base size={26} color={name === open ? palette.white : palette.black}>
              {button}
            </Base>
          </Pressable>
        ))}
      </View>
      <Choices {...props} />
      {open && <FilterPanel {...props} name={open} onClose={() => setOpen(undefined)} />}
    </View>
  );
}

function Choices({ filter, styles, onChange }: FilterProps) {
  // Also undefined while the list of styles is still empty, so a style preset by the route gets
  // its chip once the styles arrive.
  const style = styles.find(({ id }) => id === filter.styleId);
  // Filtering the week, not the choice, puts the chips in weekday order: Friday picked before
  // Tuesday still shows Tuesday first.
  const days = MONDAY_FIRST.filter((day) => filter.days.includes(day));
  // A missing and an empty keyword are both falsy, which is why removing a chip may simply set the
  // empty string.
  const keywords = keywordFilters.filter(({ name }) => filter[name]);
  // With null the parent has no child here and spends no gap on an empty row.
  if (!style && days.length + keywords.length === 0) return null;

  return (
    <ScrollView
      horizontal
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={classes("px-30 gap-10")}
    >
      {style && <Choice text={style.name} onRemove={() => onChange({ styleId: null })} />}
      {days.map((day) => (
        <Choice
          key={day}
          text={fullDayName(day)}
          onRemove={() => onChange({ days: toggled(days, day) })}
        />
      ))}
      {keywords.map(({ name, tag }) => (
        <Choice
          key={name}
          tag={tag}
          text={filter[name]}
          onRemove={() => onChange({ [name]: "" })}
        />
      ))}
    </ScrollView>
  );
}

/**
 * The tag says which keyword a text belongs to, as the same word could be typed for a lesson or a
 * place. Chips for style and days come without one.
 */
function Choice({ tag, text, onRemove }: { tag?: string; text?: string; onRemove: () => void }) {
  return (
    <Pressable
      role="button"
      aria-label={`${text} 지우기`}
      style={classes("h-60 px-20 flex-row align-center gap-10 rounded-30 bg-slate100")}
      onPress={onRemove}
    >
      {tag !== undefined && (
        <Base isBold color={palette.blue}>
          {tag}
        </Base>
      )}
      <Base>{text}</Base>
      <SmallIcon type="times" size={vw(22)} fill={palette.stone700} />
    </Pressable>
  );
}
