import type { StackScreenProps } from "@react-navigation/stack";
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";

import bowled from "@/assets/animations/bowled.json";
import { navigate, replace } from "@/core/navigation/navigate";
import { useBackButton } from "@/core/navigation/useBackButton";
import { classes } from "@/core/styles";
import { Checkout } from "@/platform/checkout/Checkout";
import type { GatewayResponse } from "@/platform/checkout/types";
import { Animation } from "@/ui/Animation";
import { Base } from "@/ui/Base";
import { leave } from "@/ui/headers/back";
import { Logo } from "@/ui/icons/drawings";
import { useHasLasted } from "@/ui/loading/useHasLasted";
import { useBottomInset } from "@/ui/modals/useBottomInset";

import type { LeagueStackRoutes } from "../routes";
import { LeaguePayCompleteModal } from "./LeaguePayCompleteModal";
import { LOADING_MS } from "./loading";
import { LoadingAnimation } from "./LoadingAnimation";
import { useSettlement } from "./queries";

type Step = "checkout" | "processing" | "complete" | "left";

export default function PaymentDetail({
  route,
  navigation,
}: StackScreenProps<LeagueStackRoutes, "PaymentDetail">) {
  const { paymentData, leagueId, groupId, final } = route.params;
  const [step, setStep] = useState<Step>("checkout");
  const hasLoaded = useHasLasted(LOADING_MS);
  const settlement = useSettlement(leagueId);
  const inset = useBottomInset();

  // Once it is paid, no way leads back to the choice of a method.
  useBackButton(() => {}, step === "processing");
  useEffect(() => {
    navigation.setOptions({ headerShown: step !== "processing" });
    if (step !== "checkout") navigation.setOptions({ gestureEnabled: false });
  }, [navigation, step]);

  function report(paymentLog: GatewayResponse) {
    settlement.mutate(
      { paymentLog, method: paymentData.pay_method, final: final || undefined },
      {
        onSuccess: () => setStep("processing"),
        onError: () => navigation.isFocused() && leave(navigation),
      },
    );
  }

  /** The entrants take the place of both payment screens and of the one that ordered. */
  function onPressComplete() {
    // A second tap would close two screens more.
    if (step !== "complete" || !navigation.isFocused()) return;
    setStep("left");
    navigation.pop(2);
    replace(["LeagueNavigation", "Join"], { leagueId, groupId });
  }

  function goHome() {
    setStep("left");
    navigate("Main");
  }

  if (step === "processing") return <Processing onEnd={() => setStep("complete")} />;
  return (
    <View style={[classes("flex bg-white"), { paddingBottom: inset }]}>
      {!hasLoaded && <LoadingView />}
      {hasLoaded && step === "checkout" && (
        <Checkout
          service="payment"
          request={paymentData}
          label="결제"
          loading={<LoadingView />}
          onResult={report}
        />
      )}
      <LeaguePayCompleteModal
        isVisible={step === "complete"}
        title="참가완료!"
        cancel={{ text: "홈으로", onPress: goHome }}
        confirm={{ text: "참가자 명단 확인하기", onPress: onPressComplete }}
      >
        <Base size={30} isBold style={classes("text-center lh-46")}>
          {"참가비를 결제가 완료되었습니다.\n대회페이지에서 명단을 확인하세요!"}
        </Base>
      </LeaguePayCompleteModal>
    </View>
  );
}

function LoadingView() {
  return (
    <View style={classes("flex flex-center gap-30 bg-white")}>
      <Logo width={250} />
      <LoadingAnimation />
    </View>
  );
}

function Processing({ onEnd }: { onEnd: () => void }) {
  // An animation that fails to load never ends, and must not hide that the fee is paid.
  const isOverdue = useHasLasted(3000);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (isOverdue) end();
  }, [isOverdue]);

  return (
    <View style={classes("flex flex-center bg-sky100")}>
      <Animation
        source={bowled}
        loop={false}
        speed={2}
        style={classes("w-720 h-375")}
        onAnimationFinish={onEnd}
      />
      <Base size={28} isBold style={classes("absolute bottom-240 text-center lh-44")}>
        {"접수 진행중입니다.\n잠시만 기다려주세요."}
      </Base>
    </View>
  );
}
