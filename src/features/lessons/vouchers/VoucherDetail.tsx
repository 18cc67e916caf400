/*
 * Shows one voucher with its balance, its state, the payments made from it and, last, its
 * purchase. The route supplies a voucher, but only its id is used: the page queries the voucher
 * again, because the payments come only with the detail. Until that answer is there a pending page
 * stands in, and a failure is also raised as an alert.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import dayjs from "dayjs";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";

import type { VoucherRoutes } from "../routes";
import { Panel, PanelPage, Rule } from "../shared/Panel";
import { PendingPage } from "../shared/PendingPage";
import { GradientVoucher } from "./GradientVoucher";
import { voucherQuery } from "./queries";
import { stateOf } from "./state";
import { TermsPanel } from "./TermsPanel";
import { useFailureAlert } from "./useFailureAlert";

export default function VoucherDetail({ route }: StackScreenProps<VoucherRoutes, "Detail">) {
  // Params may be absent, in which case the page renders nothing.
  const voucher = route.params?.voucher;
  return voucher ? <History id={voucher.id} /> : null;
}

/** A voucher with what was paid from it. */
function History({ id }: { id: Id }) {
  // Lives in a component of its own so that the hooks run only when there is an id to ask for.
  const query = useQuery(voucherQuery(id));
  useFailureAlert(query);
  const voucher = query.data;
  // Covers loading and failure, where there is no data. An amount of 0 counts as not loaded too,
  // so the code below can rely on a nonzero amount.
  if (!voucher?.amount) return <PendingPage query={query} isTold />;

  // The purchase entry shows this text twice, as its detail and as its change. It has no minus
  // sign, unlike the payments, which read "- " before their sum.
  const amount = `${KrCurrency(voucher.amount)}원`;
  return (
    <PanelPage>
      <Panel>
        <GradientVoucher amount={voucher.amount} isUsedUp={voucher.balance === 0} />
        <View style={classes("flex-row align-center gap-16")}>
          <Base size={26} color={palette.gray200}>
            잔액
          </Base>
          <Base size={36} isBold>{`${voucher.balance}원`}</Base>
          <Base size={28} isBold color={palette.blue} style={classes("ml-auto")}>
            {stateOf(voucher)}
          </Base>
        </View>
        {voucher.voucherPayments?.map((payment) => (
          <Entry
            key={payment.id}
            at={payment.order.createdAt}
            name={payment.order.name}
            detail={`주문번호: ${payment.order.code}`}
            change={`- ${KrCurrency(payment.amount)}원`}
          />
        ))}
        <Entry
          at={voucher.createdAt}
          name="이용권 구매"
          detail={`금액: ${amount}`}
          change={amount}
        />
      </Panel>
      <TermsPanel />
    </PanelPage>
  );
}

/**
 * Takes finished texts except for `at`, which is parsed here and printed as a date in the device's
 * time zone: "2026-03-07T20:00:00+09:00" reads 2026년 03월 07일 in Korea. Each entry draws its own
 * rule above itself, so the first one is also parted from the balance row.
 */
function Entry({ at, name, detail, change }: Record<"at" | "name" | "detail" | "change", string>) {
  return (
    <>
      <Rule />
      <View style={classes("flex-row align-center gap-20")}>
        <View style={classes("flex gap-6")}>
          <Base size={22} color={palette.gray200}>
            {dayjs(at).format("YYYY년 MM월 DD일")}
          </Base>
          <Base size={26} isBold>
            {name}
          </Base>
          <Base size={22} color={palette.gray200}>
            {detail}
          </Base>
        </View>
        <Base size={28} isBold>
          {change}
        </Base>
      </View>
    </>
  );
}
