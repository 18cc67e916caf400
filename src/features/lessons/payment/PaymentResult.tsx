/*
 * Confirms a payment and leads back to the lesson home with the gateway's response. That response
 * is complete after a checkout, but holds only `merchant_uid` if the order was found `paid` or
 * `waiting`, so name and amount are read from `paymentData`. Meanwhile the page follows the report
 * of the payment and announces a verdict that says otherwise.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useEffect } from "react";
import { View } from "react-native";

import { replace } from "@/core/navigation/navigate";
import { useBackButton } from "@/core/navigation/useBackButton";
import { palette } from "@/core/palette";
import { announce } from "@/core/paymentReports";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { CheckIcon } from "@/ui/icons/CheckIcon";

import type { PaymentRoutes } from "../routes";
import { LessonButton } from "../shared/LessonButton";
import { Fact, Panel, PanelPage } from "../shared/Panel";
import { lessonPayments } from "./queries";

type Props = StackScreenProps<PaymentRoutes, "PaymentResult">;

export function PaymentResult({ route, navigation }: Props) {
  const { response, paymentData } = route.params;

  function toLessons() {
    // A second press while the page is already leaving must not replace the route again.
    if (!navigation.isFocused()) return;
    // The lesson home knows a success only as text.
    const paymentResult = { ...response, imp_success: "true" };
    replace(["LessonNavigator", "Main", "Home"], { paymentResult });
  }
  // Going back takes the same way as the button, so the lesson home gets the result in both cases.
  useBackButton(toLessons);

  // This page says already that it is paid.
  const order = String(paymentData.merchant_uid);
  // What `follow` returns becomes the effect's cleanup.
  useEffect(
    () => lessonPayments.follow(order, (verdict) => verdict.isPaid || announce(verdict)),
    [order],
  );

  return (
    <PanelPage footer={<LessonButton text="돌아가기" onPress={toLessons} />}>
      <View style={classes("align-center gap-24 pt-120 pb-50")}>
        <CheckIcon name="check-circle" isChecked width={vw(140)} height={vw(140)} />
        <Base size={42} isBold>
          결제를 완료했습니다
        </Base>
        <Base size={28} color={palette.dark100} style={classes("text-center")}>
          {paymentData.name}
        </Base>
      </View>
      <Panel>
        <Fact label="주문번호">{String(response.merchant_uid ?? paymentData.merchant_uid)}</Fact>
        <Fact label="결제금액">{`${KrCurrency(paymentData.amount)}원`}</Fact>
      </Panel>
    </PanelPage>
  );
}
