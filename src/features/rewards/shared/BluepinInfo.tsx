/*
 * Shows the member's pin balance and the pins about to lapse, with optional ways to the history
 * and the shop. On mounting it dispatches a request for the figures, then reads status and numbers
 * from the store's `bluepinInfo` slice and keeps no copy. A failure replaces the balance card with
 * a retry that dispatches the same request.
 */
import { useEffect } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { usePins } from "@/core/prompts/usePins";
import { BALANCE_FAILED, getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { useAppDispatch, useAppSelector } from "@/core/store/store";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { FailedSection } from "@/ui/lists/FailedSection";
import { CountUp } from "@/ui/loading/CountUp";
import { ScaleButton } from "@/ui/ScaleButton";
import { Touch } from "@/ui/Touch";

import { PinIcon } from "./PinIcon";

/**
 * The three extras are off unless asked for, so without props only the card appears. `canCharge`
 * has no effect while the failure notice stands in place of the card.
 */
interface BluepinInfoProps {
  goToHistory?: boolean;
  canCharge?: boolean;
  showWarning?: boolean;
}

const arrow = [{ line: "M3.5 1L8.5 6L3.5 11" }];

/** The pins that the member holds, and how many of them lapse this week. */
export function BluepinInfo({ goToHistory, canCharge, showWarning }: BluepinInfoProps) {
  const dispatch = useAppDispatch();
  // Selects the status alone, so that a change of the numbers renders `Balance` again but does not
  // by itself render this component.
  const status = useAppSelector((state) => state.bluepinInfo.status);

  // `void` discards what dispatch returns, because React accepts only a cleanup function or
  // undefined from an effect. The dispatch function of a store is stable, so this runs on mounting
  // and not on each render.
  useEffect(() => void dispatch(getBluePinInfo()), [dispatch]);

  return (
    <View style={classes("gap-20")}>
      {goToHistory && (
        <Touch
          hitSlop={12}
          style={classes("align-self-flex-end flex-row align-center gap-15")}
          onPress={() => navigate("BluepinHistory")}
        >
          <Base size={30}>내역보기</Base>
          <Drawing shapes={arrow} grid={[12, 12]} width={vw(18)} height={vw(18)} color="black" />
        </Touch>
      )}
      {status === "failed" ? (
        <View style={classes("bg-white rounded-40")}>
          <FailedSection onRetry={() => dispatch(getBluePinInfo())}>{BALANCE_FAILED}</FailedSection>
        </View>
      ) : (
        <Balance canCharge={canCharge} />
      )}
      {showWarning && (
        <Base size={26} color={palette.red} style={classes("ml-20")}>
          ※ 무료핀은 획득일로부터 45일 이후 소멸됩니다.
        </Base>
      )}
    </View>
  );
}

/**
 * Reads the numbers itself instead of taking them as props. The parent unmounts it on a failure,
 * so its counters mount anew once a retry changes the status.
 */
function Balance({ canCharge }: Pick<BluepinInfoProps, "canCharge">) {
  const { totalBalance, weekExpiredPin } = useAppSelector((state) => state.bluepinInfo);
  return (
    <View style={classes("bg-white rounded-40 py-25 px-40 gap-25")}>
      <View style={classes("h-70 flex-row align-center")}>
        <PinIcon height={34} />
        <Base size={30} style={classes("ml-10 mr-auto")}>
          보유핀
        </Base>
        <Figure count={totalBalance} testID="held-pins" />
        {canCharge && (
          <ScaleButton
            style={classes("ml-20 w-150 h-70 rounded-35 flex-center bg-blue")}
            onPress={() => navigate("PointShop")}
          >
            <Base size={26} color={palette.white}>
              충전하기
            </Base>
          </ScaleButton>
        )}
      </View>
      <View style={classes("h-1 bg-gray100")} />
      <View style={classes("h-70 flex-row align-center justify-between")}>
        <Base size={30}>이번주 소멸예정</Base>
        <Figure count={weekExpiredPin} testID="lapsing-pins" />
      </View>
    </View>
  );
}

/**
 * `usePins` serves only as the sign that the balance is known; the number shown is `count`. The
 * comparison with undefined lets a balance of 0 count as known. Until then the unit stands alone,
 * so that no number is shown which might be taken for the real one, and the counter mounts only
 * afterwards.
 */
function Figure({ count, testID }: { count: number; testID: string }) {
  const isKnown = usePins() !== undefined;
  return (
    <Base size={36} isBold testID={testID}>
      {isKnown && <CountUp max={count} />}
      <Base size={26} isBold>
        개
      </Base>
    </Base>
  );
}
