/*
 * Decides who counts as staff of a centre, matching managers by email and reporters by member id.
 */
import { isSuperAdmin } from "@/core/utils/people";
import type { Id } from "@/core/wire";

import type { Center } from "../types";

type User = { member_idx: Id; email?: string } | undefined;
type Staff = Pick<Center, "managers" | "reporterList">;

/** A manager of the centre, or the operator. */
export const isAdmin = (center: Staff, user: User): boolean =>
  isSuperAdmin(user) || center.managers.some((email) => email === user?.email);

/**
 * Ids are compared as text, so 7 and "7" are the same member.
 */
export const isAdminOrReporter = (center: Staff, user: User): boolean =>
  isAdmin(center, user) ||
  center.reporterList.some(({ member_idx }) => String(member_idx) === String(user?.member_idx));
