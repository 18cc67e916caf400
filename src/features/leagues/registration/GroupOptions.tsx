/*
 * Lists the groups of a league as rows that act like checkboxes. It keeps no choice of its own:
 * `active` in each option decides the mark, and a tap hands that option to the parent. The parent
 * then has to pass a new list, as `Regist` does by way of `toggleMain` and `toggleAdditional`.
 */
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

import type { LeagueGroupOption } from "../types";
import { SelectionMark } from "./marks";

interface GroupOptionsProps {
  options: LeagueGroupOption[];
  caption?: string;
  scale?: number;
  /**
   * Leaves out `disabledReason` only; an ended group is still labelled "마감".
   */
  hidesReasons?: boolean;
  onPress: (option: LeagueGroupOption) => void;
}

export function GroupOptions(props: GroupOptionsProps) {
  const { options, caption, scale = 1, hidesReasons, onPress } = props;
  return (
    <>
      {caption ? (
        <Base size={26} color={palette.blue} style={classes("mt-10")}>
          {caption}
        </Base>
      ) : null}
      {options.map((option) => {
        const { id, label, active, disabled, disabledReason, ended } = option;
        // Disabled outranks active, so a chosen group that is disabled turns grey, though it keeps
        // its selection mark.
        const look = disabled ? "bg-slate150" : active ? "bg-blue" : "bg-slate50";
        const color = disabled || active ? palette.white : palette.black;
        // An ended group shows "마감" even if it has a reason as well. Otherwise a disabled one
        // shows its reason unless these are hidden, and a group that can be chosen ends up with
        // false and no note.
        const note = ended ? "마감" : disabled && !hidesReasons && disabledReason;
        return (
          <ScaleButton
            key={id}
            role="checkbox"
            aria-checked={active}
            disabled={disabled}
            scale={scale}
            style={classes(`h-90 px-30 rounded-20 flex-row align-center gap-10 ${look}`)}
            onPress={() => onPress(option)}
          >
            <Base size={30} color={color} numberOfLines={1} wordBreak style={classes("mr-auto")}>
              {label}
            </Base>
            {note ? (
              <Base size={25} color={color}>
                {note}
              </Base>
            ) : null}
            {active ? <SelectionMark /> : null}
          </ScaleButton>
        );
      })}
    </>
  );
}
