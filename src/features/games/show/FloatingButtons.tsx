/*
 * Floats the one main button that suits the game's state and the viewer, plus a way to the top for
 * managers. `mainAction` makes the choice from the game, the manager flag and the viewer's own
 * record; the code here maps its answer to a pill and a destination. With no answer, no pill is
 * drawn.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { haptics } from "@/core/haptics";
import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import type { GameSchedule } from "@/features/clubs/types";
import { gameIds } from "@/features/meetups/queries";
import { FloatingPill } from "@/features/meetups/shared/FloatingPill";
import { ToTopListOffsetButton } from "@/ui/lists/ToTopListOffsetButton";

import { myRecordQuery } from "../queries";
import type { GameIds } from "../types";
import { mainAction } from "./mainAction";
import { ToggleRecordButton } from "./ToggleRecordButton";

interface FloatingButtonsProps extends GameIds {
  game: GameSchedule;
  isManager: boolean;
  scrollToTop: () => void;
}

/** The ways to the lanes and the scores. */
export function FloatingButtons({
  clubId,
  gameId,
  game,
  isManager,
  scrollToTop,
}: FloatingButtonsProps) {
  const ownRecord = useQuery(myRecordQuery(clubId, gameId));
  // Until the own record arrives, a manager of a running game gets "record", which then turns into
  // "choose". A failed query counts as no record, even if older data is still held.
  const action = mainAction(game, {
    isManager,
    hasOwnRecord: !ownRecord.isError && Boolean(ownRecord.data),
  });

  const record = () => navigate(["GamesNavigation", "Record"], gameIds(clubId, gameId));
  function deploy() {
    void haptics.impact("light");
    navigate(["GamesNavigation", "Deploy"], gameIds(clubId, gameId));
  }

  // `box-none` lets touches beside the buttons reach the list underneath. The button to the top is
  // positioned absolutely, so it does not push the pill off centre.
  return (
    <View pointerEvents="box-none" style={classes("h-90 align-center")}>
      {action === "deploy" && <FloatingPill text="레인배치" from="green" onPress={deploy} />}
      {action === "correct" && <FloatingPill text="수정" onPress={record} />}
      {action === "record" && <FloatingPill text="등록 / 수정" onPress={record} />}
      {action === "choose" && <ToggleRecordButton clubId={clubId} gameId={gameId} />}
      {isManager && (
        <View style={classes("absolute right-30")}>
          <ToTopListOffsetButton toTopFlatListOffset={scrollToTop} useShadow />
        </View>
      )}
    </View>
  );
}
