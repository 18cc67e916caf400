/*
 * Pure functions on the rows of the form: they return new rows and leave the given ones untouched.
 * `personOf` and `changeRow` translate between the row's field names and those of `Person`. Errors
 * live in the row as strings, written by `validateRow` for the form and `withOutcome` for the
 * server, and `getValid` reads them all.
 */
import { birthError, NAME_REQUIRED, type Person } from "@/features/clubs/shared/person";

import type { CreateMember, GameMember } from "./types";

/**
 * Both sides are put in capitals, so "king" finds PinKing. A missing name counts as empty text,
 * and an empty keyword matches everybody.
 */
export const matchName = ({ clubMember }: Pick<GameMember, "clubMember">, keyword: string) =>
  [clubMember.memberName, clubMember.clubNickName].some((name) =>
    (name ?? "").toUpperCase().includes(keyword.toUpperCase()),
  );

export const emptyRow = (id: number): CreateMember => ({
  id,
  memberName: "",
  birth: "",
  isFemale: false,
  isDisablePerson: false,
  isProPlayer: false,
  error: { memberName: "", birth: "", message: "" },
});

export const personOf = (row: CreateMember): Person => ({
  name: row.memberName,
  birth: row.birth,
  isFemale: row.isFemale,
  isDisabled: row.isDisablePerson,
  isPro: row.isProPlayer,
});

/** The form's own messages go with any change; the server's stays until its next answer. */
export function changeRow(row: CreateMember, change: Partial<Person>): CreateMember {
  // Fields absent from `change` keep the row's present values.
  const { name, birth, isFemale, isDisabled, isPro } = { ...personOf(row), ...change };
  return {
    id: row.id,
    memberName: name,
    birth,
    isFemale,
    isDisablePerson: isDisabled,
    isProPlayer: isPro,
    error: { ...row.error, memberName: "", birth: "" },
  };
}

/** The server's message counts only while the row still reads as it did when it was asked. */
export const withOutcome = (
  row: CreateMember,
  asked: Pick<CreateMember, "memberName" | "birth">,
  message: string,
): CreateMember =>
  row.memberName === asked.memberName && row.birth === asked.birth
    ? { ...row, error: { ...row.error, message } }
    : row;

/**
 * Trimming serves the test only; the row keeps the name as typed, spaces included.
 */
export const validateRow = (row: CreateMember): CreateMember => ({
  ...row,
  error: {
    ...row.error,
    memberName: row.memberName.trim() ? "" : NAME_REQUIRED,
    birth: birthError(row.birth) ?? "",
  },
});

/**
 * Tells that no error is known, not that the checks have run: a fresh row without a name passes
 * until `validateRow` or the server has judged it.
 */
export const getValid = (rows: CreateMember[]) =>
  rows.every(({ error }) => !error.memberName && !error.birth && !error.message);
