/*
 * Claims the pin prize when the screen is shown and displays the amount from the answer. The
 * effect sends the claim while the screen is focused, both ids are truthy and no answer is held. A
 * failure brings up a button that sends the same claim by hand.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState } from "react";

import type { RootScreenProps } from "@/core/navigation/rootRoute";

import { goMissionHome } from "../daily/EventHome";
import { RoundButton } from "../daily/RoundButton";
import { giftPin } from "./pictures";
import { PrizePage } from "./PrizePage";
import { useClaimPins } from "./queries";
import type { RewardAnswer } from "./types";

export default function SecondChallengePin({ route }: RootScreenProps<"SecondChallengePin">) {
  const { eventIdx, sceIdx } = route.params;
  const isFocused = useIsFocused();
  const claim = useClaimPins();
  const [answer, setAnswer] = useState<RewardAnswer>();
  // Stays set during a retry, so the button remains in place to show that it is loading.
  const [hasFailed, setHasFailed] = useState(false);
  const isPaid = answer !== undefined;

  function claimPins() {
    claim.mutate(route.params, { onSuccess: setAnswer, onError: () => setHasFailed(true) });
  }

  const onShown = useEffectEvent(claimPins);
  useEffect(() => {
    // A failed claim changes none of the dependencies, so it is not repeated in a loop; losing and
    // regaining focus sends it again.
    if (isFocused && eventIdx && sceIdx && !isPaid) onShown();
  }, [isFocused, eventIdx, sceIdx, isPaid]);

  return (
    <PrizePage
      eventIdx={eventIdx}
      prize={`토브린 ${answer?.data?.rewardCount ?? ""}핀 당첨`}
      picture={giftPin}
      action={
        hasFailed &&
        !answer && (
          <RoundButton
            text="다시 시도"
            width={400}
            textSize={26}
            isLoading={claim.isPending}
            onPress={claimPins}
          />
        )
      }
      note={answer ? "적립된 핀은 [보유핀 내역보기]에서 확인할 수 있어요." : ""}
      onBack={goMissionHome}
    >
      <RoundButton isSecondary text="혜택 홈으로 가기" textSize={26} onPress={goMissionHome} />
    </PrizePage>
  );
}
