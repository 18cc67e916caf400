/*
 * Holds the chosen tab and shows its content between the banner and the share sheet. The tab comes
 * from the route's parameters at first, then from the tab bar or from a later link, whichever came
 * last. A link that names a tab also scrolls the page to the top, and the share link carries the
 * tab now open.
 */
import { useRoute } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState, type Ref } from "react";
import { View } from "react-native";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { classes } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { ShareModalLink, type ShareHandle } from "@/ui/share/ShareModal";

import { Draw } from "./Draw";
import { FestivalImages, useFestivalImages } from "./FestivalImages";
import { Roulette } from "./Roulette";
import { TabBar } from "./TabBar";
import { FestivalAttendanceTab, FestivalRecordsTab, MysteryBox } from "./tabs";

/**
 * The order is a contract: the index is the number used by links, by the tab bar and by the shared
 * address.
 */
const contents = [FestivalAttendanceTab, FestivalRecordsTab, Roulette, MysteryBox, Draw];

type Params = RootScreenProps<"Festival">["route"]["params"];

/** The tab that a link asks for; the number 0 is only the route's initial parameter. */
const linkedTab = ({ tabIdx = 0 }: Params = {}) =>
  tabIdx === 0 ? undefined : parseInt(String(tabIdx), 10);

interface FestivalTabsProps {
  scrollToTop: () => void;
  shareRef: Ref<ShareHandle>;
}

/** The festival above its goods: the banner, the five tabs and the share sheet. */
export function FestivalTabs({ scrollToTop, shareRef }: FestivalTabsProps) {
  const { params } = useRoute<RootScreenProps<"Festival">["route"]>();
  const { top } = useFestivalImages("main");
  // The text "0" asks for the first tab, while the number 0 asks for none; here both end at 0, but
  // only the text also scrolls the page.
  const [tab, setTab] = useState(linkedTab(params) ?? 0);

  const [seenParams, setSeenParams] = useState(params);
  // The state is adjusted during render so that a new link never paints the old tab first. Storing
  // the parameters as seen stops this from repeating, and parameters without a tab keep the
  // current one.
  if (params !== seenParams) {
    setSeenParams(params);
    setTab(linkedTab(params) ?? tab);
  }
  // The parent passes a new function on each render. As an effect event it is called in its latest
  // form without making the effect run again.
  const showTop = useEffectEvent(scrollToTop);
  useEffect(() => {
    if (linkedTab(params) !== undefined) showTop();
  }, [params]);

  // A number outside the list, such as 7 or NaN, shows the draw.
  const Content = contents[tab] ?? Draw;
  return (
    <View>
      <View style={classes("nh-660 bg-gray flex-center")}>
        <FestivalImages images={top} />
      </View>
      <TabBar chosen={tab} onChoose={setTab} />
      <View style={classes("mb-50")}>
        <Content />
      </View>
      <ShareModalLink
        ref={shareRef}
        title="2023 올해도 수고했어!"
        description="메리 토브린! 매일매일 터지는 행운을 잡으세요!"
        imageURL={top[0] ? asset(top[0].url) : ""}
        redirect={`festival/${tab}`}
      />
    </View>
  );
}
