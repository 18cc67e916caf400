/*
 * Pairs a controlled switch with a tappable label.
 */
import { Pressable, View } from "react-native";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Switch } from "@/ui/switches/Switch";

interface LabelledSwitchProps {
  label: string;
  value: boolean;
  theme?: string;
  onChange: (value: boolean) => void;
}

/** A small switch that its label toggles too. */
export function LabelledSwitch({ label, ...control }: LabelledSwitchProps) {
  // The text is hidden from screen readers and skipped by the Tab key, since the switch already
  // carries the same label; otherwise one setting would be met twice.
  return (
    <View style={classes("flex-row align-center")}>
      <Pressable
        aria-hidden
        tabIndex={-1}
        style={classes("py-16 pr-12")}
        onPress={() => control.onChange(!control.value)}
      >
        <Base size={26}>{label}</Base>
      </Pressable>
      <Switch {...control} size="sm" aria-label={label} />
    </View>
  );
}
