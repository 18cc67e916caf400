/*
 * Stacks the order, checkout and result screens of a lesson payment; the checkout alone comes
 * through a dynamic import, so the other two can be shown before its module has been loaded.
 */
import { createStack } from "@/ui/createStack";
import { lazyScreen } from "@/ui/lazyScreen";

import type { PaymentRoutes } from "../routes";
import { PaymentOrder } from "./PaymentOrder";
import { PaymentResult } from "./PaymentResult";

const Stack = createStack<PaymentRoutes>({
  screens: {
    PaymentOrder: { screen: PaymentOrder, options: { title: "결제" } },
    Payment: { screen: lazyScreen(() => import("./Payment")), options: { title: "결제" } },
    PaymentResult: { screen: PaymentResult, options: { title: "결제확인" } },
  },
});

/** Pays one order that the lesson server has made. */
export default function PaymentNavigator() {
  return <Stack />;
}
