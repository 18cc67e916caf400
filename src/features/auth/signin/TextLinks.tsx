/*
 * Lays out text links in a row, in the order given, each calling its own handler.
 */
import { Fragment } from "react";
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

/** A centred row of small links with a line between them. */
export function TextLinks({ links }: { links: { text: string; onPress: () => void }[] }) {
  // The text serves as the key, so two links in one row must not share it. The line is drawn
  // before each link but the first: three links get two lines.
  return (
    <View style={classes("flex-row flex-center mt-20")}>
      {links.map(({ text, onPress }, index) => (
        <Fragment key={text}>
          {index > 0 && (
            <Base color={palette.gray600} aria-hidden>
              |
            </Base>
          )}
          <Pressable role="button" style={classes("h-88 justify-center px-24")} onPress={onPress}>
            <Base>{text}</Base>
          </Pressable>
        </Fragment>
      ))}
    </View>
  );
}
