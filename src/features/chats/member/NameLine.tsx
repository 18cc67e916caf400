/*
 * Draws a member's names as one text: the bold name is nested in the outer element, so both share
 * its single line and are cut off together.
 */
import type { StyleProp, TextStyle } from "react-native";

import { Base } from "@/ui/Base";

import { type PopupMember, shownName } from "./popupMember";

interface NameLineProps {
  member: PopupMember;
  style?: StyleProp<TextStyle>;
}

/** The nickname, and the real name in brackets. */
export function NameLine({ member, style }: NameLineProps) {
  return (
    <Base size={26} numberOfLines={1} wordBreak style={style}>
      <Base size={26} isBold>
        {shownName(member)}
      </Base>
      {member.member_name ? `(${member.member_name})` : ""}
    </Base>
  );
}
