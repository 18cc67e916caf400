/*
 * Checks both toggles on a chosen and an unchosen option, by the ids left chosen afterwards.
 */
import { expect, it } from "vitest";

import { chosenIds, toggleAdditional, toggleMain } from "./options";

const option = (id: string, active: boolean) => ({
  id,
  active,
  label: id,
  disabled: false,
  ended: false,
});
/**
 * The toggles compare by reference, so the tapped option must be the very object in the list.
 */
const [chosen, other] = [option("1", true), option("2", false)];

it.each([
  [toggleMain, other, [2]],
  [toggleMain, chosen, []],
  [toggleAdditional, other, [1, 2]],
  [toggleAdditional, chosen, []],
])("chooses groups, whose ids are sent as numbers: %#", (toggle, tapped, ids) => {
  expect(chosenIds(toggle([chosen, other], tapped))).toEqual(ids);
});
