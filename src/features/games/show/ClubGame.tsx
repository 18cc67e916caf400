import { View } from "react-native";

import type { GameSchedule } from "@/features/clubs/types";

/** The card at the head of the game screen. */
export function ClubGame({ game }: { game: GameSchedule }) {
  return (
    <View>
      {game.isLaneComplete ? (
        <>
          {/* PLACE: ranking */}
          <View />
          {/* PLACE: <Records game={game} /> */}
        </>
      ) : (
        <>{/* PLACE: <WatingRoom game={game} /> */}</>
      )}
    </View>
  );
}
