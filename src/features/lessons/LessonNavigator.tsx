/*
 * Sets up the stack of lesson screens and, on mounting, starts a search visit and asks the server
 * whether lessons are on. Main and List are imported directly, while the others come through
 * dynamic imports. Guards for membership and required parameters are wrapped around the screens
 * here, so the screens themselves need not repeat them.
 */
import { useEffect } from "react";

import { needsParam } from "@/core/navigation/needsParam";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { membersOnly } from "@/core/session/membersOnly";
import { createStack } from "@/ui/createStack";
import { leave } from "@/ui/headers/back";
import { headerOn } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";

import { Main } from "./Main";
import { fetchLessonSetting } from "./queries";
import type { LessonRoutes } from "./routes";
import { List } from "./search/List";
import { beginVisit } from "./search/queries";

const Stack = createStack<LessonRoutes>({
  screens: {
    Main: { screen: Main, options: { title: "레슨" } },
    List: { screen: List, options: { title: "레슨" } },
    Show: {
      screen: needsParam(
        "lesson",
        lazyScreen(() => import("./show/Show")),
      ),
    },

    Status: {
      screen: membersOnly(lazyScreen(() => import("./status/Status"))),
      options: { title: "레슨 진행상태" },
    },
    Regist: {
      screen: lazyScreen(() => import("./registrations/Regist")),
      options: { title: "레슨 신청 내역" },
    },

    CashHistory: {
      screen: membersOnly(lazyScreen(() => import("./cash/CashHistory"))),
      options: { title: "캐쉬 내역" },
    },
  },
});

/** The lesson marketplace. It closes itself while the server has lessons switched off. */
export default function LessonNavigator({ navigation, route }: RootScreenProps<"LessonNavigator">) {
  useEffect(beginVisit, []);
  // A change of route.params repeats the check. A failed request is swallowed, so lessons stay
  // open.
  useEffect(() => {
    fetchLessonSetting().then(
      (setting) => {
        // Only an explicit false closes the stack. The focus check stops a late answer from
        // closing it after the user has moved on.
        if (setting?.useLesson === false && navigation.isFocused()) leave(navigation);
      },
      () => undefined,
    );
  }, [navigation, route.params]);

  return <Stack screenOptions={{ ...headerOn("sky100"), gestureResponseDistance: 200 }} />;
}
