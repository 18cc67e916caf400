import { z } from "zod";

import type { Honor, LastGame, LastGameRankRow } from "../../../src/features/clubs/home/types.ts";
import type { ClubAdButton, ClubAdPopup } from "../../../src/features/clubs/popups/types.ts";
import { id } from "../../fields.ts";
import { gameTypes } from "../../games/games.ts";
import { podium } from "../../games/scoring.ts";
import { isRecorded } from "../../games/serializers.ts";
import { standingsOf } from "../../games/standings.ts";
import { hallOfFame } from "../../rankings/honors.ts";
import { apiv2 } from "../../routes.ts";
import { one, sql } from "../../store.ts";
import { clubOf } from "../figures.ts";

/** The latest regular game that has a score. */
const lastGame = (clubId: number) =>
  one<LastGame>`
    select id, title, type as gameType from games
    where club_id = ${clubOf(clubId).id} and type = ${gameTypes.regular} and ${isRecorded}
    order by played_on desc, start_time desc, id desc limit 1`;

apiv2.get("clubs/:clubId/games/last", { guest: true }, ({ params }): LastGame | undefined =>
  lastGame(params.clubId),
);

apiv2.get(
  "clubs/:clubId/ranks/last",
  { guest: true, query: z.object({ gameId: id, type: z.enum(["sum", "one"]) }) },
  ({ params, query }): LastGameRankRow[] => {
    // The results of all other games are for members only.
    if (query.gameId !== lastGame(params.clubId)?.id) return [];
    const isSingle = query.type === "one";
    return podium(standingsOf(query.gameId), isSingle ? "best" : "sum").map(
      ({ nickName, picture, sum, average, best }) => ({
        clubNickName: nickName,
        picture,
        ...(isSingle ? { bestScore: best } : { sum, average }),
      }),
    );
  },
);

apiv2.get(
  "clubs/:clubId/honors",
  { guest: true, query: z.object({ limit: id.pipe(z.number().max(100)).default(3) }) },
  ({ params, query }): Honor[] =>
    hallOfFame(sql`club_id = ${clubOf(params.clubId).id}`, query).map((entry) => ({
      // A perfect game and the series that begins with it have the same first score.
      id: entry.id * 2 + Number(entry.series === "perfect"),
      memberId: entry.member_id ?? 0,
      picture: entry.picture,
      series: entry.series,
      type: entry.kind,
      clubNickName: entry.club_nick_name,
      memberName: entry.member_name,
      clubName: entry.club_name,
      title: entry.title,
      centerName: entry.center_name,
      gameDate: entry.played_on,
      score: entry.score,
      scoreList: entry.scores,
    })),
);

apiv2.get("clubs/:clubId/popup", { guest: true }, ({ params }): ClubAdPopup | undefined => {
  const popup = one<{ image: string; buttons: string }>`
    select * from banners where club_id = ${clubOf(params.clubId).id} order by sort, id`;
  return popup && { imageUri: popup.image, buttons: JSON.parse(popup.buttons) as ClubAdButton[] };
});
