import { config } from "../config";

interface Person {
  nick_name?: string;
  email?: string;
  is_active?: string | null;
}

/** The operator's account. Rights go by the e-mail alone: a nickname can be taken by anybody. */
export function isSuperAdmin(person?: Person | null): boolean {
  return Boolean(person?.email) && person?.email === config.operator.email;
}

/** Whether the operator's badge stands beside a name; authors' records may carry no e-mail. */
export function hasOperatorBadge(person?: Person | null): boolean {
  const name = person?.nick_name;
  return isSuperAdmin(person) || (Boolean(name) && name === config.operator.nickName);
}

export function isReporter(person?: Person | null): boolean {
  return Boolean(person) && person?.is_active !== "F" && !hasOperatorBadge(person);
}

export function isActiveReporter(person?: Person | null): boolean {
  return person?.is_active === "T" && !hasOperatorBadge(person);
}
