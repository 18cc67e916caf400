/*
 * Fills the box around it with a dark gradient and three faint beams of light that fall from
 * above. It is meant as a background: absolute, hidden from screen readers, and cropped to
 * whatever height the content gives the box.
 */
import { useId } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Defs, LinearGradient, Path, Rect, Stop } from "react-native-svg";

import { palette } from "@/core/palette";

/**
 * The tips lie above the upper edge, at -40, so the source of the light is out of sight. Where
 * triangles overlap, their light adds up.
 */
const beams = [
  "M560 -40L-120 560L120 800Z",
  "M580 -40L240 900L520 900Z",
  "M600 -40L640 900L900 900Z",
];

/** The dark of a hall, with light on whoever stands in it. */
export function Spotlight() {
  // Keeps the gradient ids apart from those of other drawings on the same page.
  const id = useId();
  // `slice` scales the picture until it covers the box, and `YMin` holds on to its top. In a box
  // of 660 by 500 the scale is 1 and the lower 320 units are cut off, so the beams' origin stays
  // put.
  return (
    <View style={StyleSheet.absoluteFill} aria-hidden>
      <Svg width="100%" height="100%" viewBox="0 0 660 820" preserveAspectRatio="xMidYMin slice">
        <Defs>
          <LinearGradient id={`${id}hall`} x1={0} y1={0} x2={0.4} y2={1}>
            <Stop offset={0} stopColor={palette["dark-blue"]} />
            <Stop offset={1} stopColor="#2b1a66" />
          </LinearGradient>
          <LinearGradient id={`${id}beam`} x1={0.6} y1={0} x2={0.4} y2={1}>
            <Stop offset={0} stopColor={palette.white} stopOpacity={0.16} />
            <Stop offset={1} stopColor={palette.white} stopOpacity={0} />
          </LinearGradient>
        </Defs>
        <Rect width={660} height={820} fill={`url(#${id}hall)`} />
        {beams.map((beam) => (
          <Path key={beam} d={beam} fill={`url(#${id}beam)`} />
        ))}
      </Svg>
    </View>
  );
}
