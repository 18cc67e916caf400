/*
 * Fetches the new missions when the screen gains focus and offers one of them in a bottom sheet.
 * The store holds the list and the mission offered last, and the sheet draws that last one. A
 * changed list triggers the next offer, and the member's choice to hide the popup for today stops
 * both the request and the offer.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { newMissionsAsync, setLastViewNewMission } from "@/core/store/slices/newMissions";
import { useAppDispatch, useAppSelector } from "@/core/store/store";
import { classes } from "@/core/styles";
import { addNotTodayModals, isHiddenToday } from "@/core/utils/popups";
import { Base } from "@/ui/Base";
import { BottomModal } from "@/ui/modals/BottomModal";
import { ScaleButton } from "@/ui/ScaleButton";

import { periodText } from "../shared/labels";
import { nextOffer } from "./offer";

const POPUP = "newMission";

/**
 * If the stored choice cannot be read, the popup counts as not hidden and the action still runs.
 */
async function unlessHiddenToday(action: () => void): Promise<void> {
  const isHidden = await isHiddenToday(POPUP).catch((error: unknown) => {
    console.warn("❗ JSON parse error:", error);
    return false;
  });
  if (!isHidden) action();
}

/** Offers the new missions that the member has not joined: the next one at each visit. */
export function NewMissionModal() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { missions, lastView } = useAppSelector((state) => state.newMissions);
  const [isVisible, setVisible] = useState(false);
  // The list of an earlier visit may hold missions that the member has joined since.
  const [earlierMissions] = useState(missions);

  useEffect(() => {
    if (isFocused) void unlessHiddenToday(() => dispatch(newMissionsAsync.request()));
  }, [isFocused, dispatch]);

  const offerNext = useEffectEvent(() => {
    // With no last view the search gives -1, so the offer is index 0. An empty list gives
    // undefined and nothing opens.
    const mission = nextOffer(missions, lastView);
    if (!mission) return;
    void unlessHiddenToday(() => {
      dispatch(setLastViewNewMission(mission));
      setVisible(true);
    });
  });
  // Compares references: the list present at mount is skipped, and only a list that replaces it in
  // the store leads to an offer.
  useEffect(() => {
    if (missions !== earlierMissions) offerNext();
  }, [missions, earlierMissions]);

  // Clearing the last view also removes the sheet, since nothing is rendered without it, and makes
  // a later offer start from the first mission.
  function hideForToday() {
    void addNotTodayModals(POPUP);
    dispatch(setLastViewNewMission(null));
  }

  if (!lastView) return null;
  return (
    <BottomModal
      isVisible={isVisible && isFocused}
      onCancel={() => setVisible(false)}
      isNotToday={hideForToday}
    >
      <View style={classes("px-48 pt-60 pb-40 gap-14")}>
        <Base size={40} isBold>
          ✨[신규미션] {lastView.title}
        </Base>
        <Base size={26} color={palette.green}>
          {periodText(lastView, "YYYY.MM.DD")}
        </Base>
        <ScaleButton
          style={classes("mt-40 h-100 rounded-50 flex-center bg-blue")}
          onPress={() => {
            // Closed before navigating, so the sheet does not reappear when the screen regains
            // focus.
            setVisible(false);
            if (lastView) navigate("MissionShow", { mission: lastView });
          }}
        >
          <Base size={30} isBold color={palette.white}>
            미션참여하기
          </Base>
        </ScaleButton>
      </View>
    </BottomModal>
  );
}
