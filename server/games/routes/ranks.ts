/*
 * Answers who leads a game, as a podium by one figure and as a summary of its highlights. Both
 * routes check access through requireGame first and then work from the same standings.
 */
import { z } from "zod";

import type { GameRankRow, GameRankSummary } from "../../../src/features/games/ranking/types.ts";
import { apiv2 } from "../../routes.ts";
import { requireGame } from "../games.ts";
import { podium, ranked } from "../scoring.ts";
import { standingsOf } from "../standings.ts";

apiv2.get(
  "clubs/:clubId/games/:gameId/ranks",
  { query: z.object({ type: z.enum(["sum", "ocha", "one"]) }) },
  ({ params, query, member }): GameRankRow[] => {
    const standings = standingsOf(requireGame(params, member.id).game.id);
    // The query's "one" means the figure that standings call best; "sum" and "ocha" pass
    // unchanged.
    return podium(standings, query.type === "one" ? "best" : query.type).map(
      ({ nickName, picture, sum, average, ocha, best }) => ({
        clubNickName: nickName,
        picture,
        sum,
        average,
        ocha,
        bestScore: best,
      }),
    );
  },
);

apiv2.get(
  "clubs/:clubId/games/:gameId/ranks/summary",
  {},
  ({ params, member }): GameRankSummary => {
    const standings = ranked(standingsOf(requireGame(params, member.id).game.id), "sum");
    // Names keep the ranking by sum, and a bowler with several marked games is named once, since
    // the filter works on bowlers.
    const namesWith = (mark: "isAllcover" | "isPerfect") =>
      standings
        .filter(({ games }) => games.some((game) => game[mark]))
        .map(({ nickName }) => nickName);
    return {
      ochaHigh: standings.some(({ ocha }) => ocha > 0),
      allCoverNames: namesWith("isAllcover"),
      perfectNames: namesWith("isPerfect"),
    };
  },
);
