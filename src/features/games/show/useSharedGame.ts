import { useState } from "react";

import { asset } from "@/core/utils/images";
import type { GameSchedule } from "@/features/clubs/types";
import type { SharedPage } from "@/ui/share/messages";

export type GameClub = NonNullable<GameSchedule["club"]>;

const stockPicture = () => `club/${Math.random() < 0.5 ? 1 : 2}.jpg`;

/** What the share sheet sends of a game. A club without an emblem gets one of two pictures. */
export function useSharedGame(club: GameClub, game: GameSchedule): SharedPage {
  const [fallback] = useState(stockPicture);
  return {
    title: club.clubName,
    description: game.title,
    imageURL: asset(club.symbol || fallback),
    redirect: "club/game/detail",
    redirectParams: { club_idx: club.id, game_idx: game.id },
  };
}
