import { highestScore } from "@/core/utils/score";
import { NICK_NAME_LENGTH } from "@/features/clubs/shared/nickName";

import { numberOf } from "../RecordParser";
import { GUEST_NAME, isGuest, keyOf } from "./bowlers";
import type { Bowler, Guest, GuestFields } from "./types";

/** One row of the guests modal. */
export interface GuestRow {
  id: string;
  name: string;
  /** Absent while the field has never been filled. */
  average?: string;
  /** Absent until the server has created the guest. */
  member?: Bowler;
  /** Sent with a registration that got no answer: a guest of this name may exist. */
  sentName?: string;
  /** Created by a confirm that failed otherwise, so the modal's owner has not been told yet. */
  isUnreported?: boolean;
}

export interface GuestErrors {
  name?: string;
  average?: string;
}

export const newRow = (): GuestRow => ({ id: Math.random().toString(36).slice(2), name: "" });

export const rowOf = (member: Bowler): GuestRow => ({
  ...newRow(),
  name: member.club_nick_name,
  average: numberOf(member.member_aver) ? String(Number(member.member_aver)) : undefined,
  member,
});

export const rowsOf = (guests: Bowler[]) => (guests.length > 0 ? guests.map(rowOf) : [newRow()]);

/** Gives the rows of a registration without an answer the guests that it has created. */
export function adoptGuests(rows: GuestRow[], members: Bowler[]): GuestRow[] {
  const known = rows.flatMap(({ member }) => (member ? [keyOf(member)] : []));
  return rows.map((row) => {
    const isOwn = (member: Bowler) =>
      isGuest(member) &&
      member.club_nick_name.trim() === row.sentName?.trim() &&
      !known.includes(keyOf(member));
    const member = row.member ?? members.find(isOwn);
    if (!member || row.member) return row;
    known.push(keyOf(member));
    return { ...row, member, isUnreported: true };
  });
}

export const fieldsOf = (row: GuestRow): GuestFields => ({
  id: row.id,
  level_code: "2",
  new_member_name: row.name,
  member_name: GUEST_NAME,
  member_aver: row.average,
});

/** The records of the rows that exist on the server, holding what was entered. */
export const recordsOf = (rows: GuestRow[]): Guest[] =>
  rows.flatMap((row) =>
    row.member ? [{ ...row.member, ...fieldsOf(row), club_nick_name: row.name }] : [],
  );

/** The words of a nickname are the server's to judge. */
export function nameError(name: string): string | undefined {
  if (name.trim() === "") return "닉네임을 입력해주세요.";
  if (name.length < 2) return "닉네임값이 2글자보다 작습니다.";
  if (name.length > NICK_NAME_LENGTH) return `닉네임값이 ${NICK_NAME_LENGTH}글자보다 많습니다.`;
  return undefined;
}

export function averageError(average = ""): string | undefined {
  if (Number(average) < 0) return "에버값이 0보다 작습니다.";
  if (Number(average) > highestScore) return "에버값이 300보다 많습니다.";
  return undefined;
}
