/*
 * Shows a horizontal row of shortcuts after a short, fixed time of placeholders. Each entry pairs
 * a title and an icon with a function to run on a press. Most of these navigate to a screen, while
 * the shop entry goes through a hook whose sheet is rendered below the row. The outer view has a
 * fixed height, on which the placeholders rely.
 */
import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";

import { haptics } from "@/core/haptics";
import { navigate } from "@/core/navigation/navigate";
import { classes, vw } from "@/core/styles";
import { BOWLING_MAIN_PAGE } from "@/features/rewards/shared/shopUrls";
import { TesavoBottomModal } from "@/features/rewards/shared/TesavoBottomModal";
import { useShopLink } from "@/features/rewards/shared/useShopLink";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";
import { ScaleButton } from "@/ui/ScaleButton";

import { menuIcons, type MenuIcon } from "./icons";

/**
 * In milliseconds. The menus load nothing, so this alone decides when they appear.
 */
const SKELETON_TIME = 400;

interface MenuProps {
  title: string;
  icon: MenuIcon;
  /**
   * Runs on each press; despite its name it may do something other than navigate, as the shop's
   * entry does.
   */
  navigation: () => void;
}

/** The row of shortcuts. The screens that they open apply their own guards. */
export function MainMenus() {
  // Supplies both the function that the shop entry calls and the props of the sheet. The sheet is
  // rendered outside the `isReady` choice, so it is mounted from the start.
  const shop = useShopLink();
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsReady(true), SKELETON_TIME);
    // Leaving the screen within the 400 ms cancels the timer, so it can't set state after the
    // unmount.
    return () => clearTimeout(timer);
  }, []);

  // `shop` is missing here because the hook's result already has that name; its icon is read as
  // `menuIcons.shop`.
  const { free, market, events, publicity, competitions, goods, videos } = menuIcons;
  // The order here is the order on screen. Titles also serve as React keys, so two entries must
  // not share one.
  const menus: MenuProps[] = [
    { title: "자유게시판", icon: free, navigation: () => navigate("FreesIndex") },
    { title: "중고장터", icon: market, navigation: () => navigate("BuysIndex") },
    { title: "이벤트", icon: events, navigation: () => navigate("EventsIndex") },
    { title: "클럽홍보", icon: publicity, navigation: () => navigate("PublicitiesIndex") },
    { title: "대회소식", icon: competitions, navigation: () => navigate("CompetitionsIndex") },
    { title: "테사벤", icon: menuIcons.shop, navigation: () => shop.openShop(BOWLING_MAIN_PAGE) },
    { title: "굿즈", icon: goods, navigation: () => navigate("Goods") },
    { title: "볼링영상", icon: videos, navigation: () => navigate("VideosIndex") },
  ];

  return (
    <View style={classes("h-150 mt-30 mb-36")}>
      {isReady ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={classes("px-30 gap-4")}
        >
          {menus.map((menu) => (
            <Menu key={menu.title} {...menu} />
          ))}
        </ScrollView>
      ) : (
        <MenuSkeleton />
      )}
      <TesavoBottomModal {...shop.sheet} radius={50} />
    </View>
  );
}

/**
 * The grid has to stay at 50 by 50, the space in which the icons' paths are written. Another value
 * would change the scale of every picture.
 */
function Menu({ title, icon, navigation }: MenuProps) {
  return (
    <ScaleButton
      scale={1.1}
      style={classes("w-120 h-150 flex-center gap-12")}
      onPress={() => {
        // Not awaited, so the action starts without waiting for the feedback.
        void haptics.selection();
        navigation();
      }}
    >
      <View style={[classes("w-90 h-90 rounded-30 flex-center"), { backgroundColor: icon.tint }]}>
        <Drawing
          shapes={icon.shapes}
          color={icon.color}
          grid={[50, 50]}
          stroke={3.5}
          width={vw(50)}
          height={vw(50)}
        />
      </View>
      <Base size={24} numberOfLines={1} style={classes("lh-32")}>
        {title}
      </Base>
    </ScaleButton>
  );
}

/** As high as the row that follows it, so that nothing below moves. */
function MenuSkeleton() {
  // Filling the parent absolutely takes the height from its fixed 150 and adds nothing to the
  // layout. Six places of 120 with five gaps of 4 make 740, plus the padding; what goes beyond the
  // width is cut off.
  return (
    <View style={[StyleSheet.absoluteFill, classes("flex-row px-30 gap-4 overflow-hidden")]}>
      {[0, 1, 2, 3, 4, 5].map((place) => (
        <View key={place} style={classes("w-120 flex-center gap-20")}>
          <View style={classes("rounded-30 overflow-hidden")}>
            <SkeletonBlock width={vw(90)} height={vw(90)} />
          </View>
          <SkeletonBlock width={vw(90)} height={vw(24)} />
        </View>
      ))}
    </View>
  );
}
