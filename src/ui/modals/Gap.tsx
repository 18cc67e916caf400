import { View } from "react-native";

import { classes } from "@/core/styles";

/** Empty space, in design units. */
export function Gap({ width = 0, height = 0, classes: more = "" }) {
  return <View style={classes(`w-${width} h-${height} ${more}`)} />;
}
