/*
 * Turns the difference in points between two practices into a line of text, or into a coloured
 * bubble with a face. Comparison reads the difference and leaves early when there is nothing to
 * say; moodOf picks headline, colour and face together, and the faces are path data on a grid of
 * 49.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { ring } from "@/ui/icons/shapes";

import type { ScoreRecord } from "../types";
import { SpeechBubble } from "./SpeechBubble";

/** How a practice went beside the one before it. */
export function Comparison({ game }: { game: ScoreRecord }) {
  // Null, a missing value and text that is no number all become 0, and 0 shows nothing.
  const points = Number(game.pre_game_data) || 0;
  if (points === 0) return null;
  // The word carries the direction, so the sign goes: -12 becomes 12점 하락.
  const text = `지난연습대비 ${Math.abs(points)}점 ${points > 0 ? "상승" : "하락"}`;
  if (game.is_practice !== "T") {
    return (
      <Base size={22} isBold>
        {text}
      </Base>
    );
  }

  const { headline, color, face } = moodOf(points);
  // The face's ring fits the grid: 24.5 plus 22 plus half the stroke of 3 is 48.
  return (
    <SpeechBubble color={color} tail="left">
      <View style={classes("flex-row align-center gap-14 pl-16 pr-24 py-12")}>
        <Drawing
          shapes={[{ line: ring(24.5, 24.5, 22) }, ...face]}
          grid={[49, 49]}
          stroke={3}
          width={vw(49)}
          height={vw(49)}
          color={palette.white}
        />
        <View>
          <Base size={28} isBold color={palette.white}>
            {headline}
          </Base>
          <Base size={22} isBold color={palette.white}>
            {text}
          </Base>
        </View>
      </View>
    </SpeechBubble>
  );
}

interface Mood {
  headline: string;
  color: string;
  face: Shape[];
}

/**
 * The order decides: 10 is met by the first test, 9 by the second, -10 by the third, and -9 falls
 * through. Comparison has already returned on zero.
 */
function moodOf(points: number): Mood {
  if (points >= 10) return { headline: "대박토브린!", color: "#df024e", face: starry };
  if (points > 0) return { headline: "대단토브린!", color: "#f1417e", face: joyful };
  if (points <= -10) return { headline: "분발토브린!", color: "#0047bb", face: tearful };
  return { headline: "노력토브린!", color: "#2e72e1", face: dizzy };
}

/**
 * Starts at the top tip, 5.5 above the centre; the other steps are relative, so moving x and y
 * moves the whole star.
 */
const star = (x: number, y: number) =>
  `M${x} ${y - 5.5}l1.7 3.6l3.9.5l-2.9 2.7l.8 3.9l-3.5-1.9l-3.5 1.9l.8-3.9l-2.9-2.7l3.9-.5z`;
const grin = "M14 28C15.5 34.5 19.5 37.5 24.5 37.5S33.5 34.5 35 28Z";
const drop = (x: number, y: number) => `M${x} ${y}c2.5 3.6 3.2 7 0 7s-2.500-3.400 0-7z`;

const starry: Shape[] = [{ area: star(16.5, 19) + star(32.5, 19) + grin }];
const joyful: Shape[] = [
  { line: "M12 20Q16 14.500 20 20M29 20Q33 14.500 37 20" },
  { area: grin + drop(10.5, 23) + drop(38.5, 23) },
];
const tearful: Shape[] = [
  { line: "M16 36C18.500 30.500 30.500 30.500 33 36M12 14.500L19 12.500M37 14.500L30 12.500" },
  { area: ring(16.5, 20.5, 2.5) + ring(32.5, 20.5, 2.5) + drop(34, 25.5) },
];
const dizzy: Shape[] = [
  {
    line: "M13 15.500L20 22.500M20 15.500L13 22.500M29 15.500L36 22.500M36 15.500L29 22.500M15 34Q18.200 29.500 21.300 33T27.700 33T34 33",
  },
];
