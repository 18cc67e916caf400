/*
 * Moves one server's clock from New Year's Eve to a week into January and checks at each stop who
 * may read a diary. The steps build on each other: what is bought on the first day stays bought
 * for the checks after it.
 */
import { expect, test } from "vitest";

import { people } from "../../auth/demo.ts";
import { startTestServer } from "../../testing/testServer.ts";

test("a diary opens on its day, a week later for whoever rarely came by, or for pins", async () => {
  await using server = await startTestServer();
  await server.control("reset?at=2025-12-26 12:00:00");
  const [demo, second] = [await server.signIn(), await server.signIn({ memberId: people.second })];
  const request = async (token: string, path: string, method = "GET") => {
    const { status, body } = await server.apiv2(
      method,
      `records/summary/${path}`,
      undefined,
      token,
    );
    // Folds status and message into one word or reason, so each expectation also tells why a diary
    // is closed.
    return status === 200 ? "open" : body.message;
  };
  const ofSecond = `memberId=${people.second}`;
  const day = (at: string) => server.control("clock", { at: `${at} 00:00:00` });

  await day("2025-12-31");
  expect(await request(demo, "paid")).toBe("WRONG_PERIOD");
  expect(await request(demo, "paid", "POST")).toBe("WRONG_PERIOD");

  await day("2026-01-01");
  expect(await request(demo, "paid")).toBe("open");
  // No door beside the locked one: neither for others nor to a single card.
  for (const path of ["paid", "years", "percent", "month", "indicator", "honor"]) {
    // Two check-ins in December are too few. The next line gets the same reason because the
    // check-ins of the diary's owner count, not those of the reader.
    expect(await request(second, path)).toBe("LOW_ATTENDANCE_2");
    expect(await request(demo, `${path}?${ofSecond}`)).toBe("LOW_ATTENDANCE_2");
  }

  const pins = async (id: number) =>
    (await server.rows("select sum(amount) as held from pins where member_id = ?", id))[0];
  expect(await request(second, "paid", "POST")).toBe("open");
  // The first purchase left an entry that already opens the diary, so this one spends nothing. At
  // the default price of 10, a second charge would leave 5 instead of 15.
  expect(await request(second, "paid", "POST")).toBe("open");
  expect(await pins(people.second)).toEqual({ held: 15 });
  expect(await request(demo, `honor?${ofSecond}`)).toBe("open");
  // Nobody pays for what is open already, and nobody without pins gets in.
  const before = await pins(people.demo);
  expect(await request(demo, "paid", "POST")).toBe("open");
  expect(await pins(people.demo)).toEqual(before);
  const third = await server.signIn({ memberId: people.withFewGames });
  expect(await request(third, "paid", "POST")).toBe("보유핀이 부족합니다.");
  expect(await request(third, "paid")).toBe("LOW_ATTENDANCE_0");

  await day("2026-01-08");
  expect(await request(third, "paid")).toBe("open");
  expect(await request(demo, `paid?memberId=${people.withdrawn}`)).toBe(
    "존재하지 않는 회원입니다.",
  );
});
