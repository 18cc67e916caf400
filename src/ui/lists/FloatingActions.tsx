import { View } from "react-native";

import { classes } from "@/core/styles";

import { Base } from "../Base";
import { ScaleButton } from "../ScaleButton";
import { Fading } from "./Fading";
import type { Visibility } from "./scrollActions";
import { ToTopListOffsetButton } from "./ToTopListOffsetButton";

interface FloatingActionsProps {
  shown: Visibility;
  /** Without it there is no button to the top. */
  onTop?: () => void;
  /** Leave it out for a reader who may not write here. */
  onCreate?: () => void;
  createLabel?: string;
  /** Fading takes this long, in milliseconds. */
  duration?: number;
}

/** Over a list: a pill in the middle to write something, and the way back to the top at the right. */
export function FloatingActions({
  shown,
  onTop,
  onCreate,
  createLabel = "글쓰기",
  duration,
}: FloatingActionsProps) {
  return (
    <Fading
      shown={shown}
      duration={duration}
      style={classes("position-absolute left-0 right-0 bottom-60 align-center")}
    >
      {onCreate ? (
        <ScaleButton
          onPress={onCreate}
          style={classes("nw-220 px-40 h-90 rounded-45 flex-center bg-blue shadow2")}
        >
          <Base size={30} isBold color="white">
            {createLabel}
          </Base>
        </ScaleButton>
      ) : (
        <View style={classes("h-90")} />
      )}
      {onTop && (
        <View style={classes("position-absolute right-60")}>
          <ToTopListOffsetButton toTopFlatListOffset={onTop} useShadow />
        </View>
      )}
    </Fading>
  );
}
