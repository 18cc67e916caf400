import { toggled } from "@/core/utils/lists";
import {
  averageOf,
  placesOf,
  withGuestChanges,
  without,
} from "@/features/meetups/shared/lineup/bowlers";
import type { Bowler, GuestChanges } from "@/features/meetups/shared/lineup/types";

import type { LanePlan, LaneSeat, PlanSource } from "./types";

export const typeText = { S: "시드별 배치", A: "에버별 배치", SELF: "직접 배치" };

export const emptyPlan: LanePlan = { lanes: {}, waits: [] };

export function groupByLane<Seat extends LaneSeat>(seats: Seat[]): Record<number, Seat[]> {
  const lanes: Record<number, Seat[]> = {};
  for (const seat of seats) (lanes[Number(seat.lane_number)] ??= []).push(seat);
  return lanes;
}

/** In ascending order, which is how an object keeps whole numbers. */
export const laneNumbers = (plan: LanePlan) => Object.keys(plan.lanes).map(Number);

/** Lane after lane, each in the order of its seats. */
export const seatsOf = (plan: LanePlan) => Object.values(plan.lanes).flat();

export const lanePlaces = (seats: LaneSeat[]) =>
  placesOf(seats, ({ lane_number, lane_seat }) => `${lane_number}-${lane_seat}`);

/** Every one of the game's members who has no seat waits. */
export function planOf([list, type]: PlanSource, members: Bowler[]): LanePlan {
  const lanes =
    type === "SELF" ? Object.fromEntries(list.map((lane) => [lane, []])) : groupByLane(list);
  const waits = without(members, type === "SELF" ? [] : list);
  return { type, lanes, waits: waits.map((member) => ({ ...member, id: member.clubmb_idx })) };
}

/** Seats these bowlers on a lane, numbered from 1. */
export function setLane(plan: LanePlan, lane: number, bowlers: Bowler[]): LanePlan {
  const seats = bowlers.map((bowler, index) => ({
    ...bowler,
    lane_number: lane,
    lane_seat: index + 1,
  }));
  return { ...plan, lanes: { ...plan.lanes, [lane]: seats } };
}

export const setLanesInUse = (plan: LanePlan, lanes: number[]): LanePlan => ({
  ...plan,
  lanes: Object.fromEntries(lanes.map((lane) => [lane, plan.lanes[lane] ?? []])),
});

export const toggleLane = (lanes: number[], lane: number) => toggled(lanes, lane);

export function addBowlers(plan: LanePlan, lane: number, picked: Bowler[], gameId: number) {
  const added = picked.map((bowler) => ({
    ...bowler,
    id: bowler.clubmb_idx,
    game_idx: String(gameId),
    aver: bowler.club_member_avr ?? bowler.aver,
  }));
  const rest = { ...plan, waits: without(plan.waits, picked) };
  return setLane(rest, lane, [...(plan.lanes[lane] ?? []), ...added]);
}

export function removeBowler(plan: LanePlan, lane: number, bowler: Bowler): LanePlan {
  const waits = [...without(plan.waits, [bowler]), bowler];
  return setLane({ ...plan, waits }, lane, without(plan.lanes[lane] ?? [], [bowler]));
}

export function applyGuests(plan: LanePlan, changes: GuestChanges): LanePlan {
  const waits = [...withGuestChanges(plan.waits, changes), ...changes.created];
  return laneNumbers(plan).reduce(
    (next, lane) => setLane(next, lane, withGuestChanges(plan.lanes[lane] ?? [], changes)),
    { ...plan, waits },
  );
}

/** The sum of the averages, cut down to one decimal. */
export function laneTotal(bowlers: Bowler[]): number {
  // In whole thousandths: as fractions, 180.1 and 190.2 add up to just under 370.3.
  const sum = bowlers.reduce((total, bowler) => total + Math.round(averageOf(bowler) * 1000), 0);
  return Math.floor(sum / 100) / 10;
}

/** Why a plan cannot be saved. */
export function planError(plan: LanePlan): string | undefined {
  const lanes = laneNumbers(plan);
  if (lanes.length === 0) return "사용 레인이 없습니다.";
  const empty = lanes.find((lane) => !plan.lanes[lane]?.length);
  return empty === undefined ? undefined : `${empty}레인에 선수가 없습니다.\n확인해주세요.`;
}
