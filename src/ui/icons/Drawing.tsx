import type { StyleProp, ViewStyle } from "react-native";
import Svg, { Path } from "react-native-svg";

/** One path of a drawing: a line of constant width with round ends, or a filled area. */
export interface Shape {
  line?: string;
  area?: string;
  /** A colour that belongs to the drawing, whatever the caller's. */
  color?: string;
  /** As SVG writes it: "rotate(14 53 43)". */
  transform?: string;
}

/** What the icon sets take. */
export interface IconProps<Type extends string> {
  /** Without one the box stays empty, and keeps its place. */
  type?: Type;
  fill?: string;
  /** In points; absent or 0 gives the set's own size. */
  size?: number;
  style?: StyleProp<ViewStyle>;
}

interface DrawingProps {
  shapes?: readonly Shape[];
  /** The canvas the shapes are drawn on. */
  grid: readonly [width: number, height: number];
  stroke?: number;
  /** In points. */
  width: number;
  height: number;
  color: string;
  style?: StyleProp<ViewStyle>;
}

/** Every vector of the app is drawn here. It says nothing to a screen reader: its button does. */
export function Drawing({ shapes, grid, stroke = 2, width, height, color, style }: DrawingProps) {
  return (
    <Svg
      aria-hidden
      width={width}
      height={height}
      viewBox={`0 0 ${grid.join(" ")}`}
      // A box between two pixels would cut the edge of a ring that fills it.
      style={[{ overflow: "visible" }, style]}
    >
      {shapes?.map((shape, index) =>
        shape.line ? (
          <Path
            key={index}
            d={shape.line}
            transform={shape.transform}
            fill="none"
            stroke={shape.color ?? color}
            strokeWidth={stroke}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        ) : (
          <Path
            key={index}
            d={shape.area}
            transform={shape.transform}
            fill={shape.color ?? color}
            fillRule="evenodd"
          />
        ),
      )}
    </Svg>
  );
}
