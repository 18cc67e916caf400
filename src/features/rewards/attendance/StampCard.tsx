/*
 * Draws the check-in card: a grid of 28 numbered days, each with a seal if it was collected or a
 * dashed outline if not. The list of check-ins is matched to the days by position, and that match
 * decides the drawing, the colours and the spoken label of a cell. The seals are SVG shapes around
 * a centred origin, with the rim's path computed once when the module loads. A plain placeholder
 * block stands in while there is no card to show.
 */
import { View } from "react-native";
import Animated from "react-native-reanimated";
import { Circle, G, Path, Svg } from "react-native-svg";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";

import { PinFigure } from "../shared/PinIcon";
import type { CheckIn } from "../types";

/**
 * The cells for 29 and 30 are empty views as wide as a stamp. Without them `justify-between` would
 * spread days 26 to 28 over the whole row.
 */
const DAYS = 28;
/** Six full rows, so that the last days stay in their columns. */
const cells = Array.from({ length: 30 }, (_, index) => index + 1);

/**
 * Day 1 is entry 0, so the list must be in order and without gaps; days count check-ins, not
 * calendar dates. With six entries and `canCheckIn` true, day 7 is highlighted.
 */
export function StampCard({ checkIns, canCheckIn }: { checkIns: CheckIn[]; canCheckIn: boolean }) {
  return (
    <View style={classes("p-40 pt-16 rounded-40 bg-white flex-row flex-wrap justify-between")}>
      {cells.map((day) =>
        day > DAYS ? (
          <View key={day} style={classes("w-100")} />
        ) : (
          <Day
            key={day}
            day={day}
            checkIn={checkIns[day - 1]}
            isNext={canCheckIn && day === checkIns.length + 1}
          />
        ),
      )}
    </View>
  );
}

/**
 * Goes on today's stamp only and plays when that stamp mounts, so it is seen after the reload that
 * follows a check-in. Older stamps are drawn at rest.
 */
const pressedOn = {
  animationName: {
    from: { opacity: 0, transform: [{ scale: 2 }] },
    to: { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationDuration: "350ms",
  animationTimingFunction: "ease-in",
} as const;

function Day({ day, checkIn, isNext }: { day: number; checkIn?: CheckIn; isNext: boolean }) {
  // A stamp takes precedence over the mark for the next day. The word goes into the label because
  // the drawings are hidden from screen readers.
  const state = checkIn ? "출석" : isNext ? "오늘" : "미출석";
  return (
    <View accessible role="img" aria-label={`${day}일차 ${state}`} style={classes("align-center")}>
      <View
        style={classes(
          `w-100 h-100 mt-24 mb-6 rounded-30 flex-center ${isNext ? "bg-blue" : "bg-slate50"}`,
        )}
      >
        {checkIn ? (
          <Animated.View style={checkIn.isToday && pressedOn}>
            <Stamp day={day} color={checkIn.isToday ? palette.red : palette.blue} />
          </Animated.View>
        ) : (
          <EmptyStamp isNext={isNext} />
        )}
      </View>
      <Base color={checkIn || isNext ? palette.black : palette.gray900}>{day}일차</Base>
    </View>
  );
}

/** The scalloped rim of a seal. */
const rim = Array.from({ length: 17 }, (_, index) => {
  // Steps of 22.5 degrees at radius 35. Seventeen points make sixteen scallops, as the last point
  // falls on the first and closes the outline.
  const angle = (index * Math.PI) / 8;
  const point = `${(35 * Math.cos(angle)).toFixed(1)} ${(35 * Math.sin(angle)).toFixed(1)}`;
  // Neighbouring points are about 13.7 apart, within the 17 that an arc of radius 8.5 can span.
  // Sweep flag 1 makes each arc bulge outwards, to about 37.8 from the centre, which still fits
  // the view box's 40.
  return index === 0 ? `M${point}` : `A8.5 8.5 0 0 1 ${point}`;
}).join("");

/** No two neighbours are pressed on at the same angle. */
const tilts = [-14, 9, -5, 16, -10, 4, 12];

/**
 * The view box puts the origin in the middle, so the rotation turns the seal on the spot. Day 7
 * gives index 0 and a tilt of -14, day 8 a tilt of 9. The pin's stripes take the seal's colour and
 * look cut out.
 */
function Stamp({ day, color }: { day: number; color: string }) {
  return (
    <Svg aria-hidden width={vw(80)} height={vw(80)} viewBox="-40 -40 80 80">
      <G transform={`rotate(${tilts[day % tilts.length] ?? 0})`}>
        <Path d={rim} fill={color} />
        <Circle r={28.5} fill="none" stroke={palette.white} strokeWidth={1.6} opacity={0.8} />
        <PinFigure x={0} y={0} height={42} color={palette.white} stripes={color} />
        <Path
          d="M-17-5l1.4 3.6L-12 0l-3.6 1.4L-17 5l-1.4-3.6L-22 0l3.6-1.4zM17-5l1.4 3.6L22 0l-3.6 1.4L17 5l-1.4-3.6L12 0l3.6-1.4z"
          fill="#FFC83D"
        />
      </G>
    </Svg>
  );
}

/**
 * The circumference at radius 31.8 is about 199.8, almost exactly twenty repeats of the 4 6 dash
 * pattern, so no broken dash shows where the circle closes.
 */
function EmptyStamp({ isNext }: { isNext: boolean }) {
  const color = isNext ? palette.white : palette.slate150;
  return (
    <Svg aria-hidden width={vw(80)} height={vw(80)} viewBox="-40 -40 80 80">
      <Circle
        r={31.8}
        fill="none"
        stroke={color}
        strokeWidth={2}
        strokeLinecap="round"
        strokeDasharray="4 6"
      />
      <PinFigure
        x={0}
        y={0}
        height={40}
        color={color}
        stripes={isNext ? palette.red : palette.slate50}
      />
    </Svg>
  );
}

export function AttendanceSkeleton() {
  return (
    <View style={classes("mx-32 my-30 rounded-40 overflow-hidden")}>
      <SkeletonBlock width={vw(656)} height={vw(1000)} />
    </View>
  );
}
