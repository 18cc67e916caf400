/*
 * Picks the page body that belongs to a special number and renders it below a top margin. A new
 * number needs an entry in `bodies` as well as in `./marker`.
 */
import { View } from "react-native";

import { classes } from "@/core/styles";

import type { SpecialNumber } from "./marker";
import { SpecialPost2, SpecialPost4, SpecialPost6, SpecialPost7 } from "./recruitingPages";
import { SpecialPost1, SpecialPost3, SpecialPost5 } from "./tabbedPages";

const bodies = {
  1: SpecialPost1,
  2: SpecialPost2,
  3: SpecialPost3,
  4: SpecialPost4,
  5: SpecialPost5,
  6: SpecialPost6,
  7: SpecialPost7,
};

export default function SpecialPost({ number }: { number: SpecialNumber }) {
  // `number` is a string such as "3"; it finds the numeric key 3 because object keys are strings
  // in JavaScript.
  const Body = bodies[number];
  return (
    <View style={classes("mt-40")}>
      <Body />
    </View>
  );
}
