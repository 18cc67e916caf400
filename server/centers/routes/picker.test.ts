/*
 * Checks the center search and the request for a new center, each on a fresh server.
 */
import { expect, test } from "vitest";

import type { CenterSearchAnswer } from "../../../src/features/centers/types.ts";
import { clubs } from "../../clubs/demo.ts";
import { startTestServer } from "../../testing/testServer.ts";

test("a search finds centers by name and by place, the nearest first", async () => {
  await using server = await startTestServer();
  const search = async (body: object) => {
    const { data } = (await server.api<{ data: CenterSearchAnswer }>("center/search", body)).body;
    // Gives two lists of names: the matches by name, then those by address.
    return [data.keyword, data.distance].map((rows) => rows?.map((row) => row.center_name));
  };

  // The first center has the word in its name, the second in its street, 올림픽로.
  expect(await search({ keyword: "올림픽" })).toEqual([["올림픽 볼링홀"], ["잠실 스트라이크센터"]]);
  // The blank inside the keyword is ignored, and the position on Jeju brings the center there to
  // the front.
  const [nearest] = await search({ keyword: "볼링 장", lat: 33.49, long: 126.5 });
  expect(nearest?.[0]).toBe("제주 한라볼링장");
  for (const keyword of ["%", "위례 새볼링장"]) expect(await search({ keyword })).toEqual([[], []]);
});

test("a club's members request a center, and a repeated request makes no second one", async () => {
  await using server = await startTestServer();
  const token = await server.signIn();
  const center = { center_idx: "0", center_name: "새 볼링장", area1: "부산", area2: "해운대구" };
  const request = (change: object) =>
    server.api("center/res/insert", { club_idx: clubs.joined, ...center, ...change }, token);
  const stored = () =>
    server.rows("select gugun, requested_by from centers where name = '새 볼링장'");

  // Having merely applied to a club is not enough, and 송파구 is no district of 부산.
  await request({ club_idx: clubs.applied });
  await request({ area2: "송파구" });
  expect(await stored()).toEqual([]);
  await request({});
  // The same club and name again: the one row moves to the new district.
  await request({ area2: "부산진구" });
  expect(await stored()).toEqual([{ gugun: "부산진구", requested_by: clubs.joined }]);
});
