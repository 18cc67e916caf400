import dayjs from "dayjs";

import { storage } from "@/platform/storage";

import { now } from "../clock";

async function readEntries(entry: string): Promise<Record<string, string>> {
  return JSON.parse((await storage.get(entry)) ?? "{}");
}

async function addEntry(entry: string, key: string, value: string): Promise<void> {
  const entries = await readEntries(entry);
  await storage.set(entry, JSON.stringify({ ...entries, [key]: value }));
}

/** "오늘하루보지않기": hides a popup until the day ends. */
export function addNotTodayModals(key: string): Promise<void> {
  return addEntry("todayNotOpenModal", key, dayjs(now()).endOf("day").toISOString());
}

export async function isHiddenToday(key: string): Promise<boolean> {
  const until = (await readEntries("todayNotOpenModal"))[key];
  return Boolean(until) && !(now() > new Date(until ?? ""));
}

/** Remembers the order in which a board's list was last loaded. */
export function addLocationsOrder(board: string, order: string): Promise<void> {
  return addEntry("locations", board, order);
}
