/*
 * Sets up the stack of payment list, order detail and refund request. All three screens are for
 * members. For the last two the check of the order parameter is the outer wrapper, so it comes
 * before the membership check.
 */
import { needsParam } from "@/core/navigation/needsParam";
import { membersOnly } from "@/core/session/membersOnly";
import { createStack } from "@/ui/createStack";
import { headerOn } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";

import type { OrderRoutes } from "../routes";
import { OrderList } from "./OrderList";

const Stack = createStack<OrderRoutes>({
  screens: {
    List: { screen: membersOnly(OrderList), options: { title: "결제내역" } },
    Show: {
      screen: needsParam("order", membersOnly(lazyScreen(() => import("./OrderShow")))),
      options: { title: "결제상세" },
    },
    Refund: {
      screen: needsParam("order", membersOnly(lazyScreen(() => import("./Refund")))),
      options: { title: "환불요청" },
    },
  },
});

export default function OrderNavigator() {
  return <Stack screenOptions={headerOn("sky100")} />;
}
