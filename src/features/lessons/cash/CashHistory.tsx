/*
 * Shows the member's lesson cash, with the balance above a list of credits and deductions. The two
 * queries are independent: the history decides whether the page appears, while the balance only
 * fills the header. A failed balance therefore gets its own retry there and leaves the list
 * usable.
 */
import { useQuery } from "@tanstack/react-query";
import dayjs from "dayjs";
import { FlatList, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { ring } from "@/ui/icons/shapes";
import { FailedSection } from "@/ui/lists/FailedSection";

import { EmptyNotice } from "../shared/EmptyNotice";
import { PendingPage } from "../shared/PendingPage";
import type { LessonCashEntry } from "../types";
import { cashBalanceQuery, cashHistoryQuery } from "./queries";

/**
 * On the 80 by 80 grid the note spans x 6 to 74 and y 20 to 60, and the two short strokes mirror
 * each other about x 40.
 */
const banknote = [{ line: `M6 20H74V60H6Z${ring(40, 40, 10)}M16 40H20M60 40H64` }];

export default function CashHistory() {
  const history = useQuery(cashHistoryQuery());
  const balance = useQuery(cashBalanceQuery());

  // An empty array is truthy and passes, which is how ListEmptyComponent gets its turn. Data from
  // an earlier load also passes when a refetch fails.
  if (!history.data) return <PendingPage query={history} />;
  return (
    <FlatList
      data={history.data}
      style={classes("bg-sky100")}
      contentContainerStyle={classes("px-30 pb-80 gap-16")}
      renderItem={({ item }) => <CashCard cash={item} />}
      ListHeaderComponent={
        balance.isLoadingError ? (
          <FailedSection onRetry={() => void balance.refetch()}>
            레슨 캐쉬를 불러오지 못했습니다.
          </FailedSection>
        ) : (
          <View style={classes("align-flex-end py-30 px-10 gap-4")}>
            <Base size={26} color={palette.stone700}>
              레슨 캐쉬
            </Base>
            <Base size={56} isBold color={palette.blue}>
              {balance.isSuccess ? `${KrCurrency(balance.data)}원` : " "}
            </Base>
          </View>
        )
      }
      ListEmptyComponent={
        <EmptyNotice text="캐쉬 적립 / 차감 내역이 없습니다.">
          <Drawing
            shapes={banknote}
            grid={[80, 80]}
            width={vw(96)}
            height={vw(96)}
            color={palette.blue}
          />
        </EmptyNotice>
      }
    />
  );
}

/**
 * An entry may be null. The empty object lets such a card render with blank fields instead of
 * throwing.
 */
function CashCard({ cash }: { cash: LessonCashEntry | null }) {
  const { createdAt, description, memo, typePlusMinus, amount } = cash ?? {};
  // Anything but "plus", a missing type included, is shown as a deduction in red.
  const isCredit = typePlusMinus === "plus";
  return (
    <View style={classes("flex-row align-center gap-24 p-28 rounded-24 bg-white")}>
      <Base size={22} isBold color={palette.stone700} style={classes("lh-36")}>
        {createdAt ? dayjs(createdAt).format("YYYY-MM-DD\nHH:mm") : ""}
      </Base>
      <View style={classes("flex gap-4")}>
        <Base size={26} isBold>
          {description}
        </Base>
        {!!memo && <Base color={palette.stone700}>{memo}</Base>}
      </View>
      <View style={classes("align-flex-end gap-4")}>
        <Base color={isCredit ? palette.blue : palette.red}>{isCredit ? "적립" : "차감"}</Base>
        <Base size={28} isBold>
          {typeof amount === "number" && KrCurrency(amount)}원
        </Base>
      </View>
    </View>
  );
}
