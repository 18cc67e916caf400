/*
 * Shows an order before it is paid and hands it on to the checkout. The order arrives whole in the
 * route params and nothing is fetched here; the server is asked about it when the `Payment` screen
 * opens. The button builds no order of its own, it passes on the one shown.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { ListNotice } from "@/ui/lists/ListNotice";

import { PackageLine } from "../registrations/PackageLine";
import type { PaymentRoutes } from "../routes";
import { LessonButton } from "../shared/LessonButton";
import { Panel, PanelPage } from "../shared/Panel";
import { TeacherLine } from "../shared/TeacherLine";
import { GradientVoucher } from "../vouchers/GradientVoucher";
import { toPaymentData } from "./rules";

const Heading = ({ children }: { children: string }) => (
  <Base size={30} isBold role="heading">
    {children}
  </Base>
);

/** What is about to be paid, and by whom. */
export function PaymentOrder({ route }: StackScreenProps<PaymentRoutes, "PaymentOrder">) {
  const user = useUser();
  // The params may be missing altogether. `teacher` and `lesson` only fill the lesson panel, and
  // each is left out there if absent.
  const { order, teacher, lesson } = route.params ?? {};
  if (!order) return <ListNotice kind="empty">결제할 주문이 없습니다.</ListNotice>;
  // Without a member there is no buyer to name in the request.
  if (!user) return null;

  // The amount is taken from `order.price`, the number shown below: a price of 15000 becomes
  // `amount: 15000`, and the order check then asks with `price=15000`.
  const paymentData = toPaymentData(order, user);
  // The order travels beside the request because the checkout screen keeps it on the phone until
  // the payment's end is known. Without it the payment would still run, but nothing would be kept
  // to ask about later.
  const pay = () => navigate(["PaymentNavigator", "Payment"], { paymentData, order });

  return (
    <PanelPage footer={<LessonButton text="결제하기" onPress={pay} />}>
      {order.type === "Lesson" && (
        <Panel>
          <Heading>레슨정보</Heading>
          <Base size={26}>{order.name}</Base>
          <View style={classes("flex-row align-center justify-between gap-20")}>
            {teacher && <TeacherLine name={teacher.name} avatar={teacher.avatar} suffix="강사" />}
            {lesson && <PackageLine regist={lesson} strikesAlways />}
          </View>
        </Panel>
      )}
      {order.type === "Voucher" && (
        <Panel>
          <Heading>구매상품 정보</Heading>
          <GradientVoucher amount={order.price} />
        </Panel>
      )}
      <Panel look="flex-row align-center justify-between">
        <Heading>결제금액</Heading>
        <Base size={36} isBold color={palette.blue}>{`${KrCurrency(order.price)} 원`}</Base>
      </Panel>
      <Panel>
        <Heading>결제수단</Heading>
        <View
          role="radio"
          aria-checked
          style={classes("align-self-flex-start h-76 px-40 rounded-12 flex-center bg-blue")}
        >
          <Base size={26} isBold color={palette.white}>
            만나서 결제
          </Base>
        </View>
      </Panel>
      <Panel>
        <Heading>주문자 정보</Heading>
        <View style={classes("gap-8")}>
          <Base size={28} isBold>
            {user.member_name}
          </Base>
          <Base size={26} color={palette.dark100}>
            {user.email}
          </Base>
          <Base size={26} color={palette.dark100}>
            {user.phone}
          </Base>
        </View>
      </Panel>
    </PanelPage>
  );
}
