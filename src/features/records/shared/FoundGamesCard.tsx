/*
 * Draws one card for a group of found games: a header with date, time and game type, then a
 * checkbox row for each game with its last three frames and its score. The card keeps no selection
 * of its own. It marks a row by looking the game up in the picked list, and a tap only hands the
 * game to the caller, so the row changes once a new list comes in.
 */
import dayjs from "dayjs";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { isHigh } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { CheckIcon } from "@/ui/icons/CheckIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import { Marks } from "../games/FrameSheet";
import { type FoundGame, isIn } from "./foundGames";
import { unreadable } from "./laneGames";

interface FoundGamesCardProps {
  /**
   * The header is taken from the first game alone, so the games must share date, time and mode.
   */
  games: FoundGame[];
  picked: Pick<FoundGame, "sidx">[];
  onPick: (game: FoundGame) => void;
}

/** Found games that began at one time, each with its last frames. */
export function FoundGamesCard({ games, picked, onPick }: FoundGamesCardProps) {
  const [first] = games;
  // An empty group draws nothing, not even an empty card.
  if (!first) return null;
  // The mode may come padded with spaces. Whatever is not "OPEN" is labelled as a league game.
  const isOpen = first.mode.trim() === "OPEN";
  return (
    <View style={classes("p-20 rounded-20 bg-white shadow1 gap-12")}>
      <View style={classes("flex-row justify-space-between px-10")}>
        <Base size={26} isBold>
          {dayjs(first.game_date || first.indate).format("YYYY년 MM월 DD일")} {first.intime}
        </Base>
        <Base size={26} isBold color={isOpen ? palette.blue : palette.green}>
          {isOpen ? "오픈" : "리그"}
        </Base>
      </View>
      <View style={classes("flex-row gap-10 px-16")}>
        <View style={classes("flex")} />
        {columns.map(({ name, width }) => (
          <Base
            key={name}
            size={22}
            color={palette.gray200}
            style={classes(`w-${width} text-center`)}
          >
            {name}
          </Base>
        ))}
        <View style={classes("w-44")} />
      </View>
      {games.map((game, index) => (
        <Game key={index} game={game} isPicked={isIn(picked, game)} onPress={() => onPick(game)} />
      ))}
    </View>
  );
}

/**
 * The order matters: a column's index also picks the frame and the running total, so "8", "9" and
 * "10" must stay first. The widths serve both the header and the rows, which keeps them aligned.
 */
const columns = [
  { name: "8", width: 80 },
  { name: "9", width: 80 },
  { name: "10", width: 104 },
  { name: "HDP", width: 80 },
] as const;

interface GameProps {
  game: FoundGame;
  isPicked: boolean;
  onPress: () => void;
}

function Game({ game, isPicked, onPress }: GameProps) {
  return (
    <ScaleButton
      scale={0.98}
      role="checkbox"
      aria-checked={isPicked}
      onPress={onPress}
      style={classes(
        `flex-row align-center gap-10 px-16 h-110 rounded-16 ${isPicked ? "bg-sky300" : "bg-sky600"}`,
      )}
    >
      <Base size={26} isBold wordBreak numberOfLines={2} style={classes("flex")}>
        {game.bname}
      </Base>
      {columns.map(({ name, width }, index) => {
        // "HDP" has index 3, past the three frames, and so falls back to no marks.
        const marks = game.frames[index] ?? [];
        // One unreadable mark hides the frame's total behind the same sign. Otherwise, with totals
        // 9, 28 and 37, column "9" shows 28.
        const total = marks.includes(unreadable) ? unreadable : game.scores[index];
        // This column shows the score of the whole game in place of a running total, in red when
        // it is high.
        const isScore = name === "HDP";
        return (
          <View key={name} style={classes(`w-${width} align-center gap-8`)}>
            <View style={classes("w-full h-40 justify-center rounded-8 bg-white")}>
              {!isScore && <Marks marks={marks} hasThird={name === "10"} />}
            </View>
            <Base
              size={24}
              isBold
              color={isScore && isHigh(game.score) ? palette.red : palette.black}
            >
              {isScore ? game.score : total}
            </Base>
          </View>
        );
      })}
      <CheckIcon
        name="check-circle"
        width={vw(44)}
        height={vw(44)}
        isChecked={isPicked}
        activeColor={palette.red}
        inactiveColor="rgb(184, 202, 233)"
      />
    </ScaleButton>
  );
}
