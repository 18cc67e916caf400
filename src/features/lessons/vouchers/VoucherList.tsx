/*
 * Lists the member's vouchers as small cards, with a button to the purchase page in the footer.
 * The query decides among a failure notice, the cards and an empty notice, while the button stays
 * in every case. A card opens the detail page and passes its voucher along.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { BigIcon } from "@/ui/icons/BigIcon";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ScaleButton } from "@/ui/ScaleButton";

import { LessonButton } from "../shared/LessonButton";
import { Panel, PanelPage } from "../shared/Panel";
import { GradientVoucher } from "./GradientVoucher";
import { vouchersQuery } from "./queries";
import { stateOf } from "./state";
import type { Voucher } from "./types";

/**
 * Needs nothing from the component, so it stands outside and is the same function on every render.
 */
const toShop = () => navigate(["VoucherNavigator", "Buy"]);

export function VoucherList() {
  // `vouchers` is undefined during the first load and after it fails. The empty notice asks for a
  // length of exactly 0, so it never shows in place of a list that has not arrived.
  const { data: vouchers, isLoadingError, error, refetch } = useQuery(vouchersQuery());
  return (
    <PanelPage footer={<LessonButton text="이용권 구매하기" onPress={toShop} />}>
      {isLoadingError && <FailedNotice error={error} onRetry={() => void refetch()} />}
      {vouchers?.map((voucher) => (
        <VoucherCard key={voucher.id} voucher={voucher} />
      ))}
      {vouchers?.length === 0 && (
        <Panel look="align-center gap-10 py-100">
          <BigIcon type="lane-type" size={vw(240)} fill={palette.gray200} />
          <Base size={28} isBold color={palette.gray200}>
            구매한 이용권이 없습니다
          </Base>
          <Base size={26} color={palette.gray200}>
            구매후 나에게 맞는 레슨을 시작해보세요
          </Base>
        </Panel>
      )}
    </PanelPage>
  );
}

/**
 * The balance drives the gray face, the state and the sum. With 40,000 left of 100,000 the card
 * keeps its colours, reads 사용중 and shows what is left beside the full amount on its face; at 0 it
 * turns gray and reads 사용완료.
 */
function VoucherCard({ voucher }: { voucher: Voucher }) {
  // The detail page reads only the id from this voucher and loads the rest itself.
  return (
    <ScaleButton scale={0.98} onPress={() => navigate(["VoucherNavigator", "Detail"], { voucher })}>
      <Panel look="flex-row align-center">
        <View style={classes("w-360")}>
          <GradientVoucher isSmall amount={voucher.amount} isUsedUp={voucher.balance === 0} />
        </View>
        <View style={classes("flex align-flex-end gap-8")}>
          <Base size={28} isBold>
            {stateOf(voucher)}
          </Base>
          <Base size={30}>{`${KrCurrency(voucher.balance)}원`}</Base>
        </View>
      </Panel>
    </ScaleButton>
  );
}
