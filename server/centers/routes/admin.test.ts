/*
 * Checks over HTTP who may change a center, how photos, managers and applications are saved, and
 * how the center list is sorted. The tests share one server whose data is reset before each of
 * them, so none depends on what another saved. Requests go through `as`, which signs a member in,
 * and results are mostly read back through the api, with a few direct looks at the tables.
 */
import { beforeEach, expect, test } from "vitest";

import type { CenterApplication } from "../../../src/features/centers/apply/types.ts";
import type { CenterListAnswer } from "../../../src/features/centers/list/types.ts";
import type { Center } from "../../../src/features/centers/types.ts";
import { demoMember, people, secondMember } from "../../auth/demo.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { places } from "../demo.ts";

const server = await startFileServer();
beforeEach(() => server.control("reset").then(() => undefined));

const as = async <Answer>(member: number, path: string, body: object) =>
  server.api<Answer & { message?: string }>(path, body, await server.signIn({ memberId: member }));
/**
 * Reads as the operator, who gets the managers' real addresses. The tests send that list back when
 * they save, which would fail with the masked ones.
 */
const detail = async (center_idx: number) =>
  (await as<{ data: Center }>(people.operator, "center/detail", { center_idx })).body.data;

/**
 * Numbers from 900 up keep these paths apart from the seeded `lanes-1.jpg` to `lanes-30.jpg`.
 */
const photo = (number: number) => `drawn/center/lanes-${900 + number}.jpg`;
/**
 * A complete form that passes the checks on details. Its address lies in another region than the
 * seeded centers it is saved to, so a save that counts also moves the center's `sido`.
 */
const changes = {
  tel: "051-123-4567",
  open_time: "24시간",
  charge: "무료",
  rental: "무료",
  addr1: "부산 해운대구 우동 12",
  addr2: "",
  latitude: "35.16",
  longitude: "129.16",
  lane_cnt: "12",
  lane_type: "",
  pinsetter: "VIA",
  center_type: "락",
  centerFile: [photo(0)],
};

// The two flags are whether the details and managers may change, and whether photos may be added.
// A reporter has just the second: the answer is 200, yet `tel` and the region stay.
test.each([
  ["a manager", people.demo, places.managed, true, true],
  ["the operator", people.operator, places.home, true, true],
  ["a reporter", people.reporter, places.home, false, true],
  ["another center's reporter", people.reporter, places.managed, false, false],
  ["another center's manager", people.demo, places.home, false, false],
])("what %s may change", async (_, member, center_idx, mayEdit, mayAddPhotos) => {
  const { status } = await as(member, "center/update", { ...changes, center_idx });
  const center = await detail(center_idx);
  expect(status).toBe(mayAddPhotos ? 200 : 403);
  expect(center.file.at(-1)?.file_path === photo(0)).toBe(mayAddPhotos);
  expect(center.tel === changes.tel).toBe(mayEdit);
  const [row] = await server.rows("select sido from centers where id = ?", center_idx);
  expect(row?.sido).toBe(mayEdit ? "부산" : "서울");

  // Sends back the list just read, so a refusal can come from the member's role alone.
  const list = await as(member, "center/manager/insert", { center_idx, managers: center.managers });
  expect(list.status).toBe(mayEdit ? 200 : 403);
});

test("a repeated save adds a photo once, and removes only the center's own", async () => {
  const [own, other] = [await detail(places.managed), await detail(places.home)];
  // One id is the center's own and one belongs to another center; the second must have no effect.
  const delFile = `${own.file[0]?.file_idx},${other.file[0]?.file_idx}`;
  const body = { ...changes, center_idx: places.managed, delFile };
  await as(people.demo, "center/update", body);
  await as(people.demo, "center/update", body);
  // Eight photos at once are refused, and the list expected below shows that none of them was
  // kept.
  const tooMany = { ...body, centerFile: [1, 2, 3, 4, 5, 6, 7, 8].map(photo) };
  expect((await as(people.demo, "center/update", tooMany)).status).toBe(400);

  expect((await detail(places.managed)).file.map(({ file_path }) => file_path)).toEqual([
    ...own.file.slice(1).map(({ file_path }) => file_path),
    photo(0),
  ]);
  expect((await detail(places.home)).file).toEqual(other.file);
});

