/*
 * Lays out the mission tab as one scroll view with the winners' strip, the banners and the body.
 * Pulling down and the "reloadMain" flag are handed the same function, which dispatches a single
 * store action; the sections get no props from it and load their own data.
 */
import { useEffect } from "react";
import { ScrollView } from "react-native";

import { screenLog } from "@/core/screenLog";
import { refreshHomePostsAction } from "@/core/store/slices/refreshReducer";
import { useAppDispatch } from "@/core/store/store";
import { classes } from "@/core/styles";
import { MainBanners } from "@/features/home/shared/MainBanners";
import { advertisements } from "@/platform/advertisements";
import { RefreshControl } from "@/ui/lists/RefreshControl";
import { useReloadFlag } from "@/ui/lists/useReloadFlag";

import { MissionPosts } from "./MissionPosts";
import { PrizeNotification } from "./PrizeNotification";

/** The tab of everything that earns or spends pins. */
export default function Mission() {
  const dispatch = useAppDispatch();
  const refreshHomePosts = async () => dispatch(refreshHomePostsAction());
  useReloadFlag("reloadMain", refreshHomePosts);

  // The empty dependency list ties this to mounting: returning to a tab that has stayed mounted
  // neither logs the screen nor initializes the advertisements again.
  useEffect(() => {
    screenLog("MissionHome");
    advertisements.initialize();
  }, []);

  return (
    <ScrollView
      style={classes("flex bg-white")}
      contentContainerStyle={classes("pb-30")}
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl onRefresh={refreshHomePosts} minRefreshTime={200} />}
    >
      <PrizeNotification />
      <MainBanners location="MTB" />
      <MissionPosts />
    </ScrollView>
  );
}
