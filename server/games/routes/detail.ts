/*
 * Answers the app's requests to show a game, to read or start its state, and to like it. Each
 * handler first passes `requireGame`, which finds the game and refuses whoever lacks the right,
 * and then answers from the game it returns.
 */
import { z } from "zod";

import type {
  GameLikeAnswer,
  MeetupDetailAnswer,
  MeetupStart,
  MeetupStateAnswer,
  MeetupStateQuery,
} from "../../../src/features/meetups/types.ts";
import type { Fields } from "../../fields.ts";
import { likesOf, toggleLike } from "../../posts/likes.ts";
import { refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { toFlag } from "../../serializers.ts";
import { update } from "../../store.ts";
import { gameDetail } from "../detail.ts";
import { gameIds, gameTypes, ofGame, requireGame } from "../games.ts";

api("club/game/detail", { body: ofGame }, ({ body, member }): { data: MeetupDetailAnswer } => ({
  data: gameDetail(requireGame(body, member.id), member.id),
}));

/**
 * "set" accepts "start" alone, so a request cannot reopen a game.
 */
const stateRequest = z.discriminatedUnion("mode", [
  z.object({ ...gameIds, mode: z.literal("get") } satisfies Fields<MeetupStateQuery>),
  z.object({
    ...gameIds,
    mode: z.literal("set"),
    game_state: z.literal("start"),
  } satisfies Fields<MeetupStart>),
]);

api("club/game/state", { body: stateRequest }, ({ body, member }): { data: MeetupStateAnswer } => {
  const isStarting = body.mode === "set";
  const { game } = requireGame(body, member.id, isStarting ? "attendee" : "member");
  if (isStarting && game.type !== gameTypes.meetup) refuse("벙개 모임이 아닙니다.");
  // Only an open game moves on; a final one stays final, though the answer says "start" for it
  // too.
  if (isStarting && game.state === "open") update("games", game.id, { state: "started" });
  // `game` was read before the update and still says "open" after a start, hence the check of
  // `isStarting`.
  return { data: { game_state: isStarting || game.state !== "open" ? "start" : "normal" } };
});

api("club/game/like/update", { body: ofGame }, ({ body, member }): { data: GameLikeAnswer } => {
  const { game } = requireGame(body, member.id);
  toggleLike("game", game.id, member.id);
  // Read after the toggle, so that the answer includes it.
  const { isLiked, count } = likesOf("game", game.id, member.id);
  return { data: { isLike: toFlag(isLiked), likeCount: count } };
});
