import { createStack } from "@/ui/createStack";
import { lazyScreen } from "@/ui/lazyScreen";

import type { OrderRoutes } from "../routes";
import { paleHeader } from "../shared/paleHeader";
import { OrderList } from "./OrderList";

const Stack = createStack<OrderRoutes>({
  screens: {
    List: { screen: OrderList, options: { title: "결제내역" } },
    Show: { screen: lazyScreen(() => import("./OrderShow")), options: { title: "결제상세" } },
    Refund: { screen: lazyScreen(() => import("./Refund")), options: { title: "환불요청" } },
  },
});

export default function OrderNavigator() {
  return <Stack screenOptions={paleHeader} />;
}
