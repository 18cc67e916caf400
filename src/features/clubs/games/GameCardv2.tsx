/*
 * Draws one game of a club as a card that opens the game when tapped. Date, time and status are
 * worked out first from the game and the user's standing in the club, and the markup then only
 * picks colours and texts by them. Whether the game may be opened is not decided here: `goGame`
 * checks it on tapping and shows a message if not.
 */
import dayjs from "dayjs";
import { View } from "react-native";

import { now } from "@/core/clock";
import { palette, type PaletteColor } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SmallIcon, type SmallIconType } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import type { Club, GameScheduleItem } from "../types";
import { goGame } from "./openGame";
import { type GameStatus, gameStatus } from "./rules";

/**
 * The first colour completes a `bg-` class and the second is looked up in `palette`; "참석" gives
 * `bg-light-sky` with blue text. As a `Record` over `GameStatus`, it fails to compile when a new
 * status has no colours.
 */
const chipColors: Record<GameStatus, [background: PaletteColor, text: PaletteColor]> = {
  종료: ["black", "white"],
  기록: ["light-pink", "red"],
  참석: ["light-sky", "blue"],
  참불: ["red", "white"],
  불참: ["gray100", "stone700"],
};

/** A regular game or a meetup in a club's lists. It has no margins of its own. */
export function GameCardv2({ club, game }: { club: Club; game: GameScheduleItem }) {
  // Any type other than 1 is drawn as a meetup, which matches how `goGame` chooses the screen.
  const isRegular = game.gameType === 1;
  const day = dayjs(game.gameDate);
  // "19:30:00" becomes "19시30분", as the trailing `.*` swallows the seconds. Text that does not
  // start with two digits, a colon and two digits stays as it is, and a missing time becomes
  // empty.
  const time = game.gameTime?.replace(/^(\d\d):(\d\d).*/, "$1시$2분") ?? "";
  // Undefined when there is nothing to tell, and then no chip is drawn. A user without `club.my`
  // counts as no member and so sees no choice of their own.
  const status = gameStatus(game, Boolean(club.my?.isMyClub));

  // The title's spaces become no-break spaces, so its two lines do not split at them. The dot for
  // a coming game compares whole days: a game later today has none, one tomorrow does.
  return (
    <ScaleButton
      testID="game"
      scale={0.98}
      style={classes("flex-row align-center gap-20 p-20 rounded-20 bg-white")}
      onPress={() => goGame(club, game)}
    >
      <View
        style={classes(
          `w-130 h-130 rounded-16 flex-center gap-6 ${isRegular ? "bg-light-pink" : "bg-light-green"}`,
        )}
      >
        <Base size={34} isBold>
          {day.format("M.DD")}
        </Base>
        <View style={classes("w-56 h-36 rounded-8 flex-center bg-white")}>
          <Base size={22}>{day.format("dd")}</Base>
        </View>
      </View>
      <View style={classes("flex gap-4")}>
        <Base size={30} isBold numberOfLines={2} style={classes("lh-40 mb-4")}>
          {game.title.replace(/\s/g, "\u00a0")}
        </Base>
        <Detail icon="time" text={`${day.format("YYYY. MM. DD(dd)")} ${time}`} />
        {game.centerName ? <Detail icon="location1" text={game.centerName} /> : null}
      </View>
      {status && (
        <View style={classes(`w-84 h-52 rounded-26 flex-center bg-${chipColors[status][0]}`)}>
          <Base isBold color={palette[chipColors[status][1]]}>
            {status}
          </Base>
        </View>
      )}
      <View
        role="img"
        aria-label={isRegular ? "정모" : "벙개"}
        style={classes(
          `absolute top-8 left-8 w-42 h-42 rounded-21 flex-center ${isRegular ? "bg-red" : "bg-green"}`,
        )}
      >
        <SmallIcon type={isRegular ? "users" : "thunder"} fill={palette.white} />
      </View>
      {day.isAfter(now(), "day") && (
        <View
          role="img"
          aria-label="예정"
          style={classes("absolute top-18 right-18 w-12 h-12 rounded-6 bg-red")}
        />
      )}
    </ScaleButton>
  );
}

/**
 * Keeps to a single line, so a long centre name cannot make the card taller.
 */
function Detail({ icon, text }: { icon: SmallIconType; text: string }) {
  return (
    <View style={classes("flex-row align-center gap-8")}>
      <SmallIcon type={icon} size={vw(22)} fill={palette.gray200} />
      <Base color={palette.stone700} numberOfLines={1} wordBreak style={classes("lh-32")}>
        {text}
      </Base>
    </View>
  );
}
