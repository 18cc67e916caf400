import { queryOptions } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { stopSaving } from "@/core/stopSaving";

import { findGameAt, gameAt } from "../board/sameGame";
import { fetchGameDetail, gameIds, invalidateGames } from "../queries";
import { without } from "../shared/lineup/bowlers";
import type { SavedPlaces } from "../shared/lineup/useSavedPlaces";
import type { GameMember, MeetupGame, MeetupGameIds, MeetupStart } from "../types";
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

async function fetchLineup(place: GamePlace, teamsCount: number | "saved") {
  const { aGames: games } = await fetchGameDetail(place.clubId, place.gameId);
  // Whoever sets up a game for the first time has seen no teams, though it may have some by now.
  const saved = teamsCount === "saved" ? savedTeams(gameAt(games, place.gameSeq)) : [];
  const teams = teamsCount === "saved" ? saved : await dealTeams(place, teamsCount);
  const { data } = await apiClient.post<ApiBody<GameMember[] | null>, MeetupGameIds>(
    "club/game/team/add",
    bodyOf(place),
  );
  // A proposal is not saved, so a server may count its bowlers as waiting too.
  const placed = teams.flatMap((team) => team.teamMember);
  const waits = without(data ?? [], placed).map((member) => ({ ...member, id: member.clubmb_idx }));
  return { lineup: { teams, waits } satisfies Lineup, saved, games };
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

/** Takes the meetup's games as they were when the editor opened, and gives the number of the one saved. */
export const useSaveTeams = (place: GamePlace, shown: MeetupGame[], savedPlaces: SavedPlaces) =>
  useMutation({
    async mutationFn(teams: Team[]) {
      const { aGames } = await fetchGameDetail(place.clubId, place.gameId);
      const game = findGameAt(place.gameSeq, aGames, shown);
      if (!game) {
        void invalidateGames(place.clubId);
        return stopSaving(
          "다른 사람이 게임을 삭제했습니다.\n팀을 설정할 게임을 다시 선택해주세요.",
        );
      }
      await savedPlaces.compare(teamPlaces(savedTeams(game)), teamPlaces(teams));
      const ids = gameIds(place.clubId, place.gameId);
      await apiClient.post<unknown, MeetupStart>("club/game/state", {
        ...ids,
        mode: "set",
        game_state: "start",
      });
      await apiClient.post<unknown, TeamLineup>("club/game/team/save", {
        ...ids,
        game_seq: String(game.game_seq),
        team: teamsToSave(teams),
      });
      return String(game.game_seq);
    },
    once: true,
    reload: () => invalidateGames(place.clubId),
  });
