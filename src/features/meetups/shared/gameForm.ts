/*
 * Holds the rules that game forms share: what a schedule must contain, and which values a picked
 * centre or a recent game supplies. `scheduleErrors` adds a key just for a faulty field, and
 * `isValid` depends on that.
 */
import type { Id } from "@/core/wire";
import type { PickedCenter } from "@/features/centers/types";

import type { GameValues, ScheduleRecord } from "../types";

export type { GameValues } from "../types";

export type GameErrors = Partial<Record<keyof GameValues, string>>;

/**
 * The message in `scheduleErrors` spells this number out, so the two have to change together.
 */
export const LONGEST_TITLE = 25;

/** The centre "0" is one that was requested. */
export const isSet = (value: Id | null | undefined) => String(value ?? "").trim() !== "";

/** What is wrong with the fields that both forms have. */
export function scheduleErrors(values: GameValues, noCenter: string): GameErrors {
  const errors: GameErrors = {};
  if (!isSet(values.title)) errors.title = "모임 이름을 입력해주세요.";
  // Runs after the empty check and may replace its message: 26 spaces end up as too long. Exactly
  // 25 characters pass.
  if ((values.title?.length ?? 0) > LONGEST_TITLE)
    errors.title = "모임 이름이 25글자보다 많습니다.";
  if (!values.game_date) errors.game_date = "모임 날짜를 선택해주세요.";
  if (!values.game_time) errors.game_time = "모임 시간을 선택해주세요.";
  if (!isSet(values.center_idx)) errors.center_idx = noCenter;
  return errors;
}

/**
 * Counts keys, not messages: a key set to undefined would also make the form invalid.
 */
export const isValid = (errors: GameErrors) => Object.keys(errors).length === 0;

export const centerValues = (center: PickedCenter): Partial<GameValues> => ({
  center,
  center_idx: center.center_idx,
  center_name: center.center_name,
});

/** What both forms take over from the club's latest game. */
export const recentValues = (game: ScheduleRecord): Partial<GameValues> => ({
  title: game.title,
  game_time: game.game_time,
  center_idx: game.center_idx,
  center_name: game.center_name,
  content: game.content,
});
