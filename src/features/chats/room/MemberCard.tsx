/*
 * Draws one pressable member with photo, name line and a coloured label for the member's level.
 * The club's master, level 99, also gets a red icon above the photo and a red border around it.
 * The card decides nothing about the press and simply passes it on to `onPress`.
 */
import { View, type StyleProp, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import { NameLine } from "../member/NameLine";
import type { ChatMember } from "../types";

/**
 * The keys are level codes written as strings. A code that is absent from this table gets no
 * label.
 */
const levels: Record<string, { label: string; color: string }> = {
  "99": { label: "클럽장", color: palette.red },
  "95": { label: "운영진", color: palette.blue },
  "20": { label: "정회원", color: palette.gray200 },
  "10": { label: "준회원", color: palette.gray200 },
  "5": { label: "대기회원", color: palette.gray200 },
  "1": { label: "미가입회원", color: palette.gray200 },
  "0": { label: "탈퇴회원", color: palette.gray200 },
};

interface MemberCardProps {
  member: ChatMember;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A row of the member drawer. */
export function MemberCard({ member, onPress, style }: MemberCardProps) {
  // Converting to a string lets a numeric 95 and the text "95" find the same entry. An unknown
  // code gives undefined, and the label line is then left out while the rest of the card is still
  // drawn.
  const level = levels[String(member.level_code)];
  const isMaster = String(member.level_code) === "99";
  return (
    <ScaleButton onPress={onPress} style={[classes("flex-row align-center gap-20 py-14"), style]}>
      <View>
        {isMaster && (
          <DefaultIcon
            type="manager"
            size={vw(30)}
            fill={palette.red}
            style={classes("position-absolute top-n26 left-25")}
          />
        )}
        <Picture
          source={picture(member)}
          style={classes(`w-80 h-80 rounded-40 ${isMaster ? "border-2 border-red" : ""}`)}
        />
      </View>
      <View style={classes("flex gap-4")}>
        <NameLine member={member} />
        {level && (
          <Base size={22} color={level.color}>
            {level.label}
          </Base>
        )}
      </View>
    </ScaleButton>
  );
}
