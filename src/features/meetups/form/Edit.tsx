/*
 * Fetches the detail of the meetup that the stack's ids name and opens the shared form on its
 * schedule in edit mode, passing on a centre that arrives in the route params.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";

import { useStackId } from "@/core/navigation/stackIds";

import { gameDetailQuery } from "../queries";
import type { MeetupStackRoutes } from "../routes";
import { FormSource } from "../shared/FormSource";
import { MeetupForm } from "./MeetupForm";

export default function Edit({ route }: StackScreenProps<MeetupStackRoutes, "Edit">) {
  const query = useQuery(gameDetailQuery(useStackId("clubId"), useStackId("gameId")));
  return (
    <FormSource query={query} leavesOnFailure>
      {(game) => <MeetupForm edit data={game.aGameSchedule} center={route.params.center} />}
    </FormSource>
  );
}
