import { palette } from "@/core/palette";
import { Base } from "@/ui/Base";

import type { ClubMember } from "../types";

/** The club nickname in bold, then the name in brackets. */
export function MemberName({
  member,
}: {
  member: Pick<ClubMember, "clubNickName" | "memberName">;
}) {
  return (
    <Base size={28} isBold wordBreak numberOfLines={1}>
      {member.clubNickName}
      <Base color={palette.stone700}>({member.memberName})</Base>
    </Base>
  );
}
