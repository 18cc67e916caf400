/*
 * Draws a round button of size 40 with a white cross. The hit slop of 18 widens the pressable area
 * to 76 on each axis, and the label names the icon.
 */
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { Touch } from "@/ui/Touch";

/** The grey cross at the start of a row. */
export function RemoveButton({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Touch
      aria-label={label}
      hitSlop={vw(18)}
      style={classes("w-40 h-40 rounded-20 flex-center bg-gray600")}
      onPress={onPress}
    >
      <SmallIcon type="times" size={vw(20)} fill={palette.white} />
    </Touch>
  );
}
