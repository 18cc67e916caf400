/*
 * Draws a label with a triangle that points up for ascending and down for descending. It holds no
 * state: a press only calls `onPress`, and the owner decides whether that selects this order or
 * turns its direction.
 */
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "../Base";
import { Triangle } from "../icons/Triangle";
import { Touch } from "../Touch";

interface SortToggleProps {
  label: string;
  isActive: boolean;
  /**
   * Shown and read aloud even when the order is not active.
   */
  direction: "asc" | "desc";
  onPress: () => void;
}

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
      <Triangle
        points={direction === "asc" ? "up" : "down"}
        width={14}
        height={10}
        color={isActive ? palette.blue : palette.gray600}
      />
    </Touch>
  );
}
