/*
 * Runs one server through a member's chart, the deletion of lane records and practices, and the
 * upload of a picture. Deletions are tried first as another member and then as the owner, since a
 * successful one would leave nothing for the other to be refused.
 */
import sharp from "sharp";
import { expect, test } from "vitest";

import { people } from "../../auth/demo.ts";
import { startTestServer } from "../../testing/testServer.ts";

interface Chart {
  data: {
    my_record: {
      aMyAverGridYear: { avr: string; date: string }[];
      "12months": { record_graph: { avr: number; game_count: number } };
    };
  };
}

test("the games on a member's page: their chart, and what only their owner may take away", async () => {
  await using server = await startTestServer();
  const demo = await server.signIn();
  const second = await server.signIn({ memberId: people.second });

  // Somebody without a game has a chart, too.
  const chart = async (memberId: number, isPractice: string) =>
    (await server.api<Chart>("my/record", { ot_mb_idx: String(memberId), isPractice })).body.data
      .my_record;
  // The chart has a point for every day whether or not anything was bowled, so both members get
  // equally long lists. Without games the average is 0 rather than a division by zero.
  const nothing = await chart(people.withoutGames, "A");
  expect(nothing["12months"].record_graph).toEqual({ avr: 0, game_count: 0 });
  expect(nothing.aMyAverGridYear).toHaveLength(
    (await chart(people.demo, "A")).aMyAverGridYear.length,
  );
  const parts = [await chart(people.demo, "T"), await chart(people.demo, "F")];
  const [practiced = 0, played = 0] = parts.map((part) => part["12months"].record_graph.game_count);
  const all = await chart(people.demo, "A");
  // Practice and all other games split the whole without overlap, so their counts must add up to
  // it.
  expect(all["12months"].record_graph.game_count).toBe(practiced + played);

  // Picks an entry that has lane links and counts them, so that the checks below can tell a
  // refused deletion from one that took effect.
  const [entry] = await server.rows<{ id: number; links: number }>(
    `select records.entry_id as id, count(*) as links from lane_links
     join records on records.entry_id = lane_links.entry_id where member_id = ? group by 1`,
    people.demo,
  );
  const record_idx = String(entry?.id);
  const held = async (table: string) =>
    (await server.rows(`select 1 from ${table} where entry_id = ?`, Number(record_idx))).length;
  // Counted before the deletion, because the owner's request must remove the links to the lane
  // games but keep every score of the entry.
  const typed = await held("scores");
  expect((await server.api("lps/record/delete", { record_idx }, second)).status).toBe(404);
  expect(await held("lane_links")).toBe(entry?.links);
  expect((await server.api("lps/record/delete", { record_idx }, demo)).status).toBe(200);
  expect([await held("lane_links"), await held("scores")]).toEqual([0, typed]);

  const [practice] = await server.rows<{ id: number }>(
    "select id from practices where member_id = ?",
    people.demo,
  );
  const removal = { pgr_seq: String(practice?.id), is_del: "T" };
  expect((await server.api("my/practice/delete", removal, second)).status).toBe(404);
  expect((await server.api("my/practice/delete", removal, demo)).status).toBe(200);
  // A practice that is already gone is answered like somebody else's, with 404, not with a second
  // success.
  expect((await server.api("my/practice/delete", removal, demo)).status).toBe(404);

  // A long sheet on a sharp screen is more than other requests may hold.
  const noise = { type: "gaussian", mean: 128, sigma: 60 } as const;
  // Noise hardly compresses. A plain square of this size would shrink to a small PNG and never
  // reach the size that the upload is meant to try; the check on the length guards that premise.
  const image = sharp({
    create: { width: 900, height: 900, channels: 3, background: "#000", noise },
  });
  const picture = await image.png().toBuffer();
  expect(picture.length).toBeGreaterThan(1024 * 1024);
  // Goes through ask with its own headers, so the authorization can be left out altogether for the
  // request that must end in 401.
  const upload = (file: string, login?: string) =>
    server.ask<{ aPath: string[] }>(
      "POST",
      "api/upload/run",
      JSON.stringify({ file, var1: "record" }),
      {
        "content-type": "application/json",
        ...(login && { authorization: login }),
      },
    );
  const file = `data:image/png;base64,${picture.toString("base64")}`;
  const [path = ""] = (await upload(file, demo)).body.aPath;
  expect((await fetch(`${server.url}/images/${path}`)).status).toBe(200);
  expect((await upload(file)).status).toBe(401);
  // Being signed in and naming the type image/png isn't enough: the content is checked as well.
  expect((await upload("data:image/png;base64,bm8gcGljdHVyZQ==", demo)).status).toBe(400);
});
