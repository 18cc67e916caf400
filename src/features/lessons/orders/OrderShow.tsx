/*
 * Shows one order in full, with links to its lesson and teacher and a way to ask for a refund. The
 * route supplies only the id; what is displayed comes from a fresh fetch, so a stale list entry
 * does no harm. After a refund request the order query is invalidated, and the state and the
 * button follow from the new data.
 */
import { useIsFocused } from "@react-navigation/native";
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { useRefetchOnFocusChange } from "@/features/home/shared/useRefetchOnFocusChange";
import { Base } from "@/ui/Base";
import { Touch } from "@/ui/Touch";

import { convertRefundState } from "../labels";
import type { OrderRoutes } from "../routes";
import { LessonButton } from "../shared/LessonButton";
import { Fact, Panel, PanelPage, Rule } from "../shared/Panel";
import { PendingPage } from "../shared/PendingPage";
import { TeacherLine } from "../shared/TeacherLine";
import { changedAt, refundChangedAt } from "./dates";
import { orderQuery } from "./queries";

/** One order. That of a voucher has no lesson and no teacher. */
export default function OrderShow({ route }: StackScreenProps<OrderRoutes, "Show">) {
  // Without an id the query stays disabled.
  const query = useQuery(orderQuery(route.params?.order.id));
  // Focus is passed in so that the order is fetched again around a visit to the refund screen,
  // which lies on top of this one.
  useRefetchOnFocusChange(query.refetch, useIsFocused());
  const order = query.data;
  if (!order) return <PendingPage query={query} />;

  // These three may be missing. Without classId the name is plain text, without TeacherName the
  // teacher row goes, and without TeacherTovrinId that row has no press action.
  const { classId, TeacherName, TeacherTovrinId } = order;
  const price = `${KrCurrency(order.price)} 원`;
  const name = (
    <Base size={32} isBold>
      {order.name}
    </Base>
  );
  // The refund button needs an order without a refund and an amount above 0, where a missing
  // amount counts as 0. So a refundPrice of 30000 offers it, and 0 does not.
  return (
    <PanelPage>
      <Panel>
        {classId ? (
          <Touch onPress={() => navigate(["LessonNavigator", "Show"], { lesson: { id: classId } })}>
            {name}
          </Touch>
        ) : (
          name
        )}
        {TeacherName ? (
          <View style={classes("flex-row align-center justify-between gap-20")}>
            <TeacherLine
              name={TeacherName}
              avatar={order.TeacherAvatar}
              suffix="강사님"
              onPress={
                TeacherTovrinId
                  ? () => navigate("MembersShow", { member_idx: TeacherTovrinId })
                  : undefined
              }
            />
            <Base size={26}>{`${price} /  총 ${order.lessonCount ?? 0} 회`}</Base>
          </View>
        ) : null}
        <Rule />
        <Fact label="주문번호">{order.code}</Fact>
        <Fact label="결제금액">{price}</Fact>
        <Fact label="결제수단">신용카드</Fact>
        <Fact label="상태">
          <Base size={26} isBold color={order.refundId ? palette.red : palette.black}>
            {order.refundId ? convertRefundState(order.refundState) : order.state}
          </Base>
          <Base size={22} color={palette.gray200}>
            {order.refundId ? refundChangedAt(order) : changedAt(order)}
          </Base>
        </Fact>
      </Panel>
      {!order.refundId && (order.refundPrice ?? 0) > 0 && (
        <LessonButton
          look="framed"
          text="환불 요청"
          onPress={() => navigate(["OrderNavigator", "Refund"], { order })}
        />
      )}
    </PanelPage>
  );
}
