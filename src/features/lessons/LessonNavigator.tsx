import { useEffect } from "react";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { classes } from "@/core/styles";
import { createStack } from "@/ui/createStack";
import { leave } from "@/ui/headers/back";
import { NewTab } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";

import { fetchLessonSetting } from "./queries";
import type { LessonRoutes } from "./routes";

const Stack = createStack<Omit<LessonRoutes, "Main" | "List" | "Show" | "Status" | "Regist">>({
  screens: {
    // Main, List, Show

    // Status, Regist

    CashHistory: {
      screen: lazyScreen(() => import("./cash/CashHistory")),
      options: { title: "캐쉬 내역" },
    },
  },
});

/** The lesson marketplace. It closes itself while the server has lessons switched off. */
export default function LessonNavigator({ navigation, route }: RootScreenProps<"LessonNavigator">) {
  useEffect(() => {
    fetchLessonSetting().then(
      (setting) => {
        if (setting?.useLesson === false && navigation.isFocused()) leave(navigation);
      },
      () => undefined,
    );
  }, [navigation, route.params]);

  return (
    <Stack
      screenOptions={{
        gestureResponseDistance: 200,
        header: ({ navigation, options }) => (
          <NewTab navigation={navigation} title={options.title} style={classes("bg-sky100")} />
        ),
      }}
    />
  );
}
