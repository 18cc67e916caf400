/*
 * Draws the card's content from its props alone: picture and name on top, then one button per
 * action in the order given. What a press does is left to the caller.
 */
import { View } from "react-native";

import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import { NameLine } from "./NameLine";
import type { PopupMember } from "./popupMember";

interface PopupCardProps {
  member: PopupMember;
  /**
   * `text` is also the React key, so it must differ between the actions of one card. A row whose
   * text changes is mounted anew.
   */
  actions: { text: string; onPress: () => void }[];
}

/** A member's picture and name above a row for each action. */
export function PopupCard({ member, actions }: PopupCardProps) {
  return (
    <View>
      <View style={classes("align-center pt-40 pb-30 px-24 gap-20")}>
        <Picture source={picture(member)} style={classes("w-110 h-110 rounded-55")} />
        <NameLine member={member} style={classes("nh-34")} />
      </View>
      {actions.map(({ text, onPress }) => (
        <ScaleButton
          key={text}
          onPress={onPress}
          style={classes("h-79 flex-center border-top-1 border-top-gray100")}
        >
          <Base size={30}>{text}</Base>
        </ScaleButton>
      ))}
    </View>
  );
}
