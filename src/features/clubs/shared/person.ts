import { toFlag } from "@/core/wire";

import type { MarkFields, PersonFields } from "../types";

/** What is entered about somebody who has no account. */
export interface Person {
  name: string;
  /** "YYYYMMDD", or empty. */
  birth: string;
  isFemale: boolean;
  isDisabled: boolean;
  isPro: boolean;
}

export const emptyPerson: Person = {
  name: "",
  birth: "",
  isFemale: false,
  isDisabled: false,
  isPro: false,
};

export const NAME_REQUIRED = "이름을 입력해주세요.";

/** What is wrong with the length of a name. `subject` begins the message, and differs by form. */
export function nameError(name: string, subject: "이름" | "이름값"): string | undefined {
  const { length } = name.trim();
  if (length === 0) return NAME_REQUIRED;
  if (length < 2) return `${subject}이 2글자보다 적습니다.`;
  return length > 6 ? `${subject}이 6글자보다 많습니다.` : undefined;
}

export const birthError = (birth: string) =>
  birth === "" || birth.length === 8 ? undefined : "생년월일 8자리";

/** The marks that every member has, as the `api` host takes them. */
export const markFields = ({
  isDisabled,
  isPro,
}: Pick<Person, "isDisabled" | "isPro">): MarkFields => ({
  is_disabled_person: toFlag(isDisabled),
  player_type: isPro ? "P" : "A",
});

export const personFields = (person: Person): PersonFields => ({
  new_member_name: person.name.trim(),
  new_birth: person.birth,
  is_female: toFlag(person.isFemale),
  ...markFields(person),
});
