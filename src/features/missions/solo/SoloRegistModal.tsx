/*
 * Asks the member to confirm the chosen games and sends them as an entry. It shows their average
 * and sum, the price in pins and the balance, and unlocks its button once the member agrees and
 * has enough pins. The figures on display are a kept copy, while sending uses the current choice,
 * which may have become invalid since the sheet opened. The sheet closes after success and failure
 * alike, and only a success reaches onComplete.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { PinBalanceRow } from "@/core/prompts/PinBalanceRow";
import { PinConsent } from "@/core/prompts/PinConsent";
import { usePins } from "@/core/prompts/usePins";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { useAppDispatch } from "@/core/store/store";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { BottomModal } from "@/ui/modals/BottomModal";
import { ScaleButton } from "@/ui/ScaleButton";

import { PinMark } from "../shared/drawings";
import type { MissionInfo } from "../types";
import { useRegistSolo } from "./queries";
import { GAMES_PER_ENTRY, getAverage, getSum, UNAVAILABLE } from "./rules";
import type { SoloPracticeGame, SoloRegistResult } from "./types";

interface SoloRegistModalProps {
  mission: MissionInfo;
  /**
   * The current choice of the parent. Only a list of exactly GAMES_PER_ENTRY games is sent.
   */
  records: SoloPracticeGame[];
  isVisible: boolean;
  onCancel: () => void;
  onComplete: (result: SoloRegistResult) => void;
}

/** The sheet that confirms an entry and sends it. */
export function SoloRegistModal(props: SoloRegistModalProps) {
  const { mission, records, isVisible, onCancel, onComplete } = props;
  const dispatch = useAppDispatch();
  // An unknown balance counts as 0, which keeps the button locked for a contest that costs pins.
  const balance = usePins() ?? 0;
  const [isAgreed, setAgreed] = useState(false);
  const registering = useRegistSolo(mission.id);

  // Loads the balance when the sheet is mounted, not each time it becomes visible.
  useEffect(() => {
    dispatch(getBluePinInfo());
  }, [dispatch]);

  const isChosen = records.length === GAMES_PER_ENTRY;
  // An entry clears the choice, and the sheet keeps its figures while it slides away.
  const [shown, setShown] = useState(records);
  // Setting state during render makes React render again at once, so old figures never reach the
  // screen. Comparing sums ends this after one round, even if the parent passes a new array each
  // time. Two choices with an equal sum also have an equal average, so nothing on display would
  // differ.
  if (isChosen && getSum(records) !== getSum(shown)) setShown(records);

  const average = getAverage(shown);
  // The sheet stays drawn while it slides away, so isVisible keeps a late tap from sending. The
  // pending check does the same for a second tap during the request.
  const canJoin = isVisible && isAgreed && balance >= mission.needBluepin && !registering.isPending;

  function onRegistSolo() {
    if (isChosen) registering.mutate(records, { onSuccess: onComplete, onSettled: onCancel });
    else {
      // Entered since the sheet has opened: by another phone, or by a try whose answer was lost.
      flash(UNAVAILABLE);
      onCancel();
    }
  }

  function charge() {
    // Nothing else here hides the sheet on this way out, so without this call it would still be
    // open behind the shop.
    onCancel();
    navigate("PointShop");
  }

  return (
    <BottomModal isVisible={isVisible} onCancel={onCancel} label="참가">
      <View style={classes("px-40 pt-56 pb-36")}>
        <Base size={40} isBold numberOfLines={2}>
          <Base size={40} isBold color={palette.blue}>
            {mission.title}
          </Base>
          에
        </Base>
        <Base size={40} isBold>
          참가하시겠습니까?
        </Base>
        <Base size={32} style={classes("mt-24")}>
          <Base size={56} isBold color={scoreColor(average)}>
            {average}
          </Base>
          {` / ${getSum(shown)}`}
        </Base>
        <View
          style={classes("flex-row align-center gap-12 h-100 my-24 border-bottom-2 border-gray")}
        >
          <Base size={32} isBold style={classes("flex")}>
            1회
          </Base>
          <Base size={32} isBold>
            {mission.needBluepin}개
          </Base>
          <PinMark />
        </View>
        <PinBalanceRow needed={mission.needBluepin} onCharge={charge} />
        <View style={classes("my-20")}>
          <PinConsent
            isChecked={isAgreed}
            onChange={setAgreed}
            text={"참가후 기록의 수정,삭제와 사용된 핀의 환불은 불가합니다.\n이에 동의합니다."}
          />
        </View>
        <ScaleButton
          disabled={!canJoin}
          style={classes(`h-100 rounded-50 flex-center ${canJoin ? "bg-red" : "bg-gray600"}`)}
          onPress={onRegistSolo}
        >
          <Base size={30} isBold color={palette.white}>
            참가하기
          </Base>
        </ScaleButton>
      </View>
    </BottomModal>
  );
}
