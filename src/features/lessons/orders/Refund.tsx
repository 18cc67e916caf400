/*
 * Lets the member confirm a refund after seeing the order and the amount to be returned. It reads
 * the order through the same query as the detail screen, so both show the same data. The screen
 * closes on cancel, on success, or when the order turns out to have a refund already.
 */
import { useIsFocused } from "@react-navigation/native";
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { useEffect } from "react";
import { View } from "react-native";

import { goBackOrHome } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { leave } from "@/ui/headers/back";

import type { OrderRoutes } from "../routes";
import { LessonButton } from "../shared/LessonButton";
import { Fact, Panel, PanelPage, Rule } from "../shared/Panel";
import { PendingPage } from "../shared/PendingPage";
import { orderQuery, useRequestRefund } from "./queries";

export default function Refund({ route, navigation }: StackScreenProps<OrderRoutes, "Refund">) {
  const query = useQuery(orderQuery(route.params?.order.id));
  const refund = useRequestRefund();
  const order = query.data;

  // Asked for already, maybe by a try whose answer was lost.
  const mustClose = useIsFocused() && Boolean(order?.refundId);
  // Waits for focus, so that going back does not act on another screen lying on top.
  useEffect(() => {
    if (mustClose) goBackOrHome();
  }, [mustClose]);
  // An order with a refund never shows the form, not even briefly while the screen closes.
  if (!order || order.refundId) return <PendingPage query={query} />;

  // The request may succeed after the member has left, and leaving again would then close the
  // wrong screen.
  function close() {
    if (navigation.isFocused()) leave(navigation);
  }

  // The order passed to the mutation is the one displayed, so the amount requested equals the 환불금액
  // that the member has just read.
  return (
    <PanelPage>
      <Panel>
        <Fact label="레슨">
          <Base size={26} isBold style={classes("text-right")}>
            {order.title}
          </Base>
          <Base color={palette.gray200}>{`${order.TeacherName ?? ""} 강사님`}</Base>
        </Fact>
        <Fact label="주문번호">{order.code}</Fact>
        <Fact label="결제금액">{`${KrCurrency(order.price)}원`}</Fact>
        <Fact label="완료한 레슨">
          {`${order.completeScheduleCount ?? 0} / ${order.lessonCount ?? 0}`}
        </Fact>
        <Rule />
        <Fact label="환불금액">
          <Base size={34} isBold color={palette.red}>{`${KrCurrency(order.refundPrice)}원`}</Base>
        </Fact>
      </Panel>
      <Panel>
        <Base size={30} isBold style={classes("text-center py-10")}>
          이대로 환불을 진행할까요?
        </Base>
        <View style={classes("flex-row gap-16")}>
          <LessonButton fills look="framed" text="취소하기" onPress={close} />
          <LessonButton
            fills
            text="환불 요청"
            onPress={() => refund.mutate(order, { onSuccess: close })}
          />
        </View>
      </Panel>
    </PanelPage>
  );
}
