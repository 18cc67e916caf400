import { useMemberGuard } from "@/core/session/useMemberGuard";

/** Stands in the stack's place while nobody is signed in, so the game shows right after the sign-in. */
export function GoToLogin() {
  useMemberGuard(null);
  return null;
}
