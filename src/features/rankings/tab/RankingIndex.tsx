/*
 * Shows the four ranking pages in a carousel, under a menu of their labels. A press in the menu
 * only asks the carousel to move. The carousel then reports back: `setPage` marks the active label
 * and `onSnapToItem` logs the screen, so swipes and presses take the same path. Nothing is mounted
 * while the session is being restored.
 */
import { type RouteProp, useRoute } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";
import { View } from "react-native";

import { screenLog } from "@/core/screenLog";
import { useAuth } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { Carousel, type CarouselHandle } from "@/ui/Carousel";
import { SlowLoading } from "@/ui/loading/SlowLoading";

import { Friends } from "../friends/Friends";
import { Clubs, Personal } from "../list/RankingList";
import HonorsIndex from "../shared/HonorsIndex";
import { Menu } from "./Menu";

/**
 * The position in this list is the page's index for the menu, the carousel and the log alike.
 * `Pages` also relies on 0 being the friends and 1 the personal ranking.
 */
const menus = [
  { label: "친구", logName: "RankingFriends", Page: Friends },
  { label: "개인", logName: "RankingPersonal", Page: Personal },
  { label: "클럽", logName: "RankingClub", Page: Clubs },
  { label: "명예의전당", logName: "RankingHonor", Page: HonorsIndex },
];

export default function RankingIndex() {
  const { state, user } = useAuth();
  // `user` is read for the key only after this, so pages are not mounted during the restoring and
  // then thrown away for another key.
  if (state === "restoring") return <SlowLoading />;
  // Every page shows something of the user's own, so all begin anew when the user changes.
  return <Pages key={JSON.stringify(user)} />;
}

function Pages() {
  const { params } = useRoute<RouteProp<{ RankingIndex: { friends?: boolean } | undefined }>>();
  // Kept as state so that `firstItem` stays the same when later parameters arrive; the effect
  // below moves the carousel for those.
  const [startPage] = useState(params?.friends ? 0 : 1);
  const [page, setPage] = useState(startPage);
  const carousel = useRef<CarouselHandle>(null);

  // Each arrival brings parameters of its own, also when they are equal to the last.
  useEffect(() => {
    // An arrival without `friends` leaves the present page alone.
    if (params?.friends) carousel.current?.snapToItem(0);
  }, [params]);

  function onSnapToItem(index: number) {
    // An index outside the list gives undefined and logs nothing.
    const menu = menus[index];
    if (menu) screenLog(menu.logName);
  }

  return (
    <View style={classes("flex bg-white")}>
      <Menu
        labels={menus.map(({ label }) => label)}
        active={page}
        onPress={(index) => carousel.current?.snapToItem(index)}
      />
      <Carousel
        ref={carousel}
        data={menus}
        renderItem={({ item: { Page } }) => <Page />}
        width={vw(720)}
        firstItem={startPage}
        pagination={false}
        fillsHeight
        onBeforeSnapToItem={setPage}
        onSnapToItem={onSnapToItem}
      />
    </View>
  );
}
