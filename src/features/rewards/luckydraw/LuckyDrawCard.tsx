/*
 * Shows three face-down choices for a lucky draw and turns a press on one of them into a draw
 * request. The picture pressed has no part in the request: the reward comes back from the server
 * and goes on to LuckyDrawCardPick with the id that was sent. Leaving goes through the cancel
 * dialog.
 */
import { useIsFocused } from "@react-navigation/native";
import { useState } from "react";
import { TouchableOpacity, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useBackButton } from "@/core/navigation/useBackButton";
import { classes } from "@/core/styles";
import { randomUUID } from "@/platform/uuid";
import { Base } from "@/ui/Base";

import { Back } from "../daily/Back";
import { CancelDialog } from "../daily/dialogs";
import { useEventQuery } from "../daily/useEventQuery";
import { Card } from "./Card";
import { threeRandomCards } from "./cardShow";
import { luckyDrawQuery, useDrawCard } from "./queries";

export default function LuckyDrawCard({ route }: RootScreenProps<"LuckyDrawCard">) {
  const { eventIdx } = route.params;
  const isFocused = useIsFocused();
  const { data: event } = useEventQuery(luckyDrawQuery(eventIdx));
  const draw = useDrawCard(eventIdx);
  // The initializer runs once, so the three distinct cards stay the same through later renders.
  const [cards] = useState(threeRandomCards);
  // Kept in state so that pressing again after a failed first draw sends the same id.
  const [firstDrawId, setFirstDrawId] = useState(randomUUID);
  const [isCancelling, setIsCancelling] = useState(false);
  useBackButton(() => undefined);

  function pick() {
    // With a count of 0 the kept id is sent. With any other count, or before the record has come,
    // each press makes a new id.
    draw.mutate(event?.todayDrawCount === 0 ? firstDrawId : randomUUID(), {
      onSuccess(rewardPin, uniqueId) {
        // This screen stays open for the next draw, which after midnight is a first one again.
        setFirstDrawId(randomUUID());
        // The dialog can be opened while the request is pending, and must not be waiting when the
        // member returns here.
        setIsCancelling(false);
        navigate("LuckyDrawCardPick", { eventIdx, uniqueId, rewardPin });
      },
    });
  }

  function leave() {
    setIsCancelling(false);
    navigate("LuckyDraw", { eventIdx });
  }

  return (
    <View style={classes("flex bg-slate50")}>
      <Back onBack={() => setIsCancelling(true)} />
      <View style={classes("flex flex-center pb-280")}>
        <Base size={30} color="#797979">
          오늘의 행운은?
        </Base>
        <Base role="heading" size={42} isBold style={classes("mt-16 text-center lh-58")}>
          {"마음에 드는 카드 1장을\n뽑아주세요!"}
        </Base>
        <View style={classes("w-full mt-90 px-30 flex-row justify-between")}>
          {cards.map((card, index) => (
            <TouchableOpacity
              key={card}
              role="button"
              aria-label={`${index + 1}번 카드`}
              activeOpacity={0.5}
              disabled={draw.isPending || !isFocused}
              onPress={pick}
            >
              <Card card={card} />
            </TouchableOpacity>
          ))}
        </View>
      </View>
      <CancelDialog
        isVisible={isCancelling}
        title="뽑기 취소"
        stayText="이어서 뽑기"
        onLeave={leave}
        onStay={() => setIsCancelling(false)}
      />
    </View>
  );
}
