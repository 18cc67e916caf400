/*
 * Holds the parts that the member dialogs share: a row with photo and names, a button for one
 * level, and the question before a final change. They keep no state of their own: what is chosen
 * or asked comes in as props, and presses go back through callbacks.
 */
import type { ReactNode, Ref } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { palette, type PaletteColor } from "@/core/palette";
import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import { MemberName } from "../../shared/MemberName";
import type { ClubMember } from "../../types";

interface PersonRowProps {
  /**
   * Only the two names are required, so a join request fits here as well as a member.
   */
  member: Pick<ClubMember, "clubNickName" | "memberName">;
  /**
   * Passed apart from the member because callers keep it in different places: request.picture and
   * member.user?.picture.
   */
  photo: string | null | undefined;
  /** Under the names. */
  children?: ReactNode;
}

export function PersonRow({ member, photo, children }: PersonRowProps) {
  return (
    <View style={classes("flex-row align-center flex-shrink gap-20")}>
      <Picture source={picture({ picture: photo })} style={classes("w-80 h-80 rounded-40")} />
      <View style={classes("flex-shrink gap-2")}>
        <MemberName member={member} />
        {children}
      </View>
    </View>
  );
}

interface LevelChoiceProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
  /** The fill while it is chosen. */
  color?: PaletteColor;
  /** Red letters while it is not chosen. */
  isHarsh?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function LevelChoice({
  label,
  isChosen,
  onPress,
  color = "blue",
  isHarsh = false,
  style,
}: LevelChoiceProps) {
  // A chosen button with color "red" gets "bg-red border-red". While it is not chosen, the color
  // has no effect.
  const look = isChosen ? `bg-${color} border-${color}` : "border-gray";
  // Used only while the button is not chosen; a chosen one has white letters, harsh or not.
  const letters = isHarsh ? palette.red : palette.black;
  return (
    <ScaleButton
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={[classes(`h-76 flex-center rounded-12 border-2 ${look}`), style]}
    >
      <Base size={26} isBold={isChosen} color={isChosen ? palette.white : letters}>
        {label}
      </Base>
    </ScaleButton>
  );
}

const questions = {
  handOver: "클럽장을 양도하시겠습니까?\n양도 후에는 복구가 불가합니다.",
  exit: "회원을 탈퇴시키겠습니까?\n탈퇴 후에는 복구가 불가합니다.",
};

interface ConfirmationProps {
  /**
   * An editor passes this handle to its own modal's switch to bring the question up.
   */
  ref: Ref<SwitchingModalHandle>;
  of: keyof typeof questions;
  accept: () => void;
}

/** Takes an editor's place before a change that cannot be undone. */
export function Confirmation({ ref, of, accept }: ConfirmationProps) {
  return (
    <AcceptModal ref={ref} animationTiming={1} withLogoMessage={questions[of]} accept={accept} />
  );
}
