import { useQuery } from "@tanstack/react-query";
import { ScrollView } from "react-native";

import { useStackId } from "@/core/navigation/stackIds";

import { gameQuery } from "../queries";
import { ClubGame } from "./ClubGame";

export function Show() {
  const { data: game } = useQuery(gameQuery(useStackId("clubId"), useStackId("gameId")));
  return <ScrollView>{game && <ClubGame game={game} />}</ScrollView>;
}
