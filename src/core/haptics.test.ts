/*
 * Runs the shared `haptics` object against a fake storage and a fake device that notes what it
 * played, in call order.
 */
import { beforeEach, expect, test, vi } from "vitest";

import { haptics } from "./haptics";

/**
 * Hoisted because `vi.mock` calls move above the imports, and their factories read this object.
 */
const phone = vi.hoisted(() => ({ setting: null as string | null, played: [] as string[] }));

vi.mock("@/platform/storage", () => ({ storage: { get: () => Promise.resolve(phone.setting) } }));
vi.mock("@/platform/haptics", () => ({
  haptics: {
    impact: (kind: string) => phone.played.push(kind),
    notification: (kind: string) => phone.played.push(kind),
    selection: () => phone.played.push("selection"),
  },
}));

beforeEach(() => {
  phone.played = [];
});

test.each([
  { setting: null, plays: true },
  { setting: "false", plays: true },
  { setting: "true", plays: false },
])("with the setting $setting feedback plays: $plays", async ({ setting, plays }) => {
  phone.setting = setting;
  await haptics.impact("light");
  await haptics.notification("success");
  await haptics.selection();
  expect(phone.played).toEqual(plays ? ["light", "success", "selection"] : []);
});

test("a kind that no device knows plays nothing", async () => {
  phone.setting = null;
  // `JSON.parse` returns `any`, so a kind outside the union passes the type checker and reaches
  // the check at run time.
  await haptics.impact(JSON.parse('"soft"'));
  expect(phone.played).toEqual([]);
});
