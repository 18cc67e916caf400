/*
 * Tests over HTTP what the data hosts do before and around a route: logins, the app's key, bodies
 * that cannot be used, unknown paths and the controls for tests. One server and one login serve
 * the whole file, so what a test stores can be seen by those after it. Most checks compare the two
 * hosts, whose error bodies differ: `api` has `status` where `apiv2` has `statusCode`.
 */
import { expect, test } from "vitest";

import { startFileServer } from "../testing/fileServer.ts";

const server = await startFileServer();
const token = await server.signIn();

/**
 * Repeated here word for word, since a changed wording has to fail. Only a login that was sent and
 * not recognised may get this message; guests must get another.
 */
const expired = "The access token provided has expired.";

test.each([
  ["an unknown token", "some-token"],
  ["a token that would be SQL", "' or 1=1 --"],
])("%s reads as an expired login on every host, in that host's shape", async (_, bad) => {
  // "my/push/cnt" also answers guests, as a later test shows, and still refuses a bad token.
  for (const path of ["member/modify/info", "my/push/cnt"])
    expect(await server.api(path, {}, bad)).toEqual({
      status: 401,
      body: { status: 401, message: expired },
    });
  expect(await server.apiv2("GET", "members/locations", undefined, bad)).toEqual({
    status: 401,
    body: { statusCode: 401, message: expired },
  });
});

test("the settings come whatever the login is worth, so maintenance is always seen", async () => {
  await server.control("setting", { key: "notices", value: { inspection: 1 } });
  // No login, an unknown one and a valid one.
  for (const login of ["", "some-token", token])
    expect(await server.apiv2("GET", "settings", undefined, login)).toMatchObject({
      status: 200,
      body: { inspection: 1 },
    });
});

test("guests are refused without ending a login, or answered where they may ask", async () => {
  const refused = await server.api("member/modify/info");
  expect(refused).toMatchObject({ status: 401, body: { status: 401 } });
  // A missing login and an expired one share the status 401, so the message is what tells them
  // apart.
  expect(refused.body["message"]).not.toBe(expired);
  expect((await server.apiv2("GET", "members/locations")).body).toEqual({ residence: {} });
  expect((await server.api("my/push/cnt")).body).toMatchObject({ data: [{ push_count: 0 }] });
});

test("apiv2 answers only with the app's key", async () => {
  const headers = { apikey: "another" };
  // `ask` lets the test send its own headers, here a wrong key.
  expect((await server.ask("GET", "apiv2/settings", undefined, headers)).status).toBe(403);
});

// "[1]" is valid JSON but not an object. The last text alone fills the limit of 1,048,576 bytes,
// so the JSON around it takes the body over and the answer is 413 instead of 400.
test.each([
  ["broken JSON", "{", 400],
  ["no record", "[1]", 400],
  ["a missing value", {}, 400],
  ["a value of a wrong type", { tokenId: { $ne: 1 } }, 400],
  ["a value that is too long", { tokenId: "a".repeat(201) }, 400],
  ["more than a megabyte", { tokenId: "a".repeat(1024 * 1024) }, 413],
])("%s is refused in words for a user, and changes nothing", async (_, body, status) => {
  // Signing in is one of the two requests, so the sessions are compared before and after.
  const logins = await server.rows("select * from sessions");
  const replies = [
    await server.apiv2("PUT", "users/notification", body, token),
    await server.api("member/auth/signin", body),
  ];
  expect(replies).toMatchObject([
    { status, body: { statusCode: status } },
    { status, body: { status } },
  ]);
  // Only Hangul, digits and spaces up to a final full stop: a validation message in English would
  // fail.
  for (const reply of replies) expect(reply.body["message"]).toMatch(/^[가-힣\d ]+\.$/);
  expect(await server.rows("select * from push_devices")).toEqual([]);
  expect(await server.rows("select * from sessions")).toEqual(logins);
});

// Two of these paths exist, but under the other method, which must be a 404 as well.
test.each(["GET apiv2/nothing", "POST apiv2/settings", "POST api/nothing", "GET api/my/push/cnt"])(
  "%s is unknown",
  async (request) => {
    const [method = "", path = ""] = request.split(" ");
    const { status, body } = await server.ask(method, path, method === "POST" ? {} : undefined);
    expect(status).toBe(404);
    expect(body["statusCode"] ?? body["status"]).toBe(404);
  },
);

test("the controls for tests can make requests fail, and read but not write the store", async () => {
  // `times: 1` uses the fault up with the first request; the second must succeed.
  await server.control("fault", { path: "apiv2/settings", status: 503, times: 1 });
  expect((await server.apiv2("GET", "settings")).status).toBe(503);
  expect((await server.apiv2("GET", "settings")).status).toBe(200);

  // The refusal arrives in place of rows, and the count after it shows that no member is gone.
  expect(await server.rows("delete from members")).toMatchObject({ status: 400 });
  expect(await server.rows("select count(*) as members from members")).toEqual([{ members: 160 }]);
});
