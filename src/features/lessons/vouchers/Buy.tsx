/*
 * Lists the voucher products and turns a tap on one into an order, which is then handed to the
 * payment screen. The products come from a query, the order from a mutation, and the terms stand
 * below the list whether or not the products have loaded.
 */
import { useNavigation } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";

import { navigate } from "@/core/navigation/navigate";
import { Base } from "@/ui/Base";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ScaleButton } from "@/ui/ScaleButton";

import { useCreateOrder } from "../orders/queries";
import { Panel, PanelPage } from "../shared/Panel";
import { GradientVoucher } from "./GradientVoucher";
import { voucherProductsQuery } from "./queries";
import { TermsPanel } from "./TermsPanel";
import type { VoucherProduct } from "./types";

export default function Buy() {
  const navigation = useNavigation();
  // `isLoadingError` is true only if the first load failed, so a failed refetch leaves the
  // products already shown in place without a notice.
  const { data: products, isLoadingError, error, refetch } = useQuery(voucherProductsQuery());
  const createOrder = useCreateOrder();

  // The payment screen takes the created order as its parameter, so navigation waits for the
  // mutation to succeed.
  function buy({ id, amount }: VoucherProduct) {
    // The payment may be sliding in already.
    if (!navigation.isFocused()) return;
    // The product's `amount` becomes the price and its `id` the `voucherProductId`.
    createOrder.mutate(
      { name: "레슨 이용권", type: "Voucher", price: amount, voucherProductId: id },
      { onSuccess: (order) => navigate(["PaymentNavigator", "PaymentOrder"], { order }) },
    );
  }

  return (
    <PanelPage>
      <Panel>
        <Base size={30} isBold>
          구매하실 이용권을 선택해주세요.
        </Base>
        {isLoadingError && <FailedNotice error={error} onRetry={() => void refetch()} />}
        {products?.map((product) => (
          <VoucherProductCard key={product.id} product={product} onPress={() => buy(product)} />
        ))}
      </Panel>
      <TermsPanel />
    </PanelPage>
  );
}

function VoucherProductCard(props: { product: VoucherProduct; onPress: () => void }) {
  return (
    <ScaleButton scale={0.98} onPress={props.onPress}>
      <GradientVoucher amount={props.product.amount} />
    </ScaleButton>
  );
}
