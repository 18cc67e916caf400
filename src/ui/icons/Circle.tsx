import { palette } from "@/core/palette";
import { vw } from "@/core/styles";

import { Drawing, type Shape } from "./Drawing";
import { ring } from "./shapes";

const shapes: Shape[] = [{ line: ring(23, 23, 22) + "M14 23.5L20.5 30L32.5 17" }];

interface CircleProps {
  /** Read loosely, as a form keeps it. */
  value?: unknown;
  color?: string;
  size?: "md" | "lg";
}

/** A round tick: grey as a whole until it is set. */
export function Circle({ value, color = palette.blue, size = "md" }: CircleProps) {
  const side = vw(size === "md" ? 46 : 60);
  return (
    <Drawing
      shapes={shapes}
      grid={[46, 46]}
      width={side}
      height={side}
      color={value ? color : palette.gray200}
    />
  );
}
