/*
 * Builds the stack of competition screens from a table of routes and exports it as one component.
 * `Show` is imported together with this module, while the other screens sit behind a dynamic
 * `import()` wrapped in `lazyScreen`. The options vary with the page: `pageOn` adds a card of the
 * header's colour, `Regist` takes the header alone, and the two payment screens set just a title.
 */
import type { StackNavigationOptions, StackScreenProps } from "@react-navigation/stack";

import { palette, type PaletteColor } from "@/core/palette";
import { createStack } from "@/ui/createStack";
import { headerOn } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";

import type { LeagueStackRoutes } from "./routes";
import { Show } from "./show/Show";

/**
 * The `navigation` and `route` props of one screen: `Props<"Join">` carries the params that
 * `LeagueStackRoutes` declares for `Join`.
 */
type Props<Name extends keyof LeagueStackRoutes> = StackScreenProps<LeagueStackRoutes, Name>;

/** A header and a page of one colour. */
const pageOn = (color: PaletteColor): StackNavigationOptions => ({
  ...headerOn(color),
  cardStyle: { flex: 1, backgroundColor: palette[color] },
});

// Each screen reads its competition from its own route, with `useLeagueId`.
const Stack = createStack<LeagueStackRoutes>({
  screens: {
    Show: { screen: Show, options: { headerShown: false } },
    Management: {
      screen: lazyScreen<Props<"Management">>(() => import("./groups/Management")),
      options: pageOn("slate50"),
    },
    HandiSetting: {
      screen: lazyScreen<Props<"HandiSetting">>(() => import("./groups/HandiSetting")),
      options: pageOn("sky100"),
    },
    Join: {
      screen: lazyScreen<Props<"Join">>(() => import("./groups/Join")),
      options: pageOn("slate50"),
    },
    Regist: {
      screen: lazyScreen<Props<"Regist">>(() => import("./registration/Regist")),
      options: headerOn("sky100"),
    },
    RegistDetail: {
      screen: lazyScreen<Props<"RegistDetail">>(() => import("./registration/RegistDetail")),
      options: pageOn("sky100"),
    },
    Payment: {
      screen: lazyScreen<Props<"Payment">>(() => import("./payment/Payment")),
      options: { title: "결제" },
    },
    PaymentDetail: {
      screen: lazyScreen<Props<"PaymentDetail">>(() => import("./payment/PaymentDetail")),
      options: { title: "결제" },
    },
    Terms: {
      screen: lazyScreen<Props<"Terms">>(() => import("./registration/Terms")),
      options: pageOn("sky100"),
    },
    PushApplyForm: {
      screen: lazyScreen<Props<"PushApplyForm">>(() => import("./pushAd/PushApplyForm")),
      options: pageOn("sky100"),
    },
    PushTerms: {
      screen: lazyScreen<Props<"PushTerms">>(() => import("./pushAd/PushTerms")),
      options: pageOn("sky100"),
    },
  },
});

/**
 * `Stack` is created once, outside the component. Created in here, it would be a new component
 * type on each render, and React would remount the screens and lose their state.
 */
export default function LeagueNavigation() {
  return <Stack />;
}
