import type { StackScreenProps } from "@react-navigation/stack";
import { useEffect } from "react";

import { BOARD_ID } from "@/core/boards";
import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { createStack } from "@/ui/createStack";
import { headerOn, NewTab } from "@/ui/headers/NewTab";

import type { PointShopRoutes } from "../routes";
import { PinShop } from "./PinShop";
import { PinTabs } from "./PinTabs";

const tabs = [{ name: "Show", label: "핀상점", screen: PinShop }];

function Main({ navigation, route }: StackScreenProps<PointShopRoutes, "Main">) {
  const postId = route.params?.navigate === "BuyHighlight" ? route.params.post_idx : undefined;

  // Not undone: the way back to the purchase stays when the shop is opened again from above it.
  useEffect(() => {
    if (postId === undefined) return;
    const backToPurchase = () =>
      navigate("PostsNavigation", {
        board_idx: BOARD_ID.MARKET,
        post_idx: postId,
        screen: "Show",
        params: { board_idx: BOARD_ID.MARKET, post_idx: postId, navigate: "PointShop" },
      });
    navigation.setOptions({
      header: () => (
        <NewTab navigation={navigation} style={classes("bg-slate50")} onBack={backToPurchase} />
      ),
    });
  }, [navigation, postId]);

  return <PinTabs tabs={tabs} />;
}

const Stack = createStack<PointShopRoutes>({
  screens: {
    Main: {
      screen: Main,
      options: headerOn("slate50"),
    },
  },
});

export default function PointShopNavigator() {
  return <Stack />;
}
