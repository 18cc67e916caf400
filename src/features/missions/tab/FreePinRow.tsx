/*
 * Draws one row of the free-pin list: a round icon, two texts, an optional counter and a button.
 * It keeps no state, so whoever renders it works out the count, the button text and whether the
 * day's limit is reached.
 */
import { ActivityIndicator, View } from "react-native";

import { palette, type PaletteColor } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

import { RowIcon, type RowIconName } from "./drawings";

interface FreePinRowProps {
  icon: RowIconName;
  title?: string;
  subtitle?: string;
  /**
   * The counter is drawn whenever this object is given, so a count of 0 still shows, as 0/5.
   */
  counter?: { count: number; limit: number };
  button: string;
  /**
   * The name goes straight into a `bg-` class, so it has to be a palette key and not a hex value:
   * "green" gives `bg-green`. A done row ignores it and uses `bg-slate150`.
   */
  color: PaletteColor;
  /** Today's limit is reached. */
  isDone: boolean;
  /**
   * Blocks presses as `disabled` does and puts a spinner in place of the text; `aria-label` still
   * carries the button's words meanwhile.
   */
  isLoading?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * `isDone` changes nothing but the colour. A finished row can still be pressed and still calls
 * `onPress`, unless `disabled` or `isLoading` is set too.
 */
export function FreePinRow({
  icon,
  title,
  subtitle,
  counter,
  button,
  color,
  isDone,
  isLoading = false,
  disabled = false,
  onPress,
}: FreePinRowProps) {
  return (
    <View style={classes("flex-row align-center gap-18")}>
      <View style={classes("w-88 h-88 rounded-44 flex-center bg-white")}>
        <RowIcon name={icon} />
      </View>
      <View style={classes("flex gap-2")}>
        <Base size={28} isBold numberOfLines={2}>
          {title}
        </Base>
        <Base size={24} color={palette.stone700} numberOfLines={2}>
          {subtitle}
        </Base>
      </View>
      {counter && (
        <Base size={26} color={palette.gray200}>
          <Base size={26} isBold color={palette.blue}>
            {counter.count}
          </Base>
          /{counter.limit}
        </Base>
      )}
      <ScaleButton
        aria-label={button}
        aria-busy={isLoading}
        disabled={disabled || isLoading}
        style={classes(`w-150 h-68 rounded-34 flex-center bg-${isDone ? "slate150" : color}`)}
        onPress={onPress}
      >
        {isLoading ? (
          <ActivityIndicator size="small" color={palette.white} />
        ) : (
          <Base size={26} isBold color={palette.white}>
            {button}
          </Base>
        )}
      </ScaleButton>
    </View>
  );
}
