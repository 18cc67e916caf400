/*
 * Draws the strike, spare and gutter marks as stroked lines, scaled with the screen width.
 */
import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { Drawing } from "@/ui/icons/Drawing";

const lines = {
  spare: "M11 1L1 19",
  strike: "M1 1L11 19M11 1L1 19",
  gutter: "M1 1H11",
};

/** A mark of a frame sheet that is no digit. */
export function RecordIcon({ type }: { type: keyof typeof lines }) {
  // The gutter is a flat dash at y = 1, so a grid 2 high centres it; the other two run from y = 1
  // to 19.
  const height = type === "gutter" ? 2 : 20;
  return (
    <Drawing
      shapes={[{ line: lines[type] }]}
      grid={[12, height]}
      width={vw(12)}
      height={vw(height)}
      color={palette.black}
    />
  );
}
