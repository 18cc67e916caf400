import { Base } from "@/ui/Base";

import { type PopupMember, shownName } from "./popupMember";

/** What a member is called here, and in brackets the real name. */
export function NameLine({ member }: { member: PopupMember }) {
  return (
    <Base size={26} numberOfLines={1} wordBreak>
      <Base size={26} isBold>
        {shownName(member)}
      </Base>
      {member.member_name ? `(${member.member_name})` : ""}
    </Base>
  );
}
