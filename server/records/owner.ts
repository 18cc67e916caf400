import type { Member } from "../auth/members.ts";
import { refuse, refuseGuest } from "../refusal.ts";
import { one } from "../store.ts";

/** Whose page or records a request is about: the member it names, else the one who asks. */
export function ownerOf(named: number | undefined, member: Member | undefined): number {
  const id = named ?? member?.id ?? refuseGuest();
  // What somebody has bowled is private once they have left.
  if (!one`select 1 from members where id = ${id} and deleted_at is null`)
    refuse("탈퇴한 회원입니다.", { status: 404 });
  return id;
}
