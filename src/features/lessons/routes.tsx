/*
 * Declares which parameters the screens of four navigators take, adds those navigators to React
 * Navigation's global route list, and maps their names to the components that serve them. The
 * types vanish at run time, where just the map at the end remains. The names in the global
 * interface and in that map have to agree, since navigation calls are typed against the first and
 * the screens come from the second.
 */
import type { NavigatorScreenParams } from "@react-navigation/native";

import type { RootRoutes, StackParams } from "@/core/navigation/rootRoute";
import type { Id } from "@/core/wire";
import type { GatewayResponse, PaymentData } from "@/platform/checkout/types";
import { lazyScreen } from "@/ui/lazyScreen";

import type { OwnOrder } from "./orders/types";
import type { LessonPrice } from "./types";

export type LessonTabs = {
  Home: { paymentResult?: GatewayResponse | null } | undefined;
  /**
   * Null counts as no style, just like a missing value, so the search can clear its choice by
   * setting null.
   */
  List: { styleId?: number | null } | undefined;
};

export type LessonRoutes = {
  Main: NavigatorScreenParams<LessonTabs> | undefined;
  List: LessonTabs["List"];
  /**
   * The id is enough to open a lesson; title and liked are extras for callers that already have
   * them, such as the search card, which passes its whole lesson.
   */
  Show: { lesson: { id: Id; title?: string; liked?: boolean } };
  Status: { classRegistId: Id };
  Regist: undefined;
  CashHistory: undefined;
};

export type OrderRoutes = {
  List: undefined;
  Show: { order: { id: Id } };
  Refund: { order: { id: Id } };
};

export type PaymentRoutes = {
  /** A link opens it without an order. A voucher's order comes without teacher and lesson. */
  PaymentOrder:
    | {
        order: OwnOrder;
        teacher?: { name: string; avatar?: string | null; tovrinId: Id };
        lesson?: LessonPrice;
      }
    | undefined;
  /** `tierCode` names a sub-merchant. */
  Payment: { paymentData: PaymentData; tierCode?: string; order?: OwnOrder };
  PaymentResult: { response: GatewayResponse; paymentData: PaymentData };
};

export type VoucherRoutes = {
  List: undefined;
  Detail: { voucher: { id: Id } } | undefined;
  Buy: undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      LessonNavigator: StackParams<LessonRoutes> | undefined;
      OrderNavigator: StackParams<OrderRoutes> | undefined;
      PaymentNavigator: StackParams<PaymentRoutes> | undefined;
      VoucherNavigator: StackParams<VoucherRoutes> | undefined;
    }
  }
}

/**
 * The imports sit inside functions, so reading this object does not load the navigators' modules.
 */
export const lessonsRoutes: RootRoutes<
  "LessonNavigator" | "OrderNavigator" | "PaymentNavigator" | "VoucherNavigator"
> = {
  LessonNavigator: {
    screen: lazyScreen(() => import("./LessonNavigator")),
    options: { headerShown: false },
  },
  OrderNavigator: {
    screen: lazyScreen(() => import("./orders/OrderNavigator")),
    options: { headerShown: false },
  },
  PaymentNavigator: {
    screen: lazyScreen(() => import("./payment/PaymentNavigator")),
    options: { headerShown: false },
  },
  VoucherNavigator: {
    screen: lazyScreen(() => import("./vouchers/VoucherNavigator")),
    options: { headerShown: false },
  },
};
