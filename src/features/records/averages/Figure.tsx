import { useId } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import Svg, { Defs, G, Mask, Path, Rect } from "react-native-svg";

import { vw } from "@/core/styles";

import type { Box, Layer } from "./tierFigures";

interface FigureProps {
  layers: readonly Layer[];
  /** The part of the grid that it shows. */
  box: Box;
  /** In design units. */
  width: number;
  height: number;
  stroke?: number;
  color: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * A figure in one colour on any ground. Its layers are drawn into a mask, white on black: so the front
 * ones hide those behind, and yet the ground shows through between the lines.
 */
export function Figure({ layers, box, width, height, stroke = 3.8, color, style }: FigureProps) {
  const id = useId();
  const [x, y, ...size] = box;
  const area = { x, y, width: size[0], height: size[1] };

  return (
    <Svg aria-hidden width={vw(width)} height={vw(height)} viewBox={box.join(" ")} style={style}>
      <Defs>
        <Mask id={id} maskUnits="userSpaceOnUse" {...area}>
          <G stroke="white" strokeWidth={stroke} strokeLinecap="round" strokeLinejoin="round">
            {layers.map(({ body, limb, line, ink, gap }, index) => (
              <G key={index}>
                {body && <Path d={body} fill="black" />}
                {limb && <Path d={limb[0]} fill="none" strokeWidth={limb[1] + stroke / 2} />}
                {limb && (
                  <Path
                    d={limb[0]}
                    fill="none"
                    stroke="black"
                    strokeWidth={limb[1] - stroke * 1.5}
                  />
                )}
                {line && <Path d={line} fill="none" />}
                {ink && <Path d={ink} fill="white" stroke="none" />}
                {gap && <Path d={gap} fill="black" stroke="none" />}
              </G>
            ))}
          </G>
        </Mask>
      </Defs>
      <Rect {...area} fill={color} mask={`url(#${id})`} />
    </Svg>
  );
}
