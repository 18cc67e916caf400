/*
 * Sends advertisement reports to a running server and checks both the status and the rows in
 * ad_views. A key pair made here plays the network: its public half goes into the server's
 * settings, its private half signs the reports. Emptying that setting switches to the state in
 * which a member's own browser may report.
 */
import { generateKeyPairSync, type KeyObject, sign } from "node:crypto";

import { beforeEach, expect, test } from "vitest";

import { people } from "../auth/demo.ts";
import { startFileServer } from "../testing/fileServer.ts";

const newKeys = () => generateKeyPairSync("ec", { namedCurve: "P-256" });
const network = newKeys();

const server = await startFileServer();
beforeEach(async () => {
  await server.control("reset");
  const pem = network.publicKey.export({ type: "spki", format: "pem" });
  await server.control("setting", { key: "advertisement-keys", value: { 7: pem } });
});

const customData = encodeURIComponent('{"platform":"ios","unit":"pin","action":"adview"}');
const report = `custom_data=${customData}&transaction_id=1234567890&user_id=${people.demo}`;
/**
 * This key_id has no digits, so the signature pattern cannot match and the report never passes as
 * the network's.
 */
const fromBrowser = `${report}&signature=browser&key_id=browser`;

/**
 * Signs the decoded text, because the server decodes the query before it verifies. The key id
 * stays outside the signature, and base64url needs no escaping in a query.
 */
function signed(key: KeyObject, keyId = 7): string {
  const signature = sign("sha256", Buffer.from(decodeURIComponent(report)), key);
  return `${report}&signature=${signature.toString("base64url")}&key_id=${keyId}`;
}

async function send(query: string, memberId?: number): Promise<number> {
  const authorization = memberId ? `Bearer ${await server.signIn({ memberId })}` : "";
  const headers = { apikey: "", authorization };
  return (await server.ask("GET", `apiv2/admob/ssv?${query}`, undefined, headers)).status;
}

const views = () => server.rows("select member_id, action from ad_views");

// The rows are built once, before any test runs, so both sends carry the very same signature and
// transaction id.
test.each([
  ["the network", signed(network.privateKey), undefined],
  ["the member's own browser, as long as the network has no keys,", fromBrowser, people.demo],
])("a view that %s reports counts once, however often it comes", async (_, query, memberId) => {
  if (memberId) await server.control("setting", { key: "advertisement-keys", value: {} });
  expect([await send(query, memberId), await send(query, memberId)]).toEqual([200, 200]);
  expect(await views()).toEqual([{ member_id: people.demo, action: "adview" }]);
});

// The setup leaves key 7 in place, so the browser's report fails here even for the right member.
test.each([
  ["the member's own browser", fromBrowser, people.demo],
  ["a foreign key", signed(newKeys().privateKey), undefined],
  ["an unknown key id", signed(network.privateKey, 8), undefined],
  ["a changed field", signed(network.privateKey).replace("1234567890", "1234567891"), undefined],
  ["a field after the signature", `${signed(network.privateKey)}&user_id=3`, undefined],
])("a report with %s is refused", async (_, query, memberId) => {
  expect(await send(query, memberId)).toBe(403);
  expect(await views()).toEqual([]);
});

test.each([
  ["a guest's", undefined],
  ["another member's", people.second],
])("a report of %s browser is refused without keys, too", async (_, memberId) => {
  await server.control("setting", { key: "advertisement-keys", value: {} });
  expect(await send(fromBrowser, memberId)).toBe(403);
  expect(await send(signed(network.privateKey), memberId)).toBe(403);
  expect(await views()).toEqual([]);
});
