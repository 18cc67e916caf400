/*
 * Draws one centre that the member manages as a button with its average and game count, leading to
 * that centre's page.
 */
import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

import type { ManagedCenter } from "./types";

export function ManagedCenterBox({ center }: { center: ManagedCenter }) {
  // The average may come as a number, a text, null or not at all. "187.5" is shown as 187.5, while
  // null, a missing value or a text that is no number becomes 0 and is shown as 0.0.
  const average = Number(center.center_avr) || 0;
  return (
    <ScaleButton
      scale={0.98}
      style={classes("flex-row align-center gap-20 h-100 px-28 rounded-20 bg-light-sky")}
      onPress={() => navigate("CentersNavigation", { center_idx: center.center_idx })}
    >
      <Base size={28} isBold numberOfLines={1} style={classes("flex")}>
        {center.center_name}
      </Base>
      <Base>
        <Base isBold color={scoreColor(average)}>
          {average.toFixed(1)}
        </Base>
        avg / {KrCurrency(center.center_game_number || 0)}G
      </Base>
    </ScaleButton>
  );
}
