/*
 * Takes one order through its payment: opens it with leaguePayments, shows the checkout, reports
 * the gateway's result and waits for the verdict. The step decides what is drawn and what the back
 * button does. An order that open does not find free skips the checkout and waits for its verdict
 * at once. Refs guard the acts that may happen only once.
 */
import { useIsFocused } from "@react-navigation/native";
import type { StackScreenProps } from "@react-navigation/stack";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { View } from "react-native";

import bowled from "@/assets/animations/bowled.json";
import { goBackOrHome, navigate, replace } from "@/core/navigation/navigate";
import { useBackButton } from "@/core/navigation/useBackButton";
import { useInFront } from "@/core/navigation/useInFront";
import { announce, type Verdict } from "@/core/paymentReports";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { classes } from "@/core/styles";
import { askToLeave } from "@/platform/checkout/askToLeave";
import { Checkout } from "@/platform/checkout/Checkout";
import type { GatewayResponse } from "@/platform/checkout/types";
import { Animation } from "@/ui/Animation";
import { Base } from "@/ui/Base";
import { Logo } from "@/ui/icons/drawings";
import { useHasLasted } from "@/ui/loading/useHasLasted";
import { useBottomInset } from "@/ui/modals/useBottomInset";

import type { LeagueStackRoutes } from "../routes";
import { LeaguePayCompleteModal } from "./LeaguePayCompleteModal";
import { LOADING_MS } from "./loading";
import { LoadingAnimation } from "./LoadingAnimation";
import { leaguePayments, useFailedCheckout } from "./queries";

/**
 * "left" draws neither checkout nor modal while the navigation away is under way.
 */
type Step = "loading" | "checkout" | "reporting" | "processing" | "complete" | "left";

/** In ms: then the member need not wait any longer. */
const LONG_REPORT_MS = 7000;

type Props = StackScreenProps<LeagueStackRoutes, "PaymentDetail">;

/**
 * The guard has a component of its own, so that OrderPayment and the effect that opens the order
 * start only once there is a member id.
 */
export default function PaymentDetail(props: Props) {
  const user = useMemberGuard(null, goBackOrHome);
  return user ? <OrderPayment {...props} memberId={user.member_idx} /> : null;
}

