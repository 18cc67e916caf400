import { z } from "zod";

import type { GameSheet, RecordListRow } from "../../../src/features/games/record/types.ts";

import { clubOf } from "../../clubs/figures.ts";
import { anything, type Fields, flag, id, whole } from "../../fields.ts";
import { type Game as Score, heldBy, isStored, saveScores } from "../../records/scores.ts";
import { forbid, refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { toFlag } from "../../serializers.ts";
import { one, update } from "../../store.ts";
import { type Game, gameIds, ofGameDay, requireGameDay, requireRegularGame } from "../games.ts";
import { announceResults } from "../invitations.ts";
import { typedScore } from "../scoring.ts";
import { standingsOf } from "../standings.ts";

api("record/list", { body: ofGameDay }, ({ body, member }): { data: RecordListRow[] } => {
  const { game } = requireRegularGame(body, member.id);
  const recorded = standingsOf(game.id).filter(({ games }) =>
    games.some(({ score, isAllcover, isPerfect }) => score !== null || isAllcover || isPerfect),
  );
  return {
    data: recorded.map(({ clubMemberId, entryId, games }) => {
      const row: RecordListRow = { clubmb_idx: String(clubMemberId) };
      const held = heldBy(entryId);
      for (const [index, { score, isAllcover, isPerfect }] of games.entries()) {
        row[`game${index + 1}_input_score`] = typedScore(score, held);
        row[`game${index + 1}_is_allcover`] = toFlag(isAllcover);
        row[`game${index + 1}_is_perfect`] = toFlag(isPerfect);
      }
      return row;
    }),
  };
});

const cell = z.object({
  score: z.union([whole.pipe(z.number().max(999)), z.literal("")]).nullable(),
  allcover: flag.nullish(),
  perfect: flag.nullish(),
});

/** The games that a row has a score field for. */
function scoresOf(row: Record<string, unknown>, game: Game): Score[] {
  return Object.keys(row).flatMap((field) => {
    const gameNo = Number(/^game([1-9]\d*)_input_score$/.exec(field)?.[1]);
    if (!gameNo) return [];
    const { score, allcover, perfect } = cell.parse({
      score: row[field],
      allcover: row[`game${gameNo}_is_allcover`],
      perfect: row[`game${gameNo}_is_perfect`],
    });
    if (gameNo > game.game_count)
      return score ? refuse("게임수가 변경되었습니다. 다시 확인해주세요.") : [];
    const marks = { isAllcover: Boolean(allcover), isPerfect: Boolean(perfect) };
    return { gameNo, score: score || null, ...marks };
  });
}

const sheet = z.object({
  ...gameIds,
  input_type: anything,
  is_complete: z.enum(["R", "T"]),
  push: flag.default(false),
  handi_socre_type: z.enum(["F", "T", "FM", ""]).nullish(),
  score: z.array(z.looseObject({ clubmb_idx: id } satisfies Fields<RecordListRow>)),
} satisfies Fields<GameSheet>);

api("record/insert", { body: sheet }, ({ body, member }) => {
  const isFinal = body.is_complete === "T";
  const access = requireRegularGame(body, member.id, isFinal ? "owner" : "member");
  const { game, isOwner, isManager } = access;
  requireGameDay(game);
  if (game.state === "final" && !isOwner && !isManager)
    forbid("완료후에는 운영진만 수정이 가능합니다.");

  // Set before the scores, which are read by it.
  const include = body.handi_socre_type || null;
  if (include !== game.include) {
    const usual = clubOf(game.club_id).include;
    if (isOwner) update("games", game.id, { include });
    else if ((include ?? usual) !== (game.include ?? usual))
      refuse("핸디 입력 방식이 변경되었습니다. 다시 확인해주세요.");
  }

  for (const row of body.score) {
    const scores = scoresOf(row, game);
    const entry = one<{ id: number; lane: number | null }>`
      select id, lane from game_entries
      where game_id = ${game.id} and club_member_id = ${row.clubmb_idx}`;
    if (entry?.lane) saveScores(entry.id, scores);
    // Whoever was taken off the lanes keeps the scores, which come back with the rest of the sheet.
    else if (scores.some((sent) => sent.score && !(entry && isStored(entry.id, sent))))
      refuse("레인 배치가 변경되었습니다. 다시 확인해주세요.");
  }

  if (!isFinal) return;
  update("games", game.id, { state: "final" });
  if (body.push) announceResults(game, member.id);
});
