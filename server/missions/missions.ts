/*
 * Reads and adds missions, and tells how far one has come. Whether a mission runs or is announced
 * isn't stored but judged against the clock on each call, so no job has to update rows when a date
 * passes.
 */
import type { MissionType, RegistLimit } from "../../src/features/missions/types.ts";
import { now } from "../clock.ts";
import { refuse } from "../refusal.ts";
import { insert, one } from "../store.ts";
import { progressAt } from "./rules.ts";

export interface Mission {
  id: number;
  type: MissionType;
  title: string;
  description: string;
  starts_at: string;
  ends_at: string;
  /**
   * Null means that the winners are announced when the mission ends.
   */
  announce_at: string | null;
  price: number;
  limit_kind: RegistLimit;
  limit_count: number;
  is_alert: number;
  is_ad: number;
  is_festival: number;
  /**
   * Pins to give away in a quiz, or entries in a solo contest; null means no limit.
   */
  pool: number | null;
  answer: string | null;
  reward: number | null;
  landing_url: string | null;
  /** JSON */
  prizes: string;
  views: number;
}

/** With `type`, a mission of another type counts as unknown. */
export function requireMission(id: number, type?: MissionType): Mission {
  const mission = one<Mission>`select * from missions where id = ${id}`;
  if (mission && (!type || mission.type === type)) return mission;
  return refuse("미션을 찾을 수 없습니다.", { status: 404 });
}

export const progressOf = (mission: Mission) => progressAt(mission, now());

export const isAnnounced = ({ announce_at, ends_at }: Mission): boolean =>
  now() > (announce_at ?? ends_at);

type NewMission = Pick<Mission, "type" | "title" | "starts_at" | "ends_at"> &
  Partial<Mission> & { images?: string[] };

/**
 * The images are taken out first because they become rows of files, in the given order with sort
 * counting from 0. The mission goes in before them, as they need its id.
 */
export function addMission({ images = [], ...mission }: NewMission): number {
  const id = insert("missions", mission);
  images.forEach((path, sort) =>
    insert("files", { owner: "mission", owner_id: id, path, name: "", sort }),
  );
  return id;
}
