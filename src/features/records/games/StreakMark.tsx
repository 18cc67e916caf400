/*
 * Shows a run of strikes as a coloured badge with a pin and a name, and takes no space when there
 * is no run to show.
 */
import { LinearGradient } from "expo-linear-gradient";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { pin } from "@/ui/icons/shapes";

/**
 * Runs with a name of their own; the others are put together from the number, so 5 reads "5
 * BAGGER".
 */
const names: Record<number, string> = { 2: "DOUBLE", 3: "TURKEY", 12: "PERFECT" };
/**
 * A perfect game has twelve strikes, so a longer run cannot occur within a game. A run of exactly
 * twelve gets its own gradient.
 */
const most = 12;

/** What bowlers call so many strikes in a row; nothing for a single one. */
export function StreakMark({ strikes }: { strikes: number }) {
  if (strikes < 2 || strikes > most) return null;
  return (
    <LinearGradient
      colors={
        strikes === most ? [palette.blue, palette.green] : [palette.red, palette["orange-red"]]
      }
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={classes("flex-row flex-center gap-8 w-180 h-45 rounded-24 align-self-flex-end")}
    >
      <Drawing
        shapes={[{ area: pin(7, 0, 28) }]}
        grid={[14, 28]}
        width={vw(14)}
        height={vw(28)}
        color={palette.white}
      />
      <Base size={22} isBold color={palette.white}>
        {names[strikes] ?? `${strikes} BAGGER`}
      </Base>
    </LinearGradient>
  );
}
