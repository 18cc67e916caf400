/*
 * Shows how an undelivered message is doing: nothing at first, a clock once sending takes long,
 * and a pair of retry and discard buttons in any state other than "sending". It keeps no record of
 * the delivery itself; the buttons hand the same `outgoing` entry back to the callbacks.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Drawing } from "@/ui/icons/Drawing";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import type { Outgoing } from "./outbox";
import { useIsSlow } from "./useIsSlow";

const retryIcon = [{ line: "M16.5 10A6.5 6.5 0 1 1 14.4 5.2M14.8 1.8V5.6H11" }];

interface DeliveryStateProps {
  outgoing: Outgoing;
  retry: (outgoing: Outgoing) => void;
  discard: (outgoing: Outgoing) => void;
}

/** Beside an unsent message: a clock when it takes long, retry and discard when it failed. */
export function DeliveryState({ outgoing, retry, discard }: DeliveryStateProps) {
  // The hook runs before the early returns because React needs the same hooks in the same order at
  // each render.
  const isSlow = useIsSlow(outgoing.state === "sending");

  if (outgoing.state === "sending") {
    // A message that goes out quickly shows no clock, which avoids a flicker beside each one sent.
    if (!isSlow) return null;
    return (
      <View aria-label="보내는 중">
        <SmallIcon type="time" fill={palette.gray700} />
      </View>
    );
  }
  // Each button's `hitSlop` leaves out the side facing the divider, so the enlarged touch areas of
  // retry and discard do not reach into each other.
  return (
    <View
      aria-label="보내지 못한 메시지"
      style={classes("flex-row rounded-25 bg-white overflow-hidden shadow1")}
    >
      <ScaleButton
        aria-label="다시 보내기"
        hitSlop={{ top: 12, bottom: 12, left: 12 }}
        onPress={() => retry(outgoing)}
        style={classes("w-60 h-50 flex-center")}
      >
        <Drawing
          shapes={retryIcon}
          grid={[20, 20]}
          width={vw(26)}
          height={vw(26)}
          color={palette.red}
        />
      </ScaleButton>
      <View style={classes("w-1 my-10 bg-gray500")} />
      <ScaleButton
        aria-label="삭제"
        hitSlop={{ top: 12, bottom: 12, right: 12 }}
        onPress={() => discard(outgoing)}
        style={classes("w-60 h-50 flex-center")}
      >
        <SmallIcon type="times" size={vw(18)} fill={palette.gray200} />
      </ScaleButton>
    </View>
  );
}
