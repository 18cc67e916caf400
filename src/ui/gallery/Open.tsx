import { Pressable } from "react-native";

import { classes } from "@/core/styles";

import { Base } from "../Base";

/** Opens what can't be seen on the page itself. */
export function Open({ name, onPress }: { name: string; onPress: () => void }) {
  return (
    <Pressable role="button" onPress={onPress} style={classes("bg-sky600 px-30 py-24 rounded-16")}>
      <Base size={26}>{name}</Base>
    </Pressable>
  );
}
