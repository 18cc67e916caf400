/*
 * Shows the member list to the club's master and to those above applicant, and the invitation to
 * join to others.
 */
import { NonClubMember } from "../join/NonClubMember";
import { LEVEL, levelIn } from "../shared/levels";
import type { Club } from "../types";
import { ClubMembers } from "./ClubMembers";

export function MembersTab({ club }: { club: Club }) {
  const isMember = levelIn(club) > LEVEL.applicant || club.my?.isMaster;
  return isMember ? <ClubMembers club={club} /> : <NonClubMember club={club} />;
}
