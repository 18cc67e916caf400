/*
 * Draws a bar with the chosen value or, while there is none, a placeholder split into a mark and a
 * hint. It holds no state: the caller passes the value and reacts to `onSelect`.
 */
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

interface SelectButtonProps {
  /**
   * An empty string means that nothing is chosen yet.
   */
  value: string;
  /** Its first word says whether the choice is required. */
  placeholder: string;
  /**
   * Stands at the right in both cases, outside the pressable part.
   */
  label: string;
  onSelect: () => void;
}

/** A bar that shows a choice and opens the screen on which it is made. */
export function SelectButton({ value, placeholder, label, onSelect }: SelectButtonProps) {
  // "(*필수) 볼링장을 선택해주세요." gives the mark "(*필수)" and the rest as hint. Red depends on exactly that
  // mark, so a change of its wording must be made in both places.
  const [mark, ...hint] = placeholder.split(" ");
  return (
    <View style={classes("h-100 pr-36 rounded-24 bg-white flex-row align-center")}>
      <Pressable
        role="button"
        style={classes("flex h-full pl-36 pr-20 flex-row align-center gap-8")}
        onPress={() => onSelect()}
      >
        {value ? (
          <Base size={28} isBold wordBreak numberOfLines={1}>
            {value}
          </Base>
        ) : (
          <>
            <Base size={28} color={mark === "(*필수)" ? palette.red : palette.stone700}>
              {mark}
            </Base>
            <Base size={28} color={palette.stone700} wordBreak numberOfLines={1}>
              {hint.join(" ")}
            </Base>
          </>
        )}
      </Pressable>
      <Base size={22} color={palette.stone700}>
        {label}
      </Base>
    </View>
  );
}
