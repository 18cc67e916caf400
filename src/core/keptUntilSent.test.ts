/*
 * Drives `keptUntilSent` over a `Map` that stands for the phone's storage. A second instance of
 * the same name plays the app after a restart: it shares the stored text but not the changes held
 * in memory.
 */
import { beforeEach, expect, it, vi } from "vitest";

import { keptUntilSent } from "./keptUntilSent";

const { phone, storage } = vi.hoisted(() => {
  const phone = new Map<string, string>();
  const storage = {
    get: async (key: string) => phone.get(key) ?? null,
    set: async (key: string, text: string) => void phone.set(key, text),
    remove: async (key: string) => void phone.delete(key),
  };
  return { phone, storage };
});
vi.mock("@/platform/storage", () => ({ storage }));

beforeEach(() => {
  phone.clear();
  vi.restoreAllMocks();
});

// The four calls start together, so a read and write that overlapped another would lose items.
it("keeps what was written at once, each member's apart, until it is dropped", async () => {
  const letters = keptUntilSent<{ id: string; text: string }>("letters");
  await Promise.all([
    letters.keep("7", { id: "a", text: "first" }),
    letters.keep("7", { id: "b", text: "second" }),
    letters.keep("8", { id: "a", text: "other" }),
    letters.keep("7", { id: "a", text: "first, changed" }),
  ]);
  const afterRestart = keptUntilSent("letters");
  expect(await afterRestart.list("7")).toEqual([
    { id: "a", text: "first, changed" },
    { id: "b", text: "second" },
  ]);
  await Promise.all([letters.drop("7", "a"), letters.drop("7", "b")]);
  // Member 7's entry is gone rather than stored as "[]", since an empty list removes its key.
  expect([...phone.values()]).toEqual(['[{"id":"a","text":"other"}]']);
  await letters.dropAll("8");
  expect(phone.size).toBe(0);
});

it("begins anew where the phone holds something unreadable", async () => {
  phone.set("unsent/letters/7", "{half");
  const letters = keptUntilSent<{ id: string }>("letters");
  await letters.keep("7", { id: "a" });
  expect(await letters.list("7")).toEqual([{ id: "a" }]);
});

it.each([
  ["full", "set"],
  ["unreadable", "get"],
] as const)("lasts while the app runs when the storage is %s", async (_, broken) => {
  const letters = keptUntilSent<{ id: string }>("letters");
  await letters.keep("7", { id: "stored" });
  // From here each change fails to reach the storage and waits in memory, in order, behind the
  // earlier ones.
  const fault = vi.spyOn(storage, broken).mockRejectedValue(new Error("broken"));
  await letters.keep("7", { id: "a" });
  await letters.keep("7", { id: "b" });
  await letters.drop("7", "a");
  // Only "b" is certain: with `get` broken the list starts from nothing, so "stored" is absent
  // until reading works again.
  expect(await letters.list("7")).toContainEqual({ id: "b" });

  fault.mockRestore();
  // This change replays the waiting ones first: keep "a", keep "b", drop "a", then keep "c", all
  // on top of "stored".
  await letters.keep("7", { id: "c" });
  const afterRestart = keptUntilSent("letters");
  expect(await afterRestart.list("7")).toEqual([{ id: "stored" }, { id: "b" }, { id: "c" }]);
});
