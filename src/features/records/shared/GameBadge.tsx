/*
 * Draws a game's score in a round badge, bold when it is high, and puts a small lettered circle on
 * its corner if the game has a mark.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { isHigh, scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";

import { type PlayedGame } from "./score";

/**
 * Spoken labels for screen readers, since the circle itself shows just the letter. A new mark
 * needs an entry here and a colour below.
 */
const names = { A: "올커버", P: "퍼펙트" };

/** The score of one game, with its mark of honour. */
export function GameBadge({ game: { score, mark } }: { game: PlayedGame }) {
  return (
    <View style={classes("w-90 h-90 rounded-45 flex-center bg-slate50")}>
      <Base size={24} isBold={isHigh(score)} color={scoreColor(score)}>
        {score}
      </Base>
      {mark && (
        <View
          aria-label={names[mark]}
          style={classes(
            `position-absolute top-n2 right-n2 w-32 h-32 rounded-16 flex-center ${mark === "A" ? "bg-blue" : "bg-green"}`,
          )}
        >
          <Base size={18} isBold color={palette.white}>
            {mark}
          </Base>
        </View>
      )}
    </View>
  );
}
