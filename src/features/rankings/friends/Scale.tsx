/*
 * Draws the vertical scale beside the friends list. Each row has a `dot` from 0 to 100, which
 * `topOf` turns into a height on the track, 100 being at the top. The band behind the dots comes
 * from `bandOf` and moves when `topRow` changes. When no one has an average, a fixed picture
 * replaces the dots. ScaleBar alone, without children, also serves the prompts as an empty bar.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import Animated from "react-native-reanimated";

import type { FriendRank } from "@/core/friends/types";
import { classes, vw } from "@/core/styles";
import { isHigh } from "@/core/utils/score";
import { Base } from "@/ui/Base";

import { oneDecimal } from "../rules";
import { bandOf } from "./band";

/**
 * The bar's height of 716 less 20 of padding above leaves 28 below the track, room for the lowest
 * dot and the end of the band.
 */
const TRACK = 668;

/** The white bar at the right of the list box; its children lie on the track. */
export function ScaleBar({ children }: { children?: ReactNode }) {
  // The bar lies over the list, so touches have to pass through it to the rows. It is hidden from
  // screen readers, as the rows already tell the averages.
  return (
    <View
      aria-hidden
      style={[
        classes("absolute top-30 right-40 w-30 h-716 pt-20 rounded-15 bg-white"),
        { pointerEvents: "none" },
      ]}
    >
      <View style={classes(`h-${TRACK}`)}>{children}</View>
    </View>
  );
}

/** Every friend as a dot at the height of their average, and a band behind the rows in view. */
export function Scale({ rows, topRow }: { rows: FriendRank[]; topRow: number }) {
  const band = bandOf(rows, topRow);
  // A missing or empty average counts as zero as well.
  const isAllZero = rows.every(({ average }) => !Number(average));
  return (
    <ScaleBar>
      <Animated.View
        testID="band"
        style={[
          classes("absolute left-0 right-0 rounded-15 bg-sky300"),
          {
            top: vw(isAllZero ? -10 : band.top),
            bottom: vw(band.bottom),
            transitionProperty: ["top", "bottom"],
            transitionDuration: 200,
          },
        ]}
      />
      {isAllZero ? <ZeroDots /> : <RowDots rows={rows} />}
    </ScaleBar>
  );
}

function ZeroDots() {
  // The own dot is put at the top and a second one at the bottom, both labelled zero, whatever the
  // rows hold.
  return (
    <>
      <OwnPill dot={100} />
      <Dot dot={100} average={0} isLabelled isAtPill />
      <Dot dot={0} average={0} isLabelled isAtPill={false} />
    </>
  );
}

function RowDots({ rows }: { rows: FriendRank[] }) {
  const own = rows.find(({ is_me }) => is_me === "T");
  // First and last by order in the list, not by height: a member without a place comes last even
  // with a good average, hence the absolute distance.
  const [first, last] = [rows[0], rows.at(-1)];
  // Two labels closer than a line of text would cover each other.
  const areApart = first && last && Math.abs(first.dot - last.dot) > 4;
  // A distance of 4 is 668 * 0.04 = 26.7 units, just over the label's line height of 24. The pill
  // comes before the dots so that they are drawn on top of it.
  return (
    <>
      {own && <OwnPill dot={own.dot} />}
      {rows.map((row) => (
        <Dot
          key={row.member_idx}
          dot={row.dot}
          average={row.average}
          isLabelled={row === first || (row === last && areApart === true)}
          isAtPill={own !== undefined && Math.abs(row.dot - own.dot) < 4}
        />
      ))}
    </>
  );
}

/**
 * The upper edge of a dot: 100 gives 0, 75 gives 167 and 0 gives 668, so the lowest dot hangs its
 * 8 units below the track.
 */
const topOf = (dot: number) => (TRACK * (100 - dot)) / 100;

function OwnPill({ dot }: { dot: number }) {
  // The pill is 34 high and a dot 8, so starting 13 higher puts both centres on one line.
  return (
    <View
      style={[
        classes("absolute left-n25 w-80 h-34 rounded-17 bg-white shadow1"),
        { top: vw(topOf(dot) - 13) },
      ]}
    />
  );
}

interface DotProps extends Pick<FriendRank, "dot" | "average"> {
  isLabelled: boolean;
  /** At the own row's pill, of which the label keeps clear. */
  isAtPill: boolean;
}

function Dot({ dot, average, isLabelled, isAtPill }: DotProps) {
  // The label starts 8 higher for the same reason, with its line of 24. The pill reaches 55 from
  // the bar's right edge, so a label beside it moves out from 42 to 63.
  const top = topOf(dot);
  return (
    <>
      <View
        testID="dot"
        style={[
          classes(`absolute left-11 w-8 h-8 rounded-4 bg-${isHigh(average) ? "red" : "blue"}`),
          { top: vw(top) },
        ]}
      />
      {isLabelled && (
        <Base
          size={20}
          isBold
          style={[
            classes(`absolute w-60 lh-24 text-right right-${isAtPill ? 63 : 42}`),
            { top: vw(top - 8) },
          ]}
        >
          {oneDecimal(average)}
        </Base>
      )}
    </>
  );
}
