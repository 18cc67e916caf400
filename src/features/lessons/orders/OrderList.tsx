/*
 * Lists the member's lesson orders as cards, with pull to refresh. Each card shows either the
 * order's own state or, once a refund exists, the state and date of the refund. A press hands the
 * whole order to the detail screen, which uses only its id and fetches the rest again.
 */
import { FlashList } from "@shopify/flash-list";
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { ListNotice } from "@/ui/lists/ListNotice";
import { RefreshControl } from "@/ui/lists/RefreshControl";
import { ScaleButton } from "@/ui/ScaleButton";

import { convertRefundState } from "../labels";
import { Panel } from "../shared/Panel";
import { PendingPage } from "../shared/PendingPage";
import { changedAt, refundChangedAt } from "./dates";
import { ordersQuery } from "./queries";
import type { LessonOrder } from "./types";

/** The member's payment history. */
export function OrderList() {
  // This key is the prefix of the single-order keys and is invalidated when a refund request
  // settles, so the list picks up the new refund state.
  const query = useQuery(ordersQuery());

  // No orders means an empty array, which passes this test and reaches the empty notice below.
  if (!query.data) return <PendingPage query={query} />;
  return (
    <View style={classes("flex bg-sky100")}>
      <FlashList
        data={query.data}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <OrderCard order={item} />}
        ListEmptyComponent={<ListNotice kind="empty">결제내역이 없습니다.</ListNotice>}
        refreshControl={<RefreshControl onRefresh={() => query.refetch()} minRefreshTime={1000} />}
        contentContainerStyle={classes("py-20")}
      />
    </View>
  );
}

function OrderCard({ order }: { order: LessonOrder }) {
  const asMember = useMemberAction("로그인 후 이용 가능합니다.");
  // refundId alone decides which state is shown. With one, a refundState of "request" reads 환불 요청
  // followed by the date in brackets; without one, order.state is printed as the server sent it.
  return (
    <ScaleButton
      scale={0.98}
      style={classes("px-30 py-10")}
      onPress={() => asMember(() => navigate(["OrderNavigator", "Show"], { order }))}
    >
      <Panel look="gap-12">
        <Base color={palette.gray200}>{changedAt(order, "YYYY-MM-DD")}</Base>
        <Base size={28} isBold>
          {order.name}
        </Base>
        <View style={classes("flex-row align-center justify-between gap-20")}>
          <Base size={30}>{`${KrCurrency(order.price)}원`}</Base>
          {order.refundId ? (
            <Base size={22} color={palette.gray200} wordBreak>
              <Base isBold color={palette.red}>
                {convertRefundState(order.refundState)}
              </Base>
              {` (${refundChangedAt(order)})`}
            </Base>
          ) : (
            <Base isBold color={palette.blue}>
              {order.state}
            </Base>
          )}
        </View>
        <Base size={22} color={palette.gray200}>{`주문번호 ${order.code}`}</Base>
      </Panel>
    </ScaleButton>
  );
}
