import { expect, it } from "vitest";

import { chosenIds, isPreRegistOpen, toggleAdditional, toggleMain } from "./options";

const option = (id: string, active: boolean) => ({
  id,
  active,
  label: id,
  disabled: false,
  ended: false,
});
const [chosen, other] = [option("1", true), option("2", false)];

it.each([
  [toggleMain, other, [2]],
  [toggleMain, chosen, []],
  [toggleAdditional, other, [1, 2]],
  [toggleAdditional, chosen, []],
])("chooses groups, whose ids are sent as numbers: %#", (toggle, tapped, ids) => {
  expect(chosenIds(toggle([chosen, other], tapped))).toEqual(ids);
});

const [start, end] = ["2025-06-01T10:00:00+09:00", "2025-06-03T18:00:00+09:00"];
it.each([
  [start, end, false],
  ["2025-06-01T10:00:01+09:00", end, true],
  [end, end, false],
  ["2025-06-02T10:00:00+09:00", null, false],
])("at %s, with the end %s, pre-registration is open: %s", (at, until, isOpen) => {
  expect(isPreRegistOpen(new Date(at), start, until)).toBe(isOpen);
});
