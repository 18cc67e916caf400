/*
 * Nothing can be typed here: the prompt is plain text inside a `ScaleButton`, and a press calls
 * `onPress`, so the caller decides where it leads.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

import { Base } from "../Base";
import { SearchMark } from "../icons/drawings";
import { ScaleButton } from "../ScaleButton";

/** Looks like a search field and opens the search screen. */
export function GoToSearch({
  text = "검색어를 입력하세요.",
  onPress,
}: {
  /**
   * The default stands in for `undefined` alone; an empty string leaves the button without a
   * prompt.
   */
  text?: string;
  onPress: () => void;
}) {
  return (
    <ScaleButton
      onPress={onPress}
      style={classes("justify-center h-100 rounded-20 border-2 border-gray100 pl-28")}
    >
      <Base size={28} color={palette.gray200}>
        {text}
      </Base>
      <View style={classes("position-absolute right-30")}>
        <SearchMark size={vw(37)} color={palette.gray200} />
      </View>
    </ScaleButton>
  );
}
