import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

/** A white box in place of rows; `invitation` stands in blue under its text. */
export function EmptyBox({ text, invitation }: { text: string; invitation?: string | false }) {
  return (
    <View style={classes("mx-28 py-60 gap-8 align-center rounded-40 bg-white")}>
      <Base size={28} color={palette.stone700} style={classes("text-center")}>
        {text}
      </Base>
      {invitation ? (
        <Base size={28} isBold color={palette.blue}>
          {invitation}
        </Base>
      ) : null}
    </View>
  );
}
