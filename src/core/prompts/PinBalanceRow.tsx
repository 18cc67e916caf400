/*
 * Draws one row with a label, a pin count and a charge button, from two readings of the
 * bluepinInfo slice: its status and the balance that usePins takes from it. A failed status
 * replaces the whole row with a message and a retry that dispatches getBluePinInfo again. What
 * charging does is left to the caller through onCharge.
 */
import { View } from "react-native";

import { Base } from "@/ui/Base";
import { RetryButton } from "@/ui/lists/RetryButton";
import { ScaleButton } from "@/ui/ScaleButton";

import { palette } from "../palette";
import { BALANCE_FAILED, getBluePinInfo } from "../store/slices/bluepinInfo";
import { useAppDispatch, useAppSelector } from "../store/store";
import { classes } from "../styles";
import { usePins } from "./usePins";

interface PinBalanceRowProps {
  label?: string;
  /** The price, in pins. */
  needed: number;
  onCharge: () => void;
}

/** In a purchase sheet: the member's pins or how many are missing, and the way to the pin shop. */
export function PinBalanceRow({ label = "마이핀", needed, onCharge }: PinBalanceRowProps) {
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector((state) => state.bluepinInfo.status === "failed");
  const balance = usePins();
  // An unknown balance is not short: the row then shows neither number nor warning. With needed
  // 500, a balance of 300 shows the missing 200 in red, while a balance of 500 is enough and shows
  // 500 in black.
  const isShort = balance !== undefined && balance < needed;
  const row = classes("flex-row align-center gap-14 h-110 pl-30 pr-20 rounded-20 bg-slate50");

  if (hasFailed)
    return (
      <View style={row}>
        <Base size={24} style={classes("flex")}>
          {BALANCE_FAILED}
        </Base>
        <RetryButton onPress={() => dispatch(getBluePinInfo())} />
      </View>
    );
  return (
    <View style={row}>
      <Base size={24} style={classes("mr-auto")}>
        {label}
      </Base>
      {isShort && (
        <Base size={22} color={palette.red}>
          핀이 부족합니다.
        </Base>
      )}
      {balance !== undefined && (
        <Base size={30} isBold color={isShort ? palette.red : palette.black}>
          {isShort ? needed - balance : balance}개
        </Base>
      )}
      <ScaleButton style={classes("w-150 h-70 rounded-35 flex-center bg-blue")} onPress={onCharge}>
        <Base size={24} color={palette.white}>
          충전하기
        </Base>
      </ScaleButton>
    </View>
  );
}
