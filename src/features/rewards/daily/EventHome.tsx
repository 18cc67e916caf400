import type { UseQueryResult } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { Loader } from "@/ui/loading/Loader";

import { Back } from "./Back";
import { KeyBoardBottomButtonView } from "./KeyBoardBottomButtonView";
import type { Ticker } from "./ticker";
import { VerticalBanner } from "./VerticalBanner";

/** Closes all screens of the event. */
export const goMissionHome = () => navigate(["Main", "Mission"]);

const bubble = [{ area: "M30 0H370A30 30 0 0 1 370 60H213L200 74L187 60H30A30 30 0 0 1 30 0Z" }];

interface EventHomeProps {
  /** Of the event's record. Until it is there, the button only waits for it or asks again. */
  query: UseQueryResult;
  ticker: Ticker;
  buttonText: string;
  /** Once today's turns are used up: switches the button off and stands above it. */
  doneNotice?: string;
  isAdLoading: boolean;
  onPress: () => void;
  onShare: () => void;
  children: ReactNode;
}

/** The first screen of a daily event: top bar, the event's own body, the winners and the button. */
export function EventHome({
  query,
  ticker,
  buttonText,
  doneNotice,
  isAdLoading,
  onPress,
  onShare,
  children,
}: EventHomeProps) {
  const isBusy = isAdLoading || query.isPending;
  const button = query.isLoadingError
    ? { text: "다시 시도", onPress: () => void query.refetch() }
    : { text: buttonText, onPress };

  return (
    <View style={classes("flex bg-slate50")}>
      <Back onBack={goMissionHome} share={onShare} />
      <KeyBoardBottomButtonView
        buttonText={isBusy ? <Loader size={vw(80)} /> : button.text}
        isActive={!isBusy && doneNotice === undefined}
        onPressNext={button.onPress}
      >
        <ScrollView bounces={false} contentContainerStyle={classes("f-1 align-center")}>
          {children}
        </ScrollView>
        <VerticalBanner {...ticker} />
        <View style={classes("h-90 align-center justify-flex-end pb-6")}>
          {doneNotice !== undefined && (
            <View>
              <Drawing
                shapes={bubble}
                grid={[400, 74]}
                width={vw(400)}
                height={vw(74)}
                color={palette.navy300}
              />
              <View style={classes("absolute w-full h-60 flex-center")}>
                <Base color={palette.white}>{doneNotice}</Base>
              </View>
            </View>
          )}
        </View>
      </KeyBoardBottomButtonView>
    </View>
  );
}
