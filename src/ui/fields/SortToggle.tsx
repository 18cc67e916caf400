import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

import { Base } from "../Base";
import { Drawing } from "../icons/Drawing";
import { Touch } from "../Touch";

interface SortToggleProps {
  label: string;
  isActive: boolean;
  direction: "asc" | "desc";
  onPress: () => void;
}

const triangles = { asc: [{ area: "M0 10L7 0L14 10Z" }], desc: [{ area: "M0 0L7 10L14 0Z" }] };

/** One of the orders of a list, with its direction. */
export function SortToggle({ label, isActive, direction, onPress }: SortToggleProps) {
  return (
    <Touch
      aria-label={`${label}, ${direction === "asc" ? "오름차순" : "내림차순"}`}
      aria-selected={isActive}
      style={classes("flex-row align-center gap-10 h-80")}
      onPress={onPress}
    >
      <Base isBold={isActive} color={isActive ? palette.blue : palette.black}>
        {label}
      </Base>
      <Drawing
        shapes={triangles[direction]}
        grid={[14, 10]}
        width={vw(14)}
        height={vw(10)}
        color={isActive ? palette.blue : palette.gray600}
      />
    </Touch>
  );
}
