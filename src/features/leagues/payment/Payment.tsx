/*
 * Shows an order for a league with its amount, and lets the member choose how to pay. Nothing is
 * charged here: goToPaymentDetail gathers the order, the buyer and the chosen method into
 * paymentData and hands it to PaymentDetail. Order, league and groups must come with the route,
 * while the methods are loaded, with those of the route as a fallback.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { useState, type ReactNode } from "react";
import { ScrollView, View } from "react-native";

import { goBackOrHome, navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { FailedSection } from "@/ui/lists/FailedSection";
import { PillButton } from "@/ui/modals/PillButton";
import { useBottomInset } from "@/ui/modals/useBottomInset";
import { Touch } from "@/ui/Touch";

import { paymentMethodsQuery } from "../queries";
import { Arrow } from "../registration/marks";
import type { LeagueStackRoutes } from "../routes";
import { MethodRow } from "./MethodRow";

export default function Payment({ route }: StackScreenProps<LeagueStackRoutes, "Payment">) {
  const user = useMemberGuard(null, goBackOrHome);
  const inset = useBottomInset();
  // An empty pg means that nothing is chosen, and it keeps the pay button disabled. The preset
  // "card" marks no row by itself, as a row has to match pg as well. The field names are those of
  // paymentData, into which this is spread.
  const [chosen, setChosen] = useState({ pg: "", pay_method: "card" });
  const offered = useQuery(paymentMethodsQuery());
  // Stands below the hooks, which React needs in the same order on each render, and above the
  // first use of the user's fields.
  if (!user) return null;

  const { orderId, league, register, paymentsMethod, final } = route.params;
  // A loaded list wins even when it is empty, as ?? passes over null and undefined only. The
  // failure notice needs an error and no rows, so methods from the route stay usable if loading
  // fails.
  const methods = offered.data ?? paymentsMethod ?? [];
  // The first group represents the order: its title is shown and its id goes on to PaymentDetail.
  // With three groups, the row reads that title and "외 2개". Without groups, group is undefined,
  // hence the optional access.
  const [group, ...others] = register.groups;
  // The price counts once per group: 20000 for three groups makes 60000. The amount on the screen
  // and the one in paymentData are this same value.
  const amount = league.price * register.groups.length;

  // merchant_uid carries the order's id, by which PaymentDetail opens the order and reports on it.
  // The phone number goes out without hyphens, so 12-34 would become 1234.
  const goToPaymentDetail = () =>
    navigate(["LeagueNavigation", "PaymentDetail"], {
      paymentData: {
        ...chosen,
        name: league.title,
        merchant_uid: orderId,
        amount,
        digital: false,
        buyer_name: user.member_name,
        buyer_tel: user.phone.replaceAll("-", ""),
        buyer_email: user.email,
        app_scheme: "tovrin://",
      },
      leagueId: league.id,
      groupId: group?.id,
      final,
    });

  // With up to four methods, the automatic margin pushes the pay button to the bottom. With more,
  // the content may outgrow the screen and leave no spare room, so a fixed gap keeps the button
  // off the row above.
  return (
    <ScrollView
      bounces={false}
      style={classes("flex bg-white")}
      contentContainerStyle={[classes("f-1 px-40"), { paddingBottom: inset + vw(30) }]}
    >
      <Section title="참가 정보">
        <Row label="대회이름">{league.title}</Row>
        <Row label="조">
          {group?.title} {others.length > 0 && `외 ${others.length}개`}
        </Row>
        <Row label="볼링장">{league.center.name}</Row>
      </Section>
      <Section title="결제금액">
        <Base size={36} isBold>
          {KrCurrency(amount)} 원
        </Base>
      </Section>
      <Section title="결제수단">
        <View role="radiogroup" aria-label="결제수단">
          {methods.map((method) => (
            <MethodRow
              key={method.id}
              method={method}
              isChosen={method.pg === chosen.pg && method.method === chosen.pay_method}
              onPress={() => setChosen({ pg: method.pg, pay_method: method.method })}
            />
          ))}
        </View>
        {offered.isError && methods.length === 0 && (
          <FailedSection onRetry={() => void offered.refetch()}>
            결제수단을 불러오지 못했습니다.
          </FailedSection>
        )}
      </Section>
      <Section title="주문자 정보">
        <Base size={36} isBold>
          {user.member_name}
        </Base>
        <Base size={28}>{user.email}</Base>
        <Base size={28}>{user.phone}</Base>
      </Section>
      <Touch
        style={classes("h-100 flex-row align-center justify-between")}
        onPress={() => navigate(["LeagueNavigation", "Terms"], { competitionId: league.id })}
      >
        <Base size={30} isBold>
          이용 약관 및 환불 정책 확인
        </Base>
        <Arrow size={12} />
      </Touch>
      <View style={{ marginTop: methods.length > 4 ? 25 : "auto" }}>
        <PillButton
          text="결제하기"
          look={chosen.pg ? "bg-red" : "bg-gray600"}
          disabled={!chosen.pg}
          onPress={goToPaymentDetail}
        />
      </View>
    </ScrollView>
  );
}

/**
 * The heading role lets a screen reader jump from section to section.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={classes("py-26 gap-10 border-bottom-2 border-gray100")}>
      <Base size={28} isBold role="heading" color={palette.stone700}>
        {title}
      </Base>
      {children}
    </View>
  );
}

/**
 * The label's fixed width lines up the values of rows that follow each other.
 */
function Row({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={classes("flex-row gap-24")}>
      <Base size={30} isBold style={classes("w-120")}>
        {label}
      </Base>
      <Base size={30} wordBreak>
        {children}
      </Base>
    </View>
  );
}
