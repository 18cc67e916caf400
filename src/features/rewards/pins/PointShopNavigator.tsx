/*
 * Shows the pin shop as a one-screen stack whose back button can lead to a market post. The route
 * params name that post only when they ask for "BuyHighlight"; the screen then keeps it in state
 * and gives it to the back-button hook.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useState } from "react";

import { BOARD_ID } from "@/core/boards";
import { navigate } from "@/core/navigation/navigate";
import { useBackButton } from "@/core/navigation/useBackButton";
import { createStack } from "@/ui/createStack";
import { headerOn } from "@/ui/headers/NewTab";

import type { PointShopRoutes } from "../routes";
import { PinShop } from "./PinShop";
import { PinTabs } from "./PinTabs";

const tabs = [{ name: "Show", label: "핀상점", screen: PinShop }];

function Main({ route: { params } }: StackScreenProps<PointShopRoutes, "Main">) {
  const wanted = params?.navigate === "BuyHighlight" ? params.post_idx : undefined;
  // The way back to the purchase stays when the shop is opened again from above it.
  const [postId, setPostId] = useState(wanted);
  // Setting state during render makes React render again at once. The inequality ends that loop,
  // and the undefined test keeps a visit without params from clearing the remembered post.
  if (wanted !== undefined && wanted !== postId) setPostId(wanted);

  const ids = { board_idx: BOARD_ID.MARKET, post_idx: postId ?? "" };
  useBackButton(
    () =>
      navigate("PostsNavigation", {
        ...ids,
        screen: "Show",
        params: { ...ids, navigate: "PointShop" },
      }),
    postId !== undefined,
  );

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
