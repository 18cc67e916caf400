/*
 * Loads the member's friend lists and lays them out in three tabs: following, followers and
 * recommendations. All three read the same query data, so a follow recorded in that data shows in
 * each tab and in the counts of the titles. The set of folded clubs is held here and handed down
 * with its toggle.
 */
import { useQuery } from "@tanstack/react-query";
import { useRef, useState } from "react";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { palette } from "@/core/palette";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { Tab } from "@/ui/tabs/Tab";
import { Tabs, type TabsHandle } from "@/ui/tabs/Tabs";

import { friendListsQuery } from "./queries";
import { FollowersTab, FollowingTab, RecommendsTab } from "./tabs";

/**
 * Position of the recommendations tab among the children of `Tabs`, counted from 0; it has to
 * follow any reordering of them.
 */
const RECOMMENDS_TAB = 2;

export default function FriendsIndex({ route }: RootScreenProps<"FriendsIndex">) {
  const user = useMemberGuard();
  // Nothing is fetched before there is a user; until data arrives the loading view stays.
  const query = useQuery({ ...friendListsQuery, enabled: user !== undefined });
  const [collapsed, setCollapsed] = useState<ReadonlySet<string>>(new Set());
  const tabs = useRef<TabsHandle>(null);

  function toggleClub(name: string) {
    // React skips the redraw when state keeps the same object, hence the copy. `delete` returns
    // false for an absent name, which is the cue to add it: a folded club unfolds, an open one
    // folds.
    const next = new Set(collapsed);
    if (!next.delete(name)) next.add(name);
    setCollapsed(next);
  }

  const lists = query.data;
  if (query.isLoadingError) return <FailedNotice error={query.error} onRetry={query.refetch} />;
  if (!lists) return <SlowLoading />;

  const startsAtRecommends = route.params?.recommend === true;
  // Unfollowed members keep their row, so the length would count too many: 10 rows with 2
  // unfollowed show 8.
  const followedCount = lists.following.filter(({ is_follow }) => is_follow === "T").length;

  return (
    <Tabs
      ref={tabs}
      containerStyles={classes("mx-0 px-14")}
      tabStyles={classes("mx-10")}
      contentStyles={classes("flex")}
    >
      <Tab active={!startsAtRecommends} title={<Counted title="팔로잉" count={followedCount} />}>
        <FollowingTab lists={lists} showRecommends={() => tabs.current?.tab(RECOMMENDS_TAB)} />
      </Tab>
      <Tab title={<Counted title="팔로워" count={lists.follower.length} />}>
        <FollowersTab followers={lists.follower} />
      </Tab>
      <Tab active={startsAtRecommends} title="추천">
        <RecommendsTab lists={lists} collapsed={collapsed} toggleClub={toggleClub} />
      </Tab>
    </Tabs>
  );
}

function Counted({ title, count }: { title: string; count: number }) {
  return (
    <>
      {`${title} `}
      <Base size={22} color={palette.red}>{`(${KrCurrency(count)}명)`}</Base>
    </>
  );
}
