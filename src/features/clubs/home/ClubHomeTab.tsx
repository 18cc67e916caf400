/*
 * Stacks the sections of a club's home page in one scroll view and hides them until the recent
 * games have settled. Each section gets the club or its id and, where it needs more, loads that
 * itself, so a slow or failed section does not hold up the others. The exception is RecentGames,
 * whose onLoaded callback lifts the opacity from 0 to 1.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";
import Animated from "react-native-reanimated";

import { classes } from "@/core/styles";
import { RefreshControl } from "@/ui/lists/RefreshControl";

import { CreateButtons } from "../games/CreateButtons";
import { WithdrawalClub } from "../join/WithdrawalClub";
import { invalidateClub } from "../queries";
import { LEVEL, levelIn } from "../shared/levels";
import type { Club } from "../types";
import { ClubAverage } from "./ClubAverage";
import { ClubIntroPanel } from "./ClubIntroPanel";
import { ClubThumbnail } from "./ClubThumbnail";
import { Honors } from "./Honors";
import { InviteToKakaoTalk } from "./InviteToKakaoTalk";
import { LastGameRanking } from "./LastGameRanking";
import { RecentGames } from "./RecentGames";

/** A club at a glance, for everybody. It fades in once the recent games have their height. */
export function ClubHomeTab({ club }: { club: Club }) {
  // This goes from false to true once and is not set back, so a later refresh does not fade the
  // page out. RecentGames reports failures too, otherwise a failed request would leave the page
  // invisible. The callback is a new function on each render and may run again, which is harmless
  // because it sets the same value.
  const [isShown, setIsShown] = useState(false);

  return (
    <Animated.View
      testID="club-home"
      style={{
        flex: 1,
        opacity: isShown ? 1 : 0,
        transitionProperty: "opacity",
        transitionDuration: 400,
      }}
    >
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={classes("pb-100 bg-white")}
        refreshControl={<RefreshControl onRefresh={() => invalidateClub(club.id)} />}
      >
        <ClubThumbnail club={club} />
        <ClubAverage club={club} />
        <ClubIntroPanel club={club} />
        <RecentGames club={club} onLoaded={() => setIsShown(true)} />
        <CreateSchedule club={club} />
        <LastGameRanking club={club} />
        <Honors clubId={club.id} />
        {levelIn(club) >= LEVEL.associate && <InviteToKakaoTalk club={club} />}
        <WithdrawalClub club={club} />
      </ScrollView>
    </Animated.View>
  );
}

function CreateSchedule({ club }: { club: Club }) {
  // Visitors may have no `my` record at all. Returning null also drops the padded grey band, not
  // just the buttons in it.
  if (!club.my?.isMyClub) return null;
  return (
    <View style={classes("px-30 pb-30 flex-row gap-30 bg-slate50")}>
      <CreateButtons club={club} />
    </View>
  );
}
