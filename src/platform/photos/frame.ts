/** A part of the picture; all sides are shares of the picture's own. */
export interface Frame {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export const FULL_FRAME: Frame = { left: 0, top: 0, right: 1, bottom: 1 };

const clamp = (low: number, value: number, high: number) => Math.min(Math.max(value, low), high);

/**
 * The frame after the finger has moved: it never leaves the picture nor gets smaller than `least`. The
 * finger holds a side or a corner ("left", "top left"), or "all" to move the frame.
 */
export function dragFrame(
  frame: Frame,
  grip: string,
  by: { x: number; y: number },
  least: { x: number; y: number },
): Frame {
  const { left, top, right, bottom } = frame;
  if (grip === "all") {
    const x = clamp(-left, by.x, 1 - right);
    const y = clamp(-top, by.y, 1 - bottom);
    return { left: left + x, top: top + y, right: right + x, bottom: bottom + y };
  }
  return {
    left: grip.includes("left") ? clamp(0, left + by.x, right - least.x) : left,
    top: grip.includes("top") ? clamp(0, top + by.y, bottom - least.y) : top,
    right: grip.includes("right") ? clamp(left + least.x, right + by.x, 1) : right,
    bottom: grip.includes("bottom") ? clamp(top + least.y, bottom + by.y, 1) : bottom,
  };
}