test("the first manager stays, an unknown address is named, a reporter stays one", async () => {
  const center_idx = places.home;
  const { managers, reporterList } = await detail(center_idx);
  const save = async (list: unknown[]) =>
    (await as(people.operator, "center/manager/insert", { center_idx, managers: list })).body;
  // Refused because the list begins with someone other than the main manager.
  expect((await save([demoMember.email])).message).toContain("첫 번째");
  expect((await save([...managers, "no@tovrin.app"])).message).toContain("(no@tovrin.app)");

  const [reporter] = await server.rows("select email from members where id = ?", people.reporter);
  // The same address is sent twice and must be stored once. The reporter becomes a manager as well
  // and still has to appear in `reporterList`.
  await save([...managers, reporter?.email, secondMember.email, secondMember.email]);
  expect(await detail(center_idx)).toMatchObject({
    managers: [...managers, reporter?.email, secondMember.email],
    reporterList,
  });
});

test("an application is its member's own, and is made once", async () => {
  const form = {
    auth_idx: "",
    center_idx: places.onHold,
    business_number: ["123", "45", "67890"],
    brnFile: [photo(0)],
    terms: true,
  };
  const applications = async (member: number) =>
    (await as<{ data: CenterApplication[] }>(member, "center/auth/list", {})).body.data;
  const [held] = await applications(people.demo);

  // Each change spoils a valid form in one way: another member's application, a center that
  // already has a manager, a letter in the number, no photo, terms not accepted. No application
  // may be left behind by any of them.
  for (const fault of [
    { auth_idx: held?.auth_idx },
    { center_idx: places.home },
    { business_number: ["123", "45", "6789x"] },
    { brnFile: [] },
    { terms: false },
  ]) {
    await as(people.second, "center/auth/register", { ...form, ...fault });
    expect(await applications(people.second), JSON.stringify(fault)).toEqual([]);
  }
  // The state sent by the applicant is ignored, so the result is "W" and not "T". The second save
  // finds the first application and adds neither a row nor a photo.
  await as(people.second, "center/auth/register", { ...form, state: "T" });
  await as(people.second, "center/auth/register", form);
  expect(await applications(people.second)).toMatchObject([
    { state: "W", brnFile: [{ file_path: photo(0) }] },
  ]);
  expect(await applications(people.demo)).toEqual([held]);
});

test("lists are near or regional, and sorted over all their pages", async () => {
  const list = async (body: object) => {
    // With no location the position decides, and an empty `sort` leaves the order by distance.
    const nearby = { lat: 37.51, long: 127.09, location: "", sort: "", sort_arrow: "asc", page: 1 };
    return (await server.api<CenterListAnswer>("center/list", { ...nearby, ...body })).body;
  };
  const { data, manage } = await list({});
  const distances = (data ?? []).map((center) => Number(center.my_distance));
  expect(distances.length).toBeGreaterThan(5);
  expect(distances).toEqual(distances.toSorted((first, second) => first - second));
  expect(distances.at(-1)).toBeLessThan(15);
  expect(manage).toEqual([]);

  // Latitude and longitude 0 together count as no position, which is why `my_distance` is empty at
  // the end.
  const country = { lat: 0, long: 0, location: "전국", sort: "avr", sort_arrow: "desc" };
  const pages = await Promise.all([1, 2, 3].map((page) => list({ ...country, page })));
  const rows = pages.flatMap((page) => page.data ?? []);
  const averages = rows.map((center) => Number(center.center_avr));
  // Thirty different ids over three pages mean that no center is repeated or skipped. The averages
  // are compared across the joined pages, which would fail if each page were sorted by itself.
  expect(new Set(rows.map((center) => center.center_idx)).size).toBe(30);
  expect(averages).toEqual(averages.toSorted((first, second) => second - first));
  expect(rows[0]?.my_distance).toBe("");
});
