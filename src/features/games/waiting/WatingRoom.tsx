/*
 * Puts the two answer lists of a game, "T" and "F", side by side and covers both while either is
 * being fetched. It reads no members itself and only counts the running fetches under the lists'
 * query keys. The game's owner also gets tools that lead to the editing screen and to the reminder
 * dialog.
 */
import { useIsFetching } from "@tanstack/react-query";
import { useState } from "react";
import { ActivityIndicator, View } from "react-native";

import { haptics } from "@/core/haptics";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import type { GameSchedule } from "@/features/clubs/types";
import { OrganiserTools } from "@/features/meetups/shared/OrganiserTools";

import { ChoicePanel } from "./ChoicePanel";
import { gameMembersQuery } from "./queries";
import { ReminderDialog } from "./ReminderDialog";

/** Who comes to a regular game and who doesn't, until it has its lanes. */
export function WatingRoom({ game }: { game: GameSchedule }) {
  const ids = { clubId: game.clubId, gameId: game.id };
  // Only shows or hides the dialog. Nothing is sent until its own confirm button is pressed.
  const [isAsking, setAsking] = useState(false);
  // Counts by key in the shared query client, so refetches after an invalidation raise it too,
  // wherever they were started. One list loading gives 1, which is enough to cover both panels.
  const fetching =
    useIsFetching({ queryKey: gameMembersQuery(ids, "T").queryKey }) +
    useIsFetching({ queryKey: gameMembersQuery(ids, "F").queryKey });

  function onNavigateEditWait() {
    // Not awaited, so the navigation does not wait for the vibration.
    void haptics.impact("light");
    navigate(["GamesNavigation", "EditWaitMember"], ids);
  }

  function askToRemind() {
    void haptics.impact("light");
    setAsking(true);
  }

  return (
    <View style={classes("p-30 bg-slate50")}>
      <View style={classes("flex-row gap-18")}>
        <ChoicePanel ids={ids} list="T" />
        <ChoicePanel ids={ids} list="F" />
        {fetching > 0 && (
          <View style={classes("absolute w-full h-full flex-center bg-slate50 opacity-0.9")}>
            <ActivityIndicator color={palette.blue} />
          </View>
        )}
      </View>
      {game.isOwner && (
        <>
          <OrganiserTools
            reminderLabel="참불요청 알림(1회)"
            isReminded={game.isRemindPush}
            onEditAttendees={onNavigateEditWait}
            onRemind={askToRemind}
          />
          <ReminderDialog ids={ids} isVisible={isAsking} close={() => setAsking(false)} />
        </>
      )}
    </View>
  );
}
