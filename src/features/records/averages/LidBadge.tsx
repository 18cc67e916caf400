/*
 * Builds a medal from layers: ribbon tails, a cap with a colour gradient, a white ring, and in the
 * middle either a label or the mark of a perfect game. `perfectCount` decides between the two, and
 * also puts a row of stars above the badge. The size and theme only pick from the tables below.
 */
import { useId, type ReactNode } from "react";
import { View } from "react-native";
import Svg, { Defs, LinearGradient, Path, Stop } from "react-native-svg";

import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";

import { cap } from "./cap";
import { PerfectMark } from "./PerfectMark";

/**
 * Width and height are used both for the box and as the grid in which the cap is drawn, so the two
 * always match. The ring is set apart, as classes.
 */
const sizes = {
  lg: { width: 98, height: 99, ring: "w-78 h-80 rounded-40" },
  md: { width: 81, height: 82, ring: "w-68 h-68 rounded-34" },
};

/** Colours from the top down, with where each stands. */
const themes = {
  warning: [
    ["rgb(255, 254, 137)", 0],
    ["rgb(248, 221, 40)", 0.27],
    ["rgb(247, 148, 28)", 1],
  ],
  danger: [
    ["rgb(255, 233, 246)", 0],
    ["rgb(255, 174, 250)", 1],
  ],
  primary: [
    ["rgb(244, 233, 255)", 0],
    ["rgb(197, 174, 255)", 1],
  ],
} as const;

/**
 * Shared by the ribbon and the label.
 */
const NAVY = "rgb(28, 39, 68)";

interface LidBadgeProps {
  size?: keyof typeof sizes;
  /** Stands in the middle while there is no perfect game. */
  label?: string;
  /**
   * Above 0 it hides `label`, even if one is given.
   */
  perfectCount?: number;
  /** With the two tails of a ribbon. */
  hasFlag?: boolean;
  theme?: keyof typeof themes;
  /**
   * Drawn last, over the other layers, and placed against the badge's box.
   */
  children?: ReactNode;
}

/** A bottle cap that is worn as a medal. */
export function LidBadge({
  size = "md",
  label,
  perfectCount = 0,
  hasFlag = false,
  theme = "warning",
  children,
}: LidBadgeProps) {
  // The cap finds its gradient by this id, so each badge needs its own: several can be on the
  // screen with different themes.
  const id = useId();
  const { width, height, ring } = sizes[size];
  const isPerfect = perfectCount > 0;

  // Later layers cover earlier ones, so the tails come first and disappear behind the cap. For
  // `lg` they start at 99 / 2 + 3 = 52.5 and, being 67 high, hang about 20 below the box. In the
  // gradient the offset is also the key, so no theme may use one twice.
  return (
    <View style={[classes("flex-center"), { width: vw(width), height: vw(height) }]}>
      {hasFlag && (
        <Drawing
          shapes={tails}
          grid={[92, 67]}
          width={vw(92)}
          height={vw(67)}
          color={NAVY}
          style={[classes("position-absolute"), { top: vw(height / 2 + 3) }]}
        />
      )}
      <Svg
        aria-hidden
        width={vw(width)}
        height={vw(height)}
        viewBox={`0 0 ${width} ${height}`}
        style={classes("position-absolute")}
      >
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            {themes[theme].map(([color, offset]) => (
              <Stop key={offset} offset={offset} stopColor={color} />
            ))}
          </LinearGradient>
        </Defs>
        <Path d={cap(width, height)} fill={`url(#${id})`} />
      </Svg>
      <View style={classes(`position-absolute border-2 border-white ${ring}`)} />
      {isPerfect ? (
        <View>
          <PerfectMark />
        </View>
      ) : (
        <Base size={30} isBold color={NAVY}>
          {label}
        </Base>
      )}
      {isPerfect && <Stars count={perfectCount} />}
      {children}
    </View>
  );
}

/** A large star stands for five perfect games. */
function Stars({ count }: { count: number }) {
  // Seven games give one large star and 7 % 5 = 2 small ones, three in all; five give a single
  // large one. The large ones come first in the row.
  const large = Math.floor(count / 5);
  return (
    <View
      style={[
        classes("position-absolute flex-row align-flex-end justify-center gap-2 pb-2"),
        { bottom: "100%" },
      ]}
    >
      {Array.from({ length: large + (count % 5) }, (_, index) => (
        <Drawing
          key={index}
          shapes={star}
          grid={[21, 20]}
          width={vw(index < large ? 21 : 15)}
          height={vw(index < large ? 20 : 13)}
          color="rgb(249, 235, 64)"
        />
      ))}
    </View>
  );
}

/**
 * Drawn on a grid of 21 by 20, which the small stars reuse at 15 by 13.
 */
const star = [
  {
    area: "M10.5 0L13.4 6.5L20.5 7.3L15.2 12L16.7 19L10.5 15.4L4.3 19L5.8 12L.5 7.3L7.6 6.5Z",
  },
];

/**
 * The two halves mirror each other around 46, the middle of the grid of 92.
 */
const tails = [{ area: "M17 0L45 10L25 67L17 54L0 58ZM75 0L47 10L67 67L75 54L92 58Z" }];
