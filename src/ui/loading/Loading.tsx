/*
 * Stacks an optional logo, an optional text and the rolling ball in the centre; without props only
 * the ball shows.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "../Base";
import { Logo } from "../icons/drawings";
import { Loader } from "./Loader";

interface LoadingProps {
  isLogo?: boolean;
  isLoadingIcon?: boolean;
  /**
   * An empty text counts as none.
   */
  loadingText?: string;
  /** In points. */
  loadingIconSize?: number;
}

/** Fills its parent while a screen waits for its first answer. */
export function Loading({
  isLogo = false,
  isLoadingIcon = true,
  loadingText,
  loadingIconSize,
}: LoadingProps) {
  // A `loadingIconSize` left out reaches `Loader` as undefined, so its own default size applies.
  return (
    <View style={classes("flex flex-center")}>
      {isLogo && <Logo width={250} />}
      {loadingText ? (
        <Base isBold color={palette.blue} style={classes("my-24")}>
          {loadingText}
        </Base>
      ) : null}
      {isLoadingIcon && (
        <View style={classes("mt-32")}>
          <Loader size={loadingIconSize} />
        </View>
      )}
    </View>
  );
}
