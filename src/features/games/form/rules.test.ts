/*
 * Checks the rules of both form steps against one valid record, changing a single field per case.
 */
import { expect, test } from "vitest";

import type { GameErrors, GameValues } from "@/features/meetups/shared/gameForm";

import { additionalErrors, basicErrors } from "./rules";

/**
 * Sits on the upper limits, with 25 characters and 8 games, so one more of either must fail.
 */
const complete: GameValues = {
  club_idx: "1",
  title: "가".repeat(25),
  game_date: "2020-01-31",
  game_time: "19:30",
  center_idx: "0",
  fee: "없음",
  game_number: "8",
  limit_member: "999",
};

test.each<[Partial<GameValues>, GameErrors]>([
  [{}, {}],
  [{ center_idx: 0 }, {}],
  [{ title: " " }, { title: "모임 이름을 입력해주세요." }],
  [{ title: "가".repeat(26) }, { title: "모임 이름이 25글자보다 많습니다." }],
  [{ game_date: undefined }, { game_date: "모임 날짜를 선택해주세요." }],
  [{ game_date: "2020-1-31" }, { game_date: "유효하지 않은 날짜입니다." }],
  [{ game_time: "19:30:00" }, { game_time: "유효하지 않은 시간입니다." }],
  [{ center_idx: null }, { center_idx: "상주 볼링장을 선택해주세요." }],
  [{ game_number: "10" }, { game_number: "게임수가 8보다 많습니다." }],
  [{ game_number: 0 }, { game_number: "게임수가 1보다 작습니다." }],
  [{ limit_member: "" }, { limit_member: "참석인원을 선택해주세요." }],
  [{ limit_member: "0" }, { limit_member: "참석인원이 1보다 작습니다." }],
])("%j gives %j", (change, errors) => {
  // Errors of both steps are merged and compared as a whole, so a case also fails when its change
  // upsets another field.
  const values = { ...complete, ...change };
  expect({ ...basicErrors(values), ...additionalErrors(values) }).toEqual(errors);
});
