/*
 * Runs searches against a mocked position that is refused, and counts how often the settings are
 * offered.
 */
import { expect, it, vi } from "vitest";

import { beginVisit, searchLessons } from "./queries";

const onDialogSettings = vi.hoisted(() => vi.fn());
vi.mock("@/core/config", () => ({ config: { api: {}, apiv2: {}, lessonApi: {} } }));
vi.mock("@/core/utils/position", () => ({
  onDialogSettings,
  async getLocation(offerSettings: () => void) {
    offerSettings();
    throw new Error("refused");
  },
}));

it("offers the settings once a visit to a phone that refused the position", async () => {
  for (const visit of [1, 2]) {
    beginVisit();
    // Three searches fail in a visit, yet the count grows by one: 1, then 2, as the mock is not
    // cleared between visits.
    for (const filter of ["", "a", "ab"]) await searchLessons(filter).catch(() => undefined);
    expect(onDialogSettings).toHaveBeenCalledTimes(visit);
  }
});
