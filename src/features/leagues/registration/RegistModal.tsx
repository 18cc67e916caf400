/*
 * Shows a registration in a dialog and leads from its details to a refund. What appears is decided
 * anew on each render by `face`, from the state of the refund, the cancelling flag and the two
 * queries, in that order. Opening the dialog enables the queries, while AfterLoading covers their
 * result with an animation for a set time. A refund runs from the details to the question and then
 * to the request, after which the dialog closes itself.
 */
import { useQuery } from "@tanstack/react-query";
import { useState, type ReactNode } from "react";
import { View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { useHasLasted } from "@/ui/loading/useHasLasted";
import { ModalLayer } from "@/ui/modals/ModalLayer";
import { PillButton } from "@/ui/modals/PillButton";

import { LOADING_MS } from "../payment/loading";
import { LoadingAnimation } from "../payment/LoadingAnimation";
import { leagueQuery } from "../queries";
import type { LeagueRegistration } from "../types";
import { registrationQuery, useRefund } from "./queries";

interface RegistModalProps {
  leagueId: number;
  /**
   * Owned by the parent: the dialog asks for a change through the setter and keeps no copy of its
   * own.
   */
  visibleRegisterModal: boolean;
  setVisibleRegisterModal: (visible: boolean) => void;
}

/** A paid registration, and the way to cancel it. */
export function RegistModal(props: RegistModalProps) {
  const { leagueId, visibleRegisterModal: isVisible, setVisibleRegisterModal } = props;
  const league = useQuery({ ...leagueQuery(leagueId), enabled: isVisible });
  const registration = useQuery({ ...registrationQuery(leagueId), enabled: isVisible });
  const [isCancelling, setCancelling] = useState(false);
  // The callback runs as soon as the server has accepted, while the mutation stays pending for the
  // animation. The question is therefore already put away when pending ends.
  const refund = useRefund(leagueId, () => setCancelling(false));
  const register = registration.data;

  const close = () => setVisibleRegisterModal(false);

  function retry() {
    // Both are read again whichever of them failed, since the details need the two together.
    void registration.refetch();
    void league.refetch();
  }

  function onRefund() {
    const order = register?.order;
    // Without a payment there is nothing to name in the request, so the member gets a message and
    // the question stays open.
    if (!order?.leaguePayment) return flash("결제 정보가 없습니다.");
    const { id: leaguePaymentId, price } = order.leaguePayment;
    // Success arrives after the mutation has waited out its animation, so closing at once does not
    // cut that short. A failure closes the dialog 200 ms later.
    refund.mutate(
      { leagueOrderId: order.id, leaguePaymentId, price },
      { onSuccess: close, onError: () => setTimeout(close, 200) },
    );
  }

  function face() {
    // Must come first: `isCancelling` turns false while the mutation is still pending, and the
    // details would otherwise appear behind a refund under way.
    if (refund.isPending) return <LoadingAnimation />;
    // Asked before the details, because the registration is still loaded at this point and would
    // satisfy their condition too.
    if (isCancelling)
      return (
        <Face key="cancel" title="대회 참가 취소" size={30}>
          <CancelQuestion groups={register?.groups ?? []} />
          <Buttons text="환불 요청하기" onPress={onRefund} onClose={() => setCancelling(false)} />
        </Face>
      );
    if (register && league.data)
      return (
        <Face key="details" title={league.data.title} size={40}>
          <Details register={register} />
          <Buttons text="취소하기" onPress={() => setCancelling(true)} onClose={close} />
        </Face>
      );
    // With a registration at hand it must be the competition that is lacking. A registration that
    // was read as null also counts as missing.
    const missing = register ? league : registration;
    // Covers retries as well as the first load, so the failure notice gives way to the animation
    // while a new attempt runs.
    if (missing.isFetching) return <LoadingAnimation />;
    return <FailedNotice error={missing.error} onRetry={retry} />;
  }

  return (
    <ModalLayer isVisible={isVisible} label="신청내역" onBack={close} onBackdropPress={close}>
      <View style={classes("mx-48 p-48 nh-500 justify-center bg-white rounded-50")}>
        <AfterLoading>{face()}</AfterLoading>
      </View>
    </ModalLayer>
  );
}

/** Mounts with every opening of the dialog. */
function AfterLoading({ children }: { children: ReactNode }) {
  // The queries belong to RegistModal above, so they load behind this animation instead of waiting
  // for it to end.
  return useHasLasted(LOADING_MS) ? children : <LoadingAnimation />;
}

/**
 * The fade plays on mounting. The callers give their faces different keys, so going from details
 * to question mounts a new one and fades it in.
 */
function Face({ title, size, children }: { title?: string; size: number; children: ReactNode }) {
  return (
    <Animated.View entering={FadeIn.duration(600)} style={classes("gap-24")}>
      <View style={classes("pb-24 border-bottom-2 border-gray100")}>
        <Base size={size} isBold numberOfLines={3}>
          {title}
        </Base>
      </View>
      {children}
    </Animated.View>
  );
}

/**
 * The same width on the first value of both rows lines up the second column. Several groups share
 * one value, with a line for each title.
 */
function Details({ register }: { register: LeagueRegistration }) {
  return (
    <>
      <View style={classes("flex-row")}>
        <Value label="이름" look="w-160" value={register.name} />
        <Value label="연락처" value={register.phone} />
      </View>
      <View style={classes("flex-row")}>
        <Value label="성별" look="w-160" value={register.genderString} />
        <Value label="생년월일" value={register.birthString} />
      </View>
      <Value label="기준에버" value={register.average} />
      <Value label="핸디" value={register.handiString} />
      <Value label="참가조" value={register.groups.map(({ title }) => title).join("\n")} />
    </>
  );
}

function Value({ label, value, look }: { label: string; value: ReactNode; look?: string }) {
  return (
    <View style={[classes("gap-4"), classes(look)]}>
      <Base color={palette.stone700}>{label}</Base>
      <Base size={28} isBold>
        {value}
      </Base>
    </View>
  );
}

function CancelQuestion({ groups }: Pick<LeagueRegistration, "groups">) {
  const centered = classes("text-center");
  return (
    <>
      <Base size={28} style={centered}>
        참가 취소 및 환불요청을 하시겠습니까?
      </Base>
      <Base size={28} color={palette.blue} style={centered}>
        {groups.map(({ title }) => title).join("\n")}
      </Base>
      <Base size={26} color={palette.gray200} style={centered}>
        {"환불요청시 결제수단에 따라 환불처리까지\n3~5일이 소요될 수 있습니다."}
      </Base>
    </>
  );
}

/**
 * Closing means what the caller makes of it: from the question it goes back to the details, from
 * the details it closes the dialog.
 */
function Buttons(props: { text: string; onPress: () => void; onClose: () => void }) {
  return (
    <View style={classes("flex-row justify-center gap-20 mt-16")}>
      <PillButton text="닫기" look="w-200 bg-black" onPress={props.onClose} />
      <PillButton text={props.text} look="w-200 bg-red" onPress={props.onPress} />
    </View>
  );
}
