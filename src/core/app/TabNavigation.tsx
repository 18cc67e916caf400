/*
 * Builds the tab navigator from one table of names, labels and screens, with its own bar in place
 * of the library's. A press in the bar goes out as an event first and moves to the tab only if no
 * listener prevents it. Each screen is wrapped in `FrontQueries`, and in a browser also in a view
 * that hides it while another tab is in front. The member's data is fetched ahead from here,
 * whichever tab is open.
 */
import { createBottomTabNavigator, type BottomTabBarProps } from "@react-navigation/bottom-tabs";
import { useNavigationState } from "@react-navigation/native";
import { LinearGradient } from "expo-linear-gradient";
import { useEffect, type ComponentType, type ReactNode } from "react";
import { Platform, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import Home from "@/features/home/screen/Home";
import { prefetchMember } from "@/features/records/queries";
import { Base } from "@/ui/Base";
import { TabIcon } from "@/ui/icons/tabs";
import { lazyScreen } from "@/ui/lazyScreen";
import { ScaleButton } from "@/ui/ScaleButton";

import { haptics } from "../haptics";
import { FrontQueries } from "../navigation/FrontQueries";
import { palette } from "../palette";
import { useUser } from "../session/useAuth";
import { classes, vw } from "../styles";

export type TabRoutes = Record<"Home" | "Dashboard" | "Mission" | "CentersIndex", undefined> & {
  RankingIndex: { friends?: boolean } | undefined;
};

const Tab = createBottomTabNavigator<TabRoutes>();

/**
 * These four reach their modules through a dynamic import inside a function, so importing this
 * file does not load them. Home is a plain import and is there from the start.
 */
const Dashboard = lazyScreen(() => import("@/features/records/member/Dashboard"));
const RankingIndex = lazyScreen(() => import("@/features/rankings/tab/RankingIndex"));
const Mission = lazyScreen(() => import("@/features/missions/tab/Mission"));
const CentersIndex = lazyScreen(() => import("@/features/centers/list/CentersIndex"));

/**
 * The order counts twice: it is the order of the tabs on screen, and the bar finds a label by the
 * position of its route. The first row is the tab that opens by default.
 */
const tabs: { name: keyof TabRoutes; label: string; screen: ComponentType }[] = [
  { name: "Home", label: "홈", screen: Home },
  { name: "Dashboard", label: "마이볼링", screen: Dashboard },
  { name: "RankingIndex", label: "랭킹", screen: RankingIndex },
  { name: "Mission", label: "미션", screen: Mission },
  { name: "CentersIndex", label: "볼링장", screen: CentersIndex },
];

function TabBarLabel({ focused, children }: { focused: boolean; children: string }) {
  return (
    <Base size={20} color={focused ? palette.red : palette.black} style={classes("mt-12")}>
      {children}
    </Base>
  );
}

function TabNavigationBar({ state, navigation }: BottomTabBarProps) {
  // The inset is added to the height and taken away again as padding, so the buttons keep their
  // room on every phone. With an inset of 34 the bar is `vw(120) + 34` high, and the lowest 34
  // stay empty.
  const { bottom } = useSafeAreaInsets();

  // A custom bar has to send `tabPress` itself, or listeners in the screens would never hear of
  // it. It is sent for the focused tab too, where no navigation follows, so a screen can still
  // react to a second press.
  function press(key: string, name: string, focused: boolean) {
    void haptics.selection();
    const event = navigation.emit({ type: "tabPress", target: key, canPreventDefault: true });
    if (!focused && !event.defaultPrevented) navigation.navigate(name);
  }

  return (
    <View role="tablist">
      <LinearGradient
        pointerEvents="none"
        colors={["rgba(0, 0, 0, 0)", "rgba(0, 0, 0, 0.05)"]}
        style={classes("position-absolute top-n20 w-full h-20")}
      />
      <View
        style={[
          classes("flex-row align-center justify-space-between px-30 pt-6 bg-white"),
          { height: vw(120) + bottom, paddingBottom: bottom },
        ]}
      >
        {state.routes.map(({ key, name }, index) => {
          // `state.index` points into `state.routes`: with index 2, the third button is drawn as
          // focused and the other four are not.
          const focused = index === state.index;
          return (
            <ScaleButton
              key={key}
              role="tab"
              aria-selected={focused}
              style={classes("flex-center h-120 w-120 rounded-20")}
              pressedStyle={{ backgroundColor: "rgba(0, 0, 0, 0.02)" }}
              onPress={() => press(key, name, focused)}
              onLongPress={() => navigation.emit({ type: "tabLongPress", target: key })}
            >
              <TabIcon name={name} focused={focused} />
              <TabBarLabel focused={focused}>{tabs[index]?.label ?? name}</TabBarLabel>
            </ScaleButton>
          );
        })}
      </View>
    </View>
  );
}

/**
 * Typed as a bare `object` because `visibility` is a browser style that React Native's own style
 * types do not know.
 */
const hidden: object = { visibility: "hidden" };

/**
 * A browser would go on drawing every visited tab beneath the one in front. A hidden tab keeps its
 * size: a list that is measured without one loses its place.
 */
function BrowserTab({ name, children }: { name: string; children: ReactNode }) {
  // The selector gives a boolean, so a change of the navigation state draws this tab again only
  // when it comes to the front or leaves it.
  const isInFront = useNavigationState(({ routes, index }) => routes[index]?.name === name);
  return <View style={[classes("flex"), !isInFront && hidden]}>{children}</View>;
}

/** The five tabs; the root stack draws the header above them. */
export function TabNavigation() {
  const user = useUser();
  // On every change of the user, not only of its id: a new nickname or picture shows in both answers.
  useEffect(() => {
    // A guest has no `member_idx`, and nothing is fetched. The id is turned into a number for the
    // query.
    if (user?.member_idx) prefetchMember(Number(user.member_idx));
  }, [user]);

  return (
    <Tab.Navigator
      tabBar={(props) => <TabNavigationBar {...props} />}
      screenOptions={{ headerShown: false }}
      screenLayout={({ route, children }) => {
        const screen = <FrontQueries>{children}</FrontQueries>;
        // Only the browser needs the hiding wrapper; elsewhere the screen is returned as it is.
        return Platform.OS === "web" ? <BrowserTab name={route.name}>{screen}</BrowserTab> : screen;
      }}
    >
      {tabs.map(({ name, screen }) => (
        <Tab.Screen key={name} name={name} component={screen} />
      ))}
    </Tab.Navigator>
  );
}
