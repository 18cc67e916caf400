/*
 * Offers a choice between editing all scores and recording one's own, in a modal layer opened by a
 * pill. A single state runs the cycle: "closed" shows the pill, "open" shows the layer, and
 * "leaving" shows neither while the next screen comes in. A timer leads from "leaving" back to
 * "closed", so the pill is there again on return.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";

import { haptics } from "@/core/haptics";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { gameIds } from "@/features/meetups/queries";
import { FloatingPill } from "@/features/meetups/shared/FloatingPill";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { ModalLayer } from "@/ui/modals/ModalLayer";
import { ScaleButton } from "@/ui/ScaleButton";

import type { GameIds } from "../types";

/** The pill stays away so long while the chosen screen slides in. */
const LEAVING_TIME = 1000;

/** Without a layer of their own, Chromium paints the backdrop twice around the buttons. */
const ownLayer = { backfaceVisibility: "hidden" } as const;

/** Opens either everybody's scores or the member's own. */
export function ToggleRecordButton({ clubId, gameId }: GameIds) {
  // One value instead of two flags, so the pill and the layer cannot be visible together.
  const [state, setState] = useState<"closed" | "open" | "leaving">("closed");
  const close = () => setState("closed");

  useEffect(() => {
    if (state !== "leaving") return;
    const timer = setTimeout(() => setState("closed"), LEAVING_TIME);
    // Clears the timer when the state changes or the button unmounts, so a late tick cannot close
    // a layer that was opened since.
    return () => clearTimeout(timer);
  }, [state]);

  function tapTo(next: typeof state) {
    void haptics.impact("light");
    setState(next);
  }

  // The state changes before the navigation, so the layer is on its way out when the next screen
  // arrives. This screen takes the ids as `gameIds` shapes them, while the one for the own record
  // takes them as they are.
  function recordAll() {
    tapTo("leaving");
    navigate(["GamesNavigation", "Record"], gameIds(clubId, gameId));
  }

  function recordOwn() {
    setState("leaving");
    navigate(["GamesNavigation", "RecordSelf"], { clubId, gameId });
  }

  // The back action and a tap on the backdrop close without a haptic tick; the pill and the close
  // button go through `tapTo` and give one.
  return (
    <>
      {state === "closed" && <FloatingPill text="등록 / 수정" onPress={() => tapTo("open")} />}
      <ModalLayer
        label="기록 입력"
        isVisible={state === "open"}
        dim={0.3}
        duration={200}
        style={classes("justify-flex-end align-center pb-160")}
        onBack={close}
        onBackdropPress={close}
      >
        <View style={[classes("align-center gap-20"), ownLayer]}>
          <FloatingPill text="전체 수정" from="blue" to="blue" onPress={recordAll} />
          <FloatingPill text="나의 기록" from="red" to="red" onPress={recordOwn} />
          <ScaleButton
            aria-label="닫기"
            style={classes("w-90 h-90 rounded-45 flex-center bg-black")}
            onPress={() => tapTo("closed")}
          >
            <DefaultIcon type="times" size={vw(34)} fill={palette.white} />
          </ScaleButton>
        </View>
      </ModalLayer>
    </>
  );
}
