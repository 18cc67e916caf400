/*
 * Offers the two ways to create a game in a club and checks on tapping whether the user may. The
 * buttons stay visible to those who may not, and a short message tells them why nothing opens.
 * `CreateButton` holds the common shape, and the colour, width and shadow come from the caller.
 */
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { SmallIcon, type SmallIconType } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import { LEVEL, levelIn } from "../shared/levels";
import type { Club } from "../types";

/** The buttons that create a regular game and a meetup. They fill the row they stand in. */
export function CreateButtons({ club, hasShadow = false }: { club: Club; hasShadow?: boolean }) {
  // Both screens get the club's id as text.
  const params = { club_idx: String(club.id) };
  const shadow = hasShadow ? "shadow3" : "";

  function toCreate() {
    // Without `club.my` the check fails as well, so a stranger gets the message.
    if (club.my?.isManager) navigate("GamesCreate", params);
    else flash("운영진만 가능합니다.");
  }

  function toMeetupCreate() {
    // Both conditions are needed: an applicant may already be flagged as belonging to the club,
    // and the level keeps such a user out.
    if (club.my?.isMyClub && levelIn(club) >= LEVEL.associate) navigate("MeetupCreate", params);
    else flash("클럽 회원만 가능합니다.");
  }

  return (
    <>
      <CreateButton
        icon="users"
        text="정모 만들기"
        look={`flex bg-red ${shadow}`}
        onPress={toCreate}
      />
      <CreateButton
        icon="thunder"
        text="벙개"
        look={`w-180 bg-green ${shadow}`}
        onPress={toMeetupCreate}
      />
    </>
  );
}

interface CreateButtonProps {
  icon: SmallIconType;
  text: string;
  /**
   * Class names appended to the common ones. `flex` lets the first button take the space that the
   * fixed `w-180` of the second leaves.
   */
  look: string;
  onPress: () => void;
}

function CreateButton({ icon, text, look, onPress }: CreateButtonProps) {
  return (
    <ScaleButton
      scale={0.97}
      style={classes(`h-90 rounded-45 flex-row flex-center gap-10 ${look}`)}
      onPress={onPress}
    >
      <SmallIcon type={icon} size={vw(30)} fill={palette.white} />
      <Base size={28} isBold color={palette.white}>
        {text}
      </Base>
    </ScaleButton>
  );
}
