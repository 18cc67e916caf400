/*
 * Deals a regular game's attendees over the chosen lanes and stores the seating a manager settles
 * on. A deal is only computed and sent back; the seats in game_entries change when a finished plan
 * is saved, which replaces the earlier seating as a whole.
 */
import { z } from "zod";

import type { LaneDeal, LaneSeat, LaneSeats } from "../../../src/features/games/lanes/types.ts";
import type { GameMember } from "../../../src/features/meetups/types.ts";
import { type Fields, id } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { run, sql, update } from "../../store.ts";
import { entryOf } from "../attendance.ts";
import { dealByAverage, dealBySeed, placingAverage } from "../dealing.ts";
import { gameIds, ofGame, requireRegularGame } from "../games.ts";
import { gameMembers, isInvitedTo, requirePlaceable } from "../members.ts";

const laneNumber = id.refine((lane) => lane <= 50);

/**
 * Lanes arrive as one comma-separated text. "3,4,4" is split, each part is checked as a lane
 * number, and the Set leaves 3 and 4 in the order sent, so no lane is dealt twice.
 */
const deployment = z.object({
  ...gameIds,
  type: z.enum(["S", "A"]),
  lane_number: z
    .string()
    .transform((text): (string | number)[] => text.split(","))
    .pipe(z.array(laneNumber))
    .transform((lanes) => [...new Set(lanes)]),
} satisfies Fields<LaneDeal>);

api("club/game/lane/deploy", { body: deployment }, ({ body, member }): { data: LaneSeat[] } => {
  const { game } = requireRegularGame(body, member.id, "manager");
  const attendees = gameMembers(game, member.id, sql`${isInvitedTo(game)} and choice = 'T'`);
  if (attendees.size === 0) refuse("참석자가 없습니다.");

  const deal = body.type === "S" ? dealBySeed : dealByAverage;
  // The first group dealt goes to the first lane sent, and the place in the group gives the seat,
  // counted from 1: with lanes 3 and 4, the second bowler of the first group gets lane 3, seat 2.
  const dealt = deal([...attendees.values()], body.lane_number.length, placingAverage);
  return {
    data: body.lane_number.flatMap((lane_number, index) =>
      (dealt[index] ?? []).map((bowler, place) => ({
        ...bowler,
        id: bowler.clubmb_idx,
        game_idx: String(game.id),
        lane_number,
        lane_seat: place + 1,
      })),
    ),
  };
});

api("club/game/lane/add", { body: ofGame }, ({ body, member }): { data: GameMember[] } => {
  const { game } = requireRegularGame(body, member.id, "manager");
  return { data: [...gameMembers(game, member.id).values()] };
});

/** The bowler's whole record comes back. */
const seat = z.looseObject({
  clubmb_idx: id,
  lane_number: laneNumber,
  lane_seat: id,
} satisfies Partial<Fields<LaneSeat>>);

const plan = z.object({
  ...gameIds,
  lane: z.array(seat).min(1, "사용 레인이 없습니다."),
} satisfies Fields<LaneSeats>);

/** Replaces all seats. Who is taken off keeps the entry and its scores. */
api("club/game/lane/save", { body: plan }, ({ body, member }) => {
  const { game } = requireRegularGame(body, member.id, "manager");
  requirePlaceable(
    game,
    body.lane.map(({ clubmb_idx }) => clubmb_idx),
  );
  const places = new Set(body.lane.map((sent) => `${sent.lane_number}-${sent.lane_seat}`));
  if (places.size < body.lane.length) refuse("한 자리에 두 선수를 배치할 수 없습니다.");

  // Clearing comes first: after the loop it would wipe the new seats, and without it bowlers left
  // out of the plan would stay on their lanes.
  run`update game_entries set lane = null, seat = null where game_id = ${game.id}`;
  for (const { clubmb_idx, lane_number, lane_seat } of body.lane)
    update("game_entries", entryOf(game.id, clubmb_idx), { lane: lane_number, seat: lane_seat });
});