function OrderPayment({ route, navigation, memberId }: Props & { memberId: string }) {
  const { paymentData, leagueId, groupId, final } = route.params;
  // The one key for this order in the calls to leaguePayments, as a string whatever type the route
  // brings.
  const order = String(paymentData.merchant_uid);
  const [step, setStep] = useState<Step>("loading");
  // The checkout needs both this and its step, so the loading view stays for LOADING_MS even if
  // the order opens sooner.
  const hasLoaded = useHasLasted(LOADING_MS);
  // Turns true after seven seconds of reporting, and the member may then go home or have the
  // reports sent again.
  const isLate = useHasLasted(LONG_REPORT_MS, step === "reporting");
  const failure = useFailedCheckout();
  const inset = useBottomInset();
  // A ref changes at once, so a second result is turned away even before the next render. The
  // answer to askToLeave reads it too: if a result came in while the question was open, the screen
  // is not left.
  const hasEnded = useRef(false);
  const hasLeft = useRef(false);
  const inFront = useInFront();

  // Meanwhile the header is hidden and the back button is caught without effect, since its handler
  // acts in the checkout step only.
  const isUnderWay = step === "reporting" || step === "processing";
  // A modal would lie over whatever screen is in front, so both modals wait for the focus.
  const isFocused = useIsFocused();
  const leave = () => inFront(goBackOrHome);
  useBackButton(
    () => {
      // Once it is paid, no way leads back to the choice of a method.
      if (step === "checkout") askToLeave(() => hasEnded.current || leave());
    },
    step === "checkout" || isUnderWay,
  );
  useEffect(() => {
    navigation.setOptions({ headerShown: !isUnderWay });
  }, [navigation, isUnderWay]);

  // One shape serves for opening, reporting and failing. An empty final is passed on as undefined.
  const settlementOf = (paymentLog: GatewayResponse) => ({
    leagueId,
    paymentLog,
    method: paymentData.pay_method,
    final: final || undefined,
  });

  // Before the gateway has answered, the order's id is all that the log can hold. As an effect
  // event, it reads the current params without making the effect below run again, which would open
  // the order twice.
  const open = useEffectEvent(() =>
    leaguePayments.open(memberId, order, settlementOf({ merchant_uid: order })),
  );
  // A verdict counts in any step. An unpaid one is announced before leaving, so that the member
  // learns why the screen closes.
  const onVerdict = useEffectEvent((verdict: Verdict) => {
    if (verdict.isPaid) return setStep("processing");
    announce(verdict);
    setStep("left");
    leave();
  });
  useEffect(() => {
    // Following starts before opening, so that a verdict given while the order opens is not
    // missed.
    const unfollow = leaguePayments.follow(order, (verdict) => onVerdict(verdict));
    void open().then((state) => {
      // Of a verdict, `onVerdict` has heard by now.
      const next = state === "free" ? "checkout" : "reporting";
      // Moves on from loading only. If a verdict has set another step in the meantime, the late
      // answer must not bring the checkout back.
      setStep((now) => (now === "loading" ? next : now));
    });
    // Runs when the screen goes or the order changes. Listening stops first, so no later verdict
    // sets a step here.
    return () => {
      unfollow();
      leaguePayments.leave(order);
    };
  }, [order]);

  function onResult(paymentLog: GatewayResponse) {
    if (hasEnded.current) return;
    hasEnded.current = true;
    const { imp_success, success } = paymentLog;
    // Only an explicit false, as a boolean or as text, counts as failed, and imp_success goes
    // before success. A log with neither reads "undefined" and is reported, which leaves the
    // decision to the verdict.
    if (String(imp_success ?? success) !== "false") {
      setStep("reporting");
      void leaguePayments.report(memberId, order, settlementOf(paymentLog));
      return;
    }
    void leaguePayments.fail(memberId, order);
    failure.mutate(settlementOf(paymentLog), {
      onSuccess: () => setStep("processing"),
      onError: leave,
    });
  }

  /** The first of two quick taps. */
  function leaveOnce(go: () => void) {
    // The step would still hold its old value for a tap before the next render; the ref does not.
    if (hasLeft.current) return;
    hasLeft.current = true;
    setStep("left");
    go();
  }

  /** The entrants take the place of both payment screens and of the one that ordered. */
  const onPressComplete = () =>
    leaveOnce(() => {
      // replace acts on the screen in front, so both payment screens have to be gone before it
      // runs.
      navigation.pop(2);
      replace(["LeagueNavigation", "Join"], { leagueId, groupId });
    });

  const goHome = () => leaveOnce(() => navigate("Main"));

  // The key mounts Processing anew when reporting turns into processing, so the endless animation
  // starts over and plays once to its end.
  if (isUnderWay)
    return (
      <>
        <Processing
          key={step}
          onEnd={step === "processing" ? () => setStep("complete") : undefined}
        />
        <LeaguePayCompleteModal
          isVisible={isFocused && isLate}
          title="결제 확인 중"
          close={() => {}}
          cancel={{ text: "홈으로", onPress: goHome }}
          confirm={{ text: "다시 확인하기", onPress: () => void leaguePayments.sendAll() }}
        >
          <Base size={30} isBold style={classes("text-center lh-46")}>
            {"결제 결과를 확인하지 못했습니다.\n연결되는 대로 자동으로 접수됩니다."}
          </Base>
        </LeaguePayCompleteModal>
      </>
    );
  return (
    <View style={[classes("flex bg-white"), { paddingBottom: inset }]}>
      {(!hasLoaded || step === "loading") && <LoadingView />}
      {hasLoaded && step === "checkout" && (
        <Checkout
          service="payment"
          request={paymentData}
          label="결제"
          loading={<LoadingView />}
          onResult={onResult}
        />
      )}
      <LeaguePayCompleteModal
        isVisible={isFocused && step === "complete"}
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

/**
 * Shown before the checkout is mounted and again as its own loading view, so the picture stays the
 * same in between.
 */
function LoadingView() {
  return (
    <View style={classes("flex flex-center gap-30 bg-white")}>
      <Logo width={250} />
      <LoadingAnimation />
    </View>
  );
}

/** Without `onEnd` it goes on and on. */
function Processing({ onEnd }: { onEnd?: () => void }) {
  // An animation that fails to load never ends, and must not hide that the fee is paid.
  const isOverdue = useHasLasted(3000, onEnd !== undefined);
  // Reads the current onEnd, so the effect depends on isOverdue alone. The step ends with the
  // animation or after three seconds, whichever comes first.
  const end = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    if (isOverdue) end();
  }, [isOverdue]);

  return (
    <View style={classes("flex flex-center bg-sky100")}>
      <Animation
        source={bowled}
        loop={!onEnd}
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
