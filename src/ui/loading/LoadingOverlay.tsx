import { View } from "react-native";

import { classes } from "@/core/styles";

import { Loader } from "./Loader";

/** Lies over its parent and keeps touches from it. */
export function LoadingOverlay() {
  return (
    <View style={classes("position-absolute top-0 left-0 w-full h-full z-index-1030 flex-center")}>
      <Loader />
    </View>
  );
}
