/*
 * Lays out two outlined buttons at the right end of a row, both drawn by `Tool`. Nothing is stored
 * here: the caller says whether the reminder is done and what a press does.
 */
import { View } from "react-native";

import { palette, type PaletteColor } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

interface OrganiserToolsProps {
  reminderLabel: string;
  /**
   * When true, the reminder turns from red to gray900 and is disabled; the attendee button stays
   * usable.
   */
  isReminded: boolean;
  onEditAttendees: () => void;
  onRemind: () => void;
}

/** Under the attendance panels: the way to the attendee editor, and the one reminder. */
export function OrganiserTools(props: OrganiserToolsProps) {
  const { reminderLabel, isReminded, onEditAttendees, onRemind } = props;
  return (
    <View style={classes("mt-24 flex-row justify-flex-end gap-14")}>
      <Tool text="참석자 변경" color="dark100" onPress={onEditAttendees} />
      <Tool
        text={reminderLabel}
        color={isReminded ? "gray900" : "red"}
        disabled={isReminded}
        onPress={onRemind}
      />
    </View>
  );
}

interface ToolProps {
  text: string;
  color: PaletteColor;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * One palette name colours both border and text, once as part of a class name and once as a
 * lookup.
 */
function Tool({ text, color, disabled, onPress }: ToolProps) {
  return (
    <ScaleButton
      disabled={disabled}
      style={classes(`h-72 px-26 rounded-36 flex-center bg-white border-2 border-${color}`)}
      onPress={onPress}
    >
      <Base isBold color={palette[color]}>
        {text}
      </Base>
    </ScaleButton>
  );
}
