/*
 * Reads the ticker as a guest at three moments and checks which mission leads it. The times only
 * move forward within one server, so winners settled at one step are still there at the next.
 */
import { expect, test } from "vitest";

import type { MissionWinner } from "../../../src/features/missions/tab/types.ts";
import { startTestServer } from "../../testing/testServer.ts";

test("the ticker names the latest winners, masked, from their announcement on", async () => {
  await using server = await startTestServer();
  await server.control("reset?at=2025-06-18 12:00:00");

  // The first two times lie on either side of one announcement, so the leading title must change
  // between them.
  for (const [at, missionTitle] of [
    ["2025-06-20 13:59:00", "게임 쿠폰 10장"],
    ["2025-06-20 14:00:01", "볼링 용품 선물상자"],
    ["2025-06-29 14:00:01", "이달의 솔로토브린"],
  ]) {
    await server.control("clock", { at });
    const { body } = await server.apiv2<MissionWinner[]>("GET", "missions/winners/open");
    expect(body[0]).toMatchObject({ missionTitle });
    for (const { name, phone } of body) {
      expect(name).toContain("*");
      expect(phone).not.toMatch(/\d{4}-?\d{4}/);
    }
  }
});
