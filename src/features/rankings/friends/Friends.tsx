/*
 * Shows the ranking of a signed-in member among friends, or a prompt to sign in. The rows come
 * from the friends context, while the query from `useFriendsRefresh` tells just whether loading
 * them worked; both together decide what fills the box. Recommendations are a query of their own
 * below it, and following someone there replaces that entry in the query's cache. A pull refetches
 * both, and a good result makes the list start afresh.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { useFriends } from "@/core/friends/ContextStore";
import { navigate } from "@/core/navigation/navigate";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { RefreshControl } from "@/ui/lists/RefreshControl";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { ScaleButton } from "@/ui/ScaleButton";

import { ManageFriends } from "../drawings";
import { PeriodHeader } from "../PeriodHeader";
import { RecommendStrip } from "../shared/RecommendStrip";
import { FriendsList } from "./FriendsList";
import { FollowPrompt, LoginPrompt } from "./prompts";
import { recommendsQuery, replaceRecommend, useFriendsRefresh } from "./queries";

/**
 * Shared by guests and members, so the box has one height. 776 holds seven rows of 108 and the
 * list's padding of 10 above and below.
 */
const BOX = "h-776 bg-light-sky";

/** The member among those whom they follow. */
export function Friends() {
  const user = useUser();
  if (user) return <MemberFriends memberId={Number(user.member_idx)} />;
  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      <PeriodHeader />
      <View style={classes(BOX)}>
        <LoginPrompt />
      </View>
    </ScrollView>
  );
}

function MemberFriends({ memberId }: { memberId: number }) {
  const { rankingValue } = useFriends();
  const ranking = useFriendsRefresh(memberId);
  const recommends = useQuery(recommendsQuery(memberId));
  // Counts the pulls that worked. As the key of FriendsList it forces a new mount, which runs the
  // opening scroll again; after a failed pull the key, and so the scroll position, stays.
  const [pulls, setPulls] = useState(0);

  async function onRefresh() {
    // A refetch resolves with a result even when its query fails, so both are waited for. The
    // outcome of the friends alone decides about the message.
    const [{ data: isRefreshed }] = await Promise.all([ranking.refetch(), recommends.refetch()]);
    if (isRefreshed) setPulls((count) => count + 1);
    else flash("불러오지 못했습니다.");
  }

  function renderRanking() {
    // True just until the first result, so a later pull leaves the list in view.
    if (ranking.isPending) return <SlowLoading />;
    // After a pull the list opens at the own row again.
    if (rankingValue.length >= 2) return <FriendsList key={pulls} rows={rankingValue} />;
    // Fewer than two rows leave nobody to compare with. A single row from the context is enough
    // for this prompt, even if the refresh failed.
    if (ranking.data || rankingValue.length > 0) return <FollowPrompt />;
    // Reached when loading failed and the context is empty: a retry shows the loader, and the
    // notice returns if it fails again.
    if (ranking.isFetching) return <SlowLoading />;
    return <FailedNotice error={null} onRetry={() => void onRefresh()} />;
  }

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={classes("pb-100")}
      refreshControl={<RefreshControl onRefresh={onRefresh} />}
    >
      <PeriodHeader />
      <View style={classes(`${BOX} justify-center`)}>{renderRanking()}</View>
      <ScaleButton
        style={[
          classes("flex-row flex-center gap-14 align-self-flex-end w-240 h-72 mt-20 mr-30"),
          classes("rounded-36 border-2 border-gray100"),
        ]}
        onPress={() => navigate("FriendsIndex")}
      >
        <ManageFriends />
        <Base size={22} isBold>
          친구관리
        </Base>
      </ScaleButton>
      <RecommendStrip
        recommends={recommends.data ?? []}
        toggleFollow={(updated) => replaceRecommend(memberId, updated)}
        style={classes("mt-30")}
      />
    </ScrollView>
  );
}
