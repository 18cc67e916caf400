/*
 * Checks the search for a neighbourhood and the saving of a member's residence and centers through
 * the HTTP routes. The search cases reach the same neighbourhood by its name, by a full address
 * and by a street, while "%" and an empty keyword find nothing.
 */
import { expect, it } from "vitest";

import type { UserLocationData } from "../../src/core/store/types.ts";
import type { ResidenceAddress } from "../../src/features/mypage/locations/types.ts";
import { startFileServer } from "../testing/fileServer.ts";

const server = await startFileServer();

it.each([
  ["잠실", ["서울 송파구 잠실동"]],
  ["서울특별시 송파구 잠실동 40-1", ["서울 송파구 잠실동"]],
  ["분당동 샛별마을", ["경기 성남시 분당동"]],
  ["올림픽로 212", ["서울 송파구 잠실동"]],
  ["%", []],
  ["", []],
])("finds the neighbourhood of %j", async (keyword, addresses) => {
  // A bare "%" would be a malformed escape in the query string, so the keyword is encoded.
  const path = `members/locations/address?keyword=${encodeURIComponent(keyword)}`;
  const { body } = await server.apiv2<ResidenceAddress[]>(
    "GET",
    path,
    undefined,
    await server.signIn(),
  );
  expect(body.map(({ address }) => address)).toEqual(addresses);
});

it("keeps a setting in its order, and nothing of one that it refuses", async () => {
  const token = await server.signIn();
  const residence = { sido: "서울", gugun: "중구", dong: "명동" };
  const save = (centerIds: number[], home = residence) => {
    const body = { residence: home, center: centerIds.map((centerId) => ({ centerId })) };
    return server.apiv2("POST", "members/locations", body, token);
  };

  // The repeated 7 is deliberate: it shows that places in the order are kept, not a set of
  // centers.
  expect((await save([7, 3, 7])).status).toBeLessThan(300);
  const refused = [
    save([]),
    save([1, 2, 3, 4]),
    save([1, 99999]),
    save([1], { ...residence, dong: "없는동" }),
  ];
  for (const { status } of await Promise.all(refused)) expect(status).toBe(400);

  const { body } = await server.apiv2<UserLocationData>(
    "GET",
    "members/locations",
    undefined,
    token,
  );
  expect(body.residence).toEqual(residence);
  // The refused settings all came after the accepted one, so any partial write of theirs would
  // show here.
  expect(body.center?.map(({ centerId }) => centerId)).toEqual([7, 3, 7]);
});
