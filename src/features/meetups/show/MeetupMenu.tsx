/*
 * Opens a menu from which a meetup can be edited or, after a second question, deleted. The two
 * modals are driven through their handles: the menu hands over to the confirmation, and only a
 * deletion that succeeded closes that and leaves the screen. After a failure the question stays
 * open.
 */
import { useNavigation } from "@react-navigation/native";
import { useRef } from "react";
import { View } from "react-native";

import { navigate, replace } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import { MenuRow } from "@/ui/modals/MenuRow";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { Touch } from "@/ui/Touch";

import { gameIds } from "../queries";
import { useDeleteMeetup } from "./queries";

/** The organiser's button beside the title, and its menu. */
export function MeetupMenu() {
  const clubId = useStackId("clubId");
  const gameId = useStackId("gameId");
  const navigation = useNavigation();
  const deletion = useDeleteMeetup(clubId, gameId);
  const menu = useRef<SwitchingModalHandle>(null);
  const confirmation = useRef<SwitchingModalHandle>(null);

  // The menu is hidden first, so it isn't still open over the meetup when the user comes back from
  // editing.
  function edit() {
    menu.current?.setVisible(false);
    navigate(["MeetupNavigation", "Edit"], gameIds(clubId, gameId));
  }

  // The meetup is gone, so its screen can't stay. With nothing to go back to, as when the screen
  // was the first one opened, the club takes its place.
  function leaveDeleted() {
    confirmation.current?.setVisible(false);
    if (navigation.canGoBack()) navigation.goBack();
    else replace("ClubsNavigation", { club_idx: String(clubId) });
  }

  return (
    <>
      <Touch aria-label="모임 메뉴" hitSlop={vw(24)} onPress={() => menu.current?.setVisible(true)}>
        <DefaultIcon type="dots" fill={palette.gray200} />
      </Touch>
      <Modal ref={menu} label="모임 메뉴" bodyStyles={classes("w-520")}>
        <View style={classes("gap-2 bg-gray100")}>
          <MenuRow text="수정하기" onPress={edit} />
          <MenuRow text="삭제하기" onPress={() => menu.current?.switch(confirmation.current)} />
        </View>
      </Modal>
      <AcceptModal
        ref={confirmation}
        withLogoMessage={"해당 모임을 삭제하시겠습니까?\n삭제 후에는 복구가 불가합니다."}
        accept={() => deletion.mutate(undefined, { onSuccess: leaveDeleted })}
      />
    </>
  );
}
