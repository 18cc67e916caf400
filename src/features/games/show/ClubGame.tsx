/*
 * Stacks the parts of the game card and lets `isLaneComplete` choose the middle: ranking and
 * scores once the lanes are complete, the waiting room before. The info block above keeps its
 * place, so it stays unfolded across that switch.
 */
import { View } from "react-native";

import type { GameSchedule } from "@/features/clubs/types";

import { ClubGameRanking } from "../ranking/ClubGameRanking";
import { Records } from "../scoreboard/Records";
import { WatingRoom } from "../waiting/WatingRoom";
import { ClubGameInfo } from "./ClubGameInfo";
import { GameSocials } from "./GameSocials";

/** The card at the head of the game screen. */
export function ClubGame({ game }: { game: GameSchedule }) {
  return (
    <View>
      <ClubGameInfo game={game} />
      {game.isLaneComplete ? (
        <>
          <ClubGameRanking game={game} />
          <Records game={game} />
        </>
      ) : (
        <WatingRoom game={game} />
      )}
      <GameSocials game={game} />
    </View>
  );
}
