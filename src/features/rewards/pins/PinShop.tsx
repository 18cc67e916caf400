/*
 * Shows a signed-in member the pin balance and two ways to earn pins for free: the attendance
 * screen and the mission tab. Nothing is sold here, as the closing note tells the member. The
 * screen fetches nothing itself; the balance is left to BluepinInfo, and each Way only navigates.
 */
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

import { BluepinInfo } from "../shared/BluepinInfo";
import { CalendarDrawing, GiftDrawing, PinsDrawing } from "./drawings";

/** The balance, and the ways to get more. */
export function PinShop() {
  const user = useMemberGuard("로그인 후 이용해주세요.");
  // The guard is a hook, so it has to run before this early return. Without a member nothing is
  // drawn, the balance included.
  if (!user) return null;

  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={classes("p-30 pb-90")}>
      <BluepinInfo goToHistory showWarning />
      <View style={classes("mt-40 rounded-40 bg-white overflow-hidden")}>
        <View style={classes("h-260 pl-40 justify-center bg-blue")}>
          <View style={classes("absolute right-0 top-0")}>
            <PinsDrawing />
          </View>
          <Base size={36} isBold color={palette.white} style={classes("lh-50")}>
            {"매일매일\n무료로 핀을 모아요"}
          </Base>
        </View>
        <Way
          picture={<CalendarDrawing />}
          title="출석체크"
          text="하루 한 번, 도장 찍고 핀 받기"
          onPress={() => navigate("Attendance")}
        />
        <View style={classes("h-1 mx-40 bg-gray100")} />
        <Way
          picture={<GiftDrawing />}
          title="오늘의 무료핀"
          text="영상 보기와 이벤트로 핀 받기"
          onPress={() => navigate(["Main", "Mission"])}
        />
      </View>
      <Base size={24} color={palette.stone700} style={classes("mt-20 ml-20")}>
        ※ 지금은 핀을 구매할 수 없어요.
      </Base>
    </ScrollView>
  );
}

/**
 * The picture arrives as a finished element, so the row does not need to know which drawing it
 * shows.
 */
interface WayProps {
  picture: ReactNode;
  title: string;
  text: string;
  onPress: () => void;
}

/**
 * The whole row is the button. The pill at its end looks like one but has no press handler of its
 * own, so a press anywhere on the row does the same thing.
 */
function Way({ picture, title, text, onPress }: WayProps) {
  return (
    <ScaleButton
      scale={0.98}
      style={classes("flex-row align-center gap-24 px-40 py-32")}
      onPress={onPress}
    >
      {picture}
      <View style={classes("flex gap-4")}>
        <Base size={30} isBold>
          {title}
        </Base>
        <Base size={24} color={palette.stone700}>
          {text}
        </Base>
      </View>
      <View style={classes("px-24 h-60 rounded-30 flex-center bg-sky600")}>
        <Base size={24} isBold color={palette.blue}>
          받기
        </Base>
      </View>
    </ScaleButton>
  );
}
