import { z } from "zod";

import { now, shift, today } from "../clock.ts";
import { refuse } from "../refusal.ts";
import { birthDay } from "../serializers.ts";
import { insert, matching, one, update } from "../store.ts";
import { refuseForbiddenWords } from "./nickNames.ts";
import { levels } from "./rules.ts";

/** People without an account: unregistered members, and the guests of one game. */

const REPEAT_MINUTES = 5;

interface Person {
  name: string;
  /** "YYYYMMDD", or empty. */
  birth: string;
  is_female: boolean;
  is_disabled: boolean;
  is_pro: boolean;
}

export function checkedName(typed: string): string {
  const name = typed.trim();
  if (name === "") refuse("이름을 입력해주세요.");
  if (name.length < 2) refuse("이름이 2글자보다 적습니다.");
  if (name.length > 6) refuse("이름이 6글자보다 많습니다.");
  refuseForbiddenWords(name);
  return name;
}

/** Ages and seniors' handicaps are worked out from it, so it has to be a real day. */
export function checkedBirth(birth: string): string {
  if (birth === "") return birth;
  const day = birthDay(birth);
  const isReal = day !== birth && z.iso.date().safeParse(day).success;
  return isReal && day >= "1900" && day <= today() ? birth : refuse("생년월일을 확인해주세요.");
}

const columnsOf = ({ name, birth, ...marks }: Person) => ({
  nick_name: checkedName(name),
  birth: checkedBirth(birth),
  ...marks,
});

const unregistered = (club_id: number, person: Person) => ({
  club_id,
  level: levels.unregistered,
  ...columnsOf(person),
});

/** Gives the id in `club_members`. */
export const addUnregistered = (club_id: number, person: Person): number =>
  insert("club_members", { ...unregistered(club_id, person), joined_at: now() });

/**
 * Enters people together. A second try after a lost answer ends at those of the first; namesakes in
 * one request are different people.
 */
export function enterUnregistered(clubId: number, people: Person[]): number[] {
  const ids: number[] = [];
  for (const person of people) {
    const same = one<{ id: number }>`
      select id from club_members
      where ${matching(unregistered(clubId, person))}
        and joined_at >= ${shift(now(), { minutes: -REPEAT_MINUTES })}
        and id not in (select value from json_each(${ids}))`;
    ids.push(same?.id ?? addUnregistered(clubId, person));
  }
  return ids;
}

export const changeUnregistered = (id: number, person: Person): void =>
  update("club_members", id, columnsOf(person));
