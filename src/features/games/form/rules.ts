/*
 * Holds the rules of the two-step game form: what each step requires, and which fields are sent.
 * The error functions decide whether a step may be submitted, while a looser check for filled
 * fields only styles the button.
 */
import {
  isSet,
  scheduleErrors,
  type GameErrors,
  type GameValues,
} from "@/features/meetups/shared/gameForm";

/**
 * The picker's choices are built from this too. The message in additionalErrors spells the number
 * out, so both change together.
 */
export const MOST_GAMES = 8;

export function basicErrors(values: GameValues): GameErrors {
  const errors = scheduleErrors(values, "상주 볼링장을 선택해주세요.");
  // An earlier message is kept: a missing date fails the pattern as "", yet still reads as not
  // chosen and not as invalid.
  if (!/^\d{4}-\d{2}-\d{2}$/.test(values.game_date ?? ""))
    errors.game_date ??= "유효하지 않은 날짜입니다.";
  if (!/^\d{2}:\d{2}$/.test(values.game_time ?? ""))
    errors.game_time ??= "유효하지 않은 시간입니다.";
  if (!isSet(values.fee)) errors.fee = "회비를 입력해주세요.";
  return errors;
}

export function additionalErrors({ game_number, limit_member }: GameValues): GameErrors {
  const errors: GameErrors = {};
  // Being set is tested first, because Number("") is 0 and an empty choice would otherwise be
  // reported as less than 1.
  if (!isSet(game_number)) errors.game_number = "게임수를 선택해주세요.";
  else if (Number(game_number) < 1) errors.game_number = "게임수가 1보다 작습니다.";
  else if (Number(game_number) > MOST_GAMES) errors.game_number = "게임수가 8보다 많습니다.";
  // There is no upper bound here, so the picker's "999" for no limit passes.
  if (!isSet(limit_member)) errors.limit_member = "참석인원을 선택해주세요.";
  else if (Number(limit_member) < 1) errors.limit_member = "참석인원이 1보다 작습니다.";
  return errors;
}

const keyFields = {
  1: ["center_idx", "center_name", "title", "game_date", "game_time", "fee"],
  2: ["game_number", "limit_member"],
} as const;

export type Step = keyof typeof keyFields;

/** Only for the looks of the button. */
export const looksComplete = (step: Step, values: GameValues) =>
  keyFields[step].every((field) => isSet(values[field]));

/** The form's own fields of a record; those without a value are left out. */
export const formValues = (record: GameValues): GameValues => ({
  club_idx: record.club_idx,
  game_idx: record.game_idx,
  game_type: record.game_type,
  title: record.title,
  game_date: record.game_date,
  game_time: record.game_time,
  center_idx: record.center_idx ?? undefined,
  center_name: record.center_name ?? undefined,
  center: record.center,
  fee: record.fee ?? undefined,
  game_number: record.game_number ?? undefined,
  limit_member: record.limit_member ?? undefined,
  content: record.content ?? undefined,
  push: record.push ?? undefined,
});
