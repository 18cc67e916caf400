/*
 * Holds the starting values and the checks of the join form, and the step that takes a guest to
 * the sign-in.
 */
import { navigate } from "@/core/navigation/navigate";
import type { AuthUser } from "@/core/session/types";

import { forgetClub } from "./queries";

export const JOIN_TITLE = "클럽 가입신청을 하시겠습니까?";
export const MEMO_LENGTH = 50;

export interface JoinValues {
  club_nick_name: string;
  /** Absent until it is touched. */
  memo?: string;
  terms: boolean;
}

export type JoinErrors = Partial<Record<keyof JoinValues, string>>;

export const startValues = (user: AuthUser): JoinValues => ({
  club_nick_name: user.member_name,
  terms: false,
});

/**
 * A memo of 50 characters passes and one of 51 does not; an absent memo counts as empty.
 */
export const memoError = (memo = "") =>
  memo.length > MEMO_LENGTH ? "메세지가 50글자보다 많습니다." : undefined;

export const termsError = (terms: boolean) =>
  terms ? undefined : "정보제공을 동의하지 않았습니다.";

/** What a guest's tap on a join button does. */
export function signInToJoin(clubId: number): void {
  navigate("AuthNavigation");
  // Removes just the club's inactive queries; those still in use are left alone.
  forgetClub(clubId);
}
