/*
 * Draws a tick that is there in both states; value picks the colour, theme when true and grey when
 * false.
 */
import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { Drawing } from "@/ui/icons/Drawing";

const shapes = [{ line: "M5 11L16 22L35 3" }];

export function TickIcon({ value, theme = palette.blue }: { value: boolean; theme?: string }) {
  return (
    <Drawing
      shapes={shapes}
      grid={[40, 25]}
      stroke={4}
      width={vw(40)}
      height={vw(25)}
      color={value ? theme : palette.gray600}
    />
  );
}
