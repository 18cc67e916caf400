/*
 * Loads the game named by the surrounding stack's ids and opens the form on its schedule in edit
 * mode. A centre picked elsewhere comes in through the route's parameters and is passed on
 * separately from the stored data.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";

import { useStackId } from "@/core/navigation/stackIds";
import { gameDetailQuery } from "@/features/meetups/queries";
import { FormSource } from "@/features/meetups/shared/FormSource";

import type { GamesStackRoutes } from "../routes";
import { ClubGameForm } from "./ClubGameForm";

export default function Edit({ route }: StackScreenProps<GamesStackRoutes, "Edit">) {
  const query = useQuery(gameDetailQuery(useStackId("clubId"), useStackId("gameId")));
  return (
    <FormSource query={query}>
      {(game) => <ClubGameForm edit data={game.aGameSchedule} center={route.params.center} />}
    </FormSource>
  );
}
