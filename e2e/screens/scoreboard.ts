/*
 * Lists the screens on which members enter their own scores or tie a record to a lane. Entry ids
 * are looked up on the running server.
 */
import { people } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import { games } from "../../server/games/demo.ts";
import type { TestServer } from "../../server/testing/testServer.ts";
import { firstId, type Screen } from "../support/screen.ts";

/**
 * The join leaves out records without a lane link, so the edit screen gets one that has something
 * to edit.
 */
const linkedRecord = async (server: TestServer) => ({
  record_idx: await firstId(
    server,
    "select entry_id as id from lane_links join records using (entry_id) where member_id = ?",
    people.demo,
  ),
});

export const screens: Screen[] = [
  {
    path: "GamesNavigation/RecordSelf",
    stacks: { GamesNavigation: { clubId: clubs.managed, gameId: games.tonight } },
    params: { clubId: clubs.managed, gameId: games.tonight },
    shows: "총 0 게임",
    guest: "signIn",
  },
  {
    path: "GamesLpsCreate",
    // One member's entry in one game: the game alone would match the entries of others too.
    params: async (server) => ({
      record_idx: await firstId(
        server,
        "select entry_id as id from records where game_id = ? and member_id = ?",
        games.yesterday,
        people.demo,
      ),
    }),
    shows: "클럽 챔피언 결정전",
    guest: "refused",
  },
  { path: "GamesLpsEdit", params: linkedRecord, shows: /저장\(\d\)/, guest: "refused" },
];
