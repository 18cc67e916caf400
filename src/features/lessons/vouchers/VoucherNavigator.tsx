/*
 * Defines the stack of voucher screens: the list, one voucher's detail and the purchase page.
 */
import { membersOnly } from "@/core/session/membersOnly";
import { createStack } from "@/ui/createStack";
import { headerOn } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";

import type { VoucherRoutes } from "../routes";
import { VoucherList } from "./VoucherList";

/**
 * The list is imported directly, while the other two pass `import()` inside a function, so their
 * modules load only when that function is called.
 */
const Stack = createStack<VoucherRoutes>({
  screens: {
    List: { screen: membersOnly(VoucherList), options: { title: "내 이용권" } },
    Detail: {
      screen: membersOnly(lazyScreen(() => import("./VoucherDetail"))),
      options: { title: "내 이용권" },
    },
    Buy: { screen: lazyScreen(() => import("./Buy")), options: { title: "이용권 구매" } },
  },
});

export default function VoucherNavigator() {
  // The distance sets how far from the screen's edge a swipe back may begin.
  return <Stack screenOptions={{ ...headerOn("sky100"), gestureResponseDistance: 200 }} />;
}
