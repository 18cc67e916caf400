/*
 * Lays out the congratulation page: the prize, a picture that pops in with an optional action over
 * it, a note and a row of buttons. The caller supplies all of these and decides what the prize is
 * and what the buttons do. The page itself only reads the event, which it needs for sharing.
 */
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";
import Animated from "react-native-reanimated";

import { useBackButton } from "@/core/navigation/useBackButton";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";

import { Back } from "../daily/Back";
import { popIn } from "../daily/popIn";
import { useEventQuery } from "../daily/useEventQuery";
import { Artwork } from "./Artwork";
import type { Picture } from "./pictures";
import { secondChallengeQuery } from "./queries";
import { shareChallenge } from "./shareChallenge";

interface PrizePageProps {
  eventIdx: Id;
  /**
   * Shown as the heading just as it comes, so it must already be worded for display.
   */
  prize: string;
  picture: Picture;
  /** Stands over the lower part of the picture. */
  action?: ReactNode;
  note: string;
  /**
   * Called from `Back` only; the device's back button has a handler of its own.
   */
  onBack: () => void;
  /** The buttons at the bottom. */
  children: ReactNode;
}

/** Announces the gift of a hit. */
export function PrizePage({
  eventIdx,
  prize,
  picture,
  action,
  note,
  onBack,
  children,
}: PrizePageProps) {
  // May still be undefined when the page appears. Nothing waits for it, as the prize comes through
  // the props; `shareChallenge` has to accept an event that is not there yet.
  const { data: event } = useEventQuery(secondChallengeQuery(eventIdx));
  // The handler does nothing, so the device's back button does not run `onBack`.
  useBackButton(() => undefined);

  return (
    <View style={classes("flex bg-slate50")}>
      <Back onBack={onBack} share={() => shareChallenge(eventIdx, event)} />
      <ScrollView bounces={false} contentContainerStyle={classes("f-1 px-60 pb-100")}>
        <View style={classes("f-1 flex-center pb-80")}>
          <Base size={34} isBold>
            축하드려요!
          </Base>
          <Base role="heading" size={40} isBold color={palette.blue} style={classes("mt-10 mb-40")}>
            {prize}
          </Base>
          <View style={classes("align-center")}>
            <Animated.View style={popIn}>
              <Artwork picture={picture} />
            </Animated.View>
            <View style={classes("absolute bottom-35")}>{action}</View>
          </View>
          <Base color="#797979" style={classes("mt-30 nh-36 text-center")}>
            {note}
          </Base>
        </View>
        <View style={classes("flex-row justify-space-between")}>{children}</View>
      </ScrollView>
    </View>
  );
}
