import { View } from "react-native";

import { classes, vw } from "@/core/styles";
import { Logo } from "@/ui/icons/drawings";

/** The logo in a pill: the mark of a partner centre. Sizes are in design units. */
export function PartnerBadge({ width = 64, height = 34 }: { width?: number; height?: number }) {
  return (
    <View
      role="img"
      aria-label="제휴볼링장"
      style={classes(
        `w-${width} h-${height} rounded-${height / 2} border-2 border-blue flex-center`,
      )}
    >
      <Logo width={vw(width * 0.76)} />
    </View>
  );
}
