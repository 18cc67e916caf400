import type { AuthUser, AuthUserAnswer } from "./types";

/** Keeps the record whole, with the id as text and "" for what the member has not given. */
export const toAuthUser = (answer: AuthUserAnswer): AuthUser => ({
  ...answer,
  member_idx: String(answer.member_idx),
  picture: answer.picture ?? "",
  gender: answer.gender ?? "",
  birth: answer.birth ?? "",
  phone: answer.phone ?? "",
});
