/*
 * Lays out the home tab: banners, menus and posts in one scroll view, with the write button and
 * the prompts outside it. The free posts are queried here to be reloaded and to decide whether the
 * write button exists; the sections below read the same cache entry.
 */
import { useQuery } from "@tanstack/react-query";
import { useEffect } from "react";
import { ScrollView, View } from "react-native";

import { BOARD_ID } from "@/core/boards";
import { haptics } from "@/core/haptics";
import { navigate } from "@/core/navigation/navigate";
import { screenLog } from "@/core/screenLog";
import { refreshHomePostsAction } from "@/core/store/slices/refreshReducer";
import { useAppDispatch } from "@/core/store/store";
import { classes } from "@/core/styles";
import { useWriteGate } from "@/features/posts/shared/writeGate";
import { advertisements } from "@/platform/advertisements";
import { storage } from "@/platform/storage";
import { FloatingActions } from "@/ui/lists/FloatingActions";
import { RefreshControl } from "@/ui/lists/RefreshControl";
import { useReloadFlag } from "@/ui/lists/useReloadFlag";
import { useScrollActions } from "@/ui/lists/useScrollActions";

import { MainMenus } from "../menus/MainMenus";
import { HomePrompts } from "../prompts/HomePrompts";
import { freePostsQuery } from "../queries";
import { MainPosts } from "../sections/MainPosts";
import { MainBanners } from "../shared/MainBanners";

/**
 * The refresh handler settles without waiting for its requests, so this minimum is passed to the
 * control separately.
 */
const REFRESH_TIME = 200;

function init() {
  screenLog("Home");
  // Sign-up leaves its coupon here; nothing shows it.
  storage.remove("coupon_evt_user").catch(() => undefined);
  advertisements.initialize();
}

/** The first tab. */
export default function Home() {
  // While the free posts are loading, have failed without data or are empty, the floating actions
  // are not mounted at all. Once they are, createButton from the scroll hook decides whether they
  // show.
  const { data: freePosts, refetch: getHomeData } = useQuery(freePostsQuery());
  const { createButton, onScroll } = useScrollActions();
  const asWriter = useWriteGate();
  const dispatch = useAppDispatch();
  useEffect(() => init(), []);

  // Serves both the pull gesture and the reloadMain flag. Neither waits for the posts: a refetch
  // reports failure through the query's state rather than by rejecting.
  async function onRefresh() {
    void getHomeData();
    dispatch(refreshHomePostsAction());
  }
  useReloadFlag("reloadMain", onRefresh);

  // The haptic tap stands outside the gate's callback, so it is felt whether or not the gate lets
  // the member on to the form.
  function toCreate() {
    void haptics.impact("light");
    asWriter(() => navigate("PostsCreate", { board_idx: BOARD_ID.FREE }));
  }

  return (
    <View testID="home" style={classes("flex bg-white")}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        refreshControl={<RefreshControl onRefresh={onRefresh} minRefreshTime={REFRESH_TIME} />}
      >
        <MainBanners location="MB" />
        <MainMenus />
        <MainPosts />
      </ScrollView>
      {freePosts?.length ? <FloatingActions shown={createButton} onCreate={toCreate} /> : null}
      <HomePrompts onPermissionsAsked={() => void getHomeData()} />
    </View>
  );
}
