import { queryOptions } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";

import { fetchGameDetail, gameIds, invalidateGames } from "../queries";
import { without } from "../shared/lineup/bowlers";
import type { SavedPlaces } from "../shared/lineup/useSavedPlaces";
import type { GameMember, MeetupGameIds, MeetupStart } from "../types";
import {
  dealtTeams,
  type Lineup,
  savedTeams,
  type Team,
  teamNames,
  teamPlaces,
  teamsToSave,
} from "./lineup";
import type { DealtTeam, TeamDeal, TeamLineup } from "./types";

/** One game of a meetup. */
export interface GamePlace {
  clubId: number;
  gameId: number;
  gameSeq: number;
}

const bodyOf = ({ clubId, gameId, gameSeq }: GamePlace) => ({
  ...gameIds(clubId, gameId),
  game_seq: String(gameSeq),
});

async function dealTeams(place: GamePlace, count: number): Promise<Team[]> {
  const body = { ...bodyOf(place), team_list: teamNames(count) };
  const { data } = await apiClient.post<ApiBody<DealtTeam[] | null>, TeamDeal>(
    "club/game/team/deploy",
    body,
  );
  return dealtTeams(data ?? []);
}

async function fetchSavedTeams({ clubId, gameId, gameSeq }: GamePlace): Promise<Team[]> {
  const { aGames } = await fetchGameDetail(clubId, gameId);
  return savedTeams(aGames.find((game) => Number(game.game_seq) === gameSeq));
}

async function fetchLineup(place: GamePlace, teamsCount: number | "saved") {
  const saved = await fetchSavedTeams(place);
  const teams = teamsCount === "saved" ? saved : await dealTeams(place, teamsCount);
  const { data } = await apiClient.post<ApiBody<GameMember[] | null>, MeetupGameIds>(
    "club/game/team/add",
    bodyOf(place),
  );
  // A proposal is not saved, so a server may count its bowlers as waiting too.
  const placed = teams.flatMap((team) => team.teamMember);
  const waits = without(data ?? [], placed).map((member) => ({ ...member, id: member.clubmb_idx }));
  return { lineup: { teams, waits } satisfies Lineup, saved };
}

/** The saved teams, or the server's proposal for a number of teams. Fetched once an opening. */
export const lineupQuery = (place: GamePlace, teamsCount: number | "saved") =>
  queryOptions({
    queryKey: ["meetups", "lineup", place, teamsCount],
    queryFn: () => fetchLineup(place, teamsCount),
    staleTime: Infinity,
    refetchOnMount: "always",
    gcTime: 0,
  });

export const useSaveTeams = (place: GamePlace, savedPlaces: SavedPlaces) =>
  useMutation({
    async mutationFn(teams: Team[]) {
      await savedPlaces.compare(teamPlaces(await fetchSavedTeams(place)), teamPlaces(teams));
      const ids = gameIds(place.clubId, place.gameId);
      await apiClient.post<unknown, MeetupStart>("club/game/state", {
        ...ids,
        mode: "set",
        game_state: "start",
      });
      await apiClient.post<unknown, TeamLineup>("club/game/team/save", {
        ...bodyOf(place),
        team: teamsToSave(teams),
      });
    },
    once: true,
    reload: () => invalidateGames(place.clubId),
  });
