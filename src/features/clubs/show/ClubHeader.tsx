/*
 * Shows a club's name with a share button and, for those the room admits, a chat button with the
 * unread count. The share button opens the sheet beside it through a ref. The user's level is used
 * twice: here it decides whether the chat button is drawn, and on a press it decides, with the
 * membership flag, between the chat and a message.
 */
import { useRef } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import type { HeaderNavigation } from "@/ui/headers/back";
import { NewTab } from "@/ui/headers/NewTab";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { ring } from "@/ui/icons/shapes";
import { ScaleButton } from "@/ui/ScaleButton";
import type { ShareHandle } from "@/ui/share/ShareModal";

import { ClubShareModal } from "../shared/ClubShareModal";
import { LEVEL, levelIn } from "../shared/levels";
import type { Club } from "../types";
import { useUnreadCount } from "./useUnreadCount";

/** The club's name with the chat and share buttons, and the share sheet. */
export function ClubHeader({ club, navigation }: { club: Club; navigation: HeaderNavigation }) {
  const sheet = useRef<ShareHandle>(null);
  const level = levelIn(club);
  // With a permission of 10, a regular member (20) sees the button and an applicant (5) does not.
  // The first test keeps out level 0, which would pass the last one if the permission were 0.
  const hasChat = level > LEVEL.out && !!club.chatRoom && level >= club.chatRoom.permission;

  return (
    <>
      <NewTab
        navigation={navigation}
        title={club.clubName}
        right={hasChat && <ChatButton club={club} />}
        share={() => sheet.current?.setVisible(true)}
      />
      <ClubShareModal ref={sheet} club={club} />
    </>
  );
}

/**
 * Drawn on the 40 by 40 grid given to `Drawing`, so the numbers and that grid must change
 * together. The bubble is a line; the three marks inside are one area, 7 units apart around the
 * middle at 20.
 */
const bubble: Shape[] = [
  {
    line: "M11 6H29A7 7 0 0 1 36 13V22A7 7 0 0 1 29 29H19L11 35.5V29A7 7 0 0 1 4 22V13A7 7 0 0 1 11 6Z",
  },
  { area: ring(13, 17.5, 1.8) + ring(20, 17.5, 1.8) + ring(27, 17.5, 1.8) },
];

function ChatButton({ club }: { club: Club }) {
  // Is 0 for somebody outside the club, which also hides the badge.
  const unread = useUnreadCount(club);

  // Seeing the button is not enough to enter. If the room's permission is below 10, an applicant
  // at 5 sees it too, and gets the message here instead of the chat. The club's id goes along as
  // text.
  function toChat() {
    if (!club.my?.isMyClub || levelIn(club) < LEVEL.associate) flash("클럽 가입 후 이용하세요.");
    else navigate("ChatsNavigation", { club_idx: String(club.id) });
  }

  return (
    <ScaleButton
      aria-label="클럽 채팅"
      scale={1.1}
      hitSlop={12}
      style={classes("mr-30")}
      onPress={toChat}
    >
      <Drawing
        shapes={bubble}
        grid={[40, 40]}
        width={vw(48)}
        height={vw(48)}
        color={palette.black}
      />
      {unread > 0 && (
        // Wider than the button, so that a long count stays on one line.
        <View style={classes("position-absolute top-n10 right-n14 w-120 align-flex-end")}>
          <View style={[classes("h-30 px-8 rounded-15 flex-center bg-red"), { minWidth: vw(30) }]}>
            <Base size={18} isBold color={palette.white}>
              {unread}
            </Base>
          </View>
        </View>
      )}
    </ScaleButton>
  );
}
