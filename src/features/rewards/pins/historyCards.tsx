/*
 * Renders the cards of the pin history and the notice for an empty list. Each history card
 * translates its own kind of statement into the props of one shared row, which alone decides how
 * dates, amounts, strikes and end labels look. A refunded charge uses that row twice, once for the
 * purchase and once for its return.
 */
import dayjs from "dayjs";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

import type {
  BluepinEndType,
  BluepinPaymentStatement,
  BluepinRewardStatement,
  BluepinUsageStatement,
} from "../types";
import { RefundDrawing, TicketDrawing, WalletDrawing } from "./drawings";

const CARD = "mx-30 mt-30 p-40 rounded-40 bg-white";

/**
 * The Record type demands an entry for each end type, so a new one cannot be forgotten here. The
 * undefined of "yet" leaves the row without an end label, which also keeps its count black instead
 * of gray.
 */
const endLabels: Record<BluepinEndType, string | undefined> = {
  use: "사용완료",
  period: "사용기한 만료",
  refund: "회수",
  yet: undefined,
};

export function ChargeHistoryCard({ historyInfo }: { historyInfo: BluepinPaymentStatement }) {
  const { createdAt, paidPin, price, refundedAt } = historyInfo;
  // Made a real boolean because `isRefunded && ...` below renders its left side when that is 0,
  // and React Native rejects bare text inside a View.
  const isRefunded = Boolean(historyInfo.isRefunded);
  // Shared by both rows, so the refund repeats the name, price and pin count of the purchase; only
  // the time, the end label and the strikes differ.
  const charge = { name: "핀 충전", price, pins: paidPin };

  return (
    <View style={classes(CARD)}>
      <Statement {...charge} time={createdAt} isVoid={isRefunded} isCountStruck={isRefunded} />
      {isRefunded && (
        <View style={classes("mt-30 pt-30 border-top-1 border-gray flex-row align-center gap-30")}>
          <RefundDrawing />
          <View style={classes("flex")}>
            <Statement {...charge} time={refundedAt} end="환불완료" />
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * Each variant types the other's prop as undefined, so exactly one statement is given. This is
 * what lets the test of `freeHistory` narrow `paidHistory` to a statement in the other branch.
 */
type HistoryCardProps =
  | { freeHistory: BluepinRewardStatement; paidHistory?: undefined }
  | { freeHistory?: undefined; paidHistory: BluepinUsageStatement };

/**
 * The two strikes of a free statement differ: "refund" strikes both columns, "use" and "period"
 * strike only the count, and "yet" strikes nothing. A usage statement gets no strike and no end
 * label.
 */
export function HistoryCard({ freeHistory, paidHistory }: HistoryCardProps) {
  return (
    <View style={classes(CARD)}>
      {freeHistory ? (
        <Statement
          time={freeHistory.createdAt}
          name={freeHistory.rewardName}
          pins={freeHistory.originalRewardPin}
          end={endLabels[freeHistory.endType]}
          isVoid={freeHistory.endType === "refund"}
          isCountStruck={freeHistory.endType !== "yet"}
        />
      ) : (
        <Statement
          time={paidHistory.usageDate}
          name={paidHistory.missionTitle}
          pins={paidHistory.usagePin}
        />
      )}
    </View>
  );
}

interface StatementProps {
  time?: string | null;
  name: string;
  /** In won. */
  price?: number;
  pins: number;
  /** What became of the pins. */
  end?: string;
  /** It was taken back: the left column is struck through. */
  isVoid?: boolean;
  isCountStruck?: boolean;
}

function Statement({ time, name, price, pins, end, isVoid, isCountStruck }: StatementProps) {
  const struck = (isStruck?: boolean) => classes(isStruck ? "text-line-through" : "");

  // A missing time gives an empty text, since dayjs(undefined) would show the present moment. The
  // price is compared with undefined, so a price of 0 still gets its line.
  return (
    <View style={classes("flex-row align-center gap-40")}>
      <View style={classes("flex gap-10")}>
        <Base size={30} color={palette.green} style={struck(isVoid)}>
          {time ? dayjs(time).format("YYYY.MM.DD HH:mm") : ""}
        </Base>
        <Base size={30} numberOfLines={2} style={struck(isVoid)}>
          {name}
        </Base>
        {price !== undefined && (
          <Base size={30} isBold style={struck(isVoid)}>
            {KrCurrency(price)}원
          </Base>
        )}
      </View>
      <View style={classes("align-flex-end")}>
        <Base
          size={30}
          isBold
          color={end ? palette.gray700 : palette.black}
          style={struck(isCountStruck)}
        >
          {KrCurrency(pins)}개
        </Base>
        {end ? <Base color={palette.red}>{end}</Base> : null}
      </View>
    </View>
  );
}

interface HistoryListEmptyProps {
  content: string;
  actionContent: string;
  onPress: () => void;
  isTypePaid?: boolean;
  /** A "bg-" class. */
  btnBgColor?: string;
}

/**
 * `isTypePaid` chooses the ticket, otherwise the wallet is drawn. The button's label is white
 * whatever `btnBgColor` is, so the class passed must be a ground on which white can be read.
 */
export function HistoryListEmpty({
  content,
  actionContent,
  onPress,
  isTypePaid = false,
  btnBgColor = "bg-blue",
}: HistoryListEmptyProps) {
  return (
    <View style={classes("m-30 p-80 rounded-40 align-center bg-white")}>
      {isTypePaid ? <TicketDrawing /> : <WalletDrawing />}
      <Base size={30} style={classes("my-30")}>
        {content}
      </Base>
      <ScaleButton style={classes(`mt-20 px-40 py-20 rounded-50 ${btnBgColor}`)} onPress={onPress}>
        <Base color={palette.white}>{actionContent}</Base>
      </ScaleButton>
    </View>
  );
}
