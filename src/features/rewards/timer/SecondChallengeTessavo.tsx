/*
 * Shows the coupon prize and lets the user register it or go to the shop. Both buttons pass
 * through `asLinkedMember`, which hands over a login once the shop account is linked, and the
 * consent sheet takes its props from the same `shop` object. The answer of the claim is the shared
 * state: it disables the register button, turns later claims into a mere toast and lets the user
 * leave without a warning.
 */
import { useState } from "react";
import { Platform } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { flash } from "@/core/utils/flash";
import { links } from "@/platform/links";

import { CancelDialog } from "../daily/dialogs";
import { goMissionHome } from "../daily/EventHome";
import { RoundButton } from "../daily/RoundButton";
import { type ShopLogin, shopUrl } from "../shared/shopUrls";
import { TesavoBottomModal } from "../shared/TesavoBottomModal";
import { useShopLink } from "../shared/useShopLink";
import { giftTessavo } from "./pictures";
import { PrizePage } from "./PrizePage";
import { useClaimCoupon } from "./queries";
import type { RewardAnswer } from "./types";

const REGISTERED = "쿠폰이 자동등록되었어요.";

export default function SecondChallengeTessavo({
  route,
}: RootScreenProps<"SecondChallengeTessavo">) {
  const { eventIdx } = route.params;
  const shop = useShopLink({ outlastsFailure: true });
  const claim = useClaimCoupon(route.params);
  const [answer, setAnswer] = useState<RewardAnswer>();
  // The dialog also requires that there is no answer, so a claim that succeeds while it is open
  // closes it.
  const [isLeaving, setIsLeaving] = useState(false);

  function claimCoupon(toast: string) {
    // The toast text is the mutation's variable, and the mutation itself flashes it on success.
    // Here it is flashed directly only when the coupon is already claimed, so nothing is sent
    // twice.
    if (answer) flash(toast);
    else claim.mutate(toast, { onSuccess: setAnswer });
  }

  /** Whichever button led to the consent sheet, agreeing there claims the coupon and opens the shop. */
  function asLinkedMember(action: (login: ShopLogin) => void) {
    shop.whenLinked((login, { hasJustJoined }) => {
      // A member who was linked before gets just the action of the pressed button: the shop button
      // then opens the shop without claiming.
      if (!hasJustJoined) return action(login);
      claimCoupon(`동의 완료!\n${REGISTERED}`);
      void links.open(shopUrl(login, ""));
    });
  }

  const openCouponModal = () => asLinkedMember(() => claimCoupon(REGISTERED));
  const openShop = () => asLinkedMember((login) => void links.open(shopUrl(login)));
  // Before the coupon is claimed this only opens the warning; the dialog's own button does the
  // leaving.
  const leave = () => (answer ? goMissionHome() : setIsLeaving(true));

  function goSecondChallenge() {
    setIsLeaving(false);
    navigate("SecondChallenge", { eventIdx });
  }

  return (
    <>
      <PrizePage
        eventIdx={eventIdx}
        prize="테사벤 7천원 쿠폰 당첨"
        picture={giftTessavo}
        action={
          <RoundButton
            text="+ 테사벤 할인쿠폰 등록"
            width={400}
            textSize={26}
            disabled={answer?.result}
            isLoading={claim.isPending}
            onPress={openCouponModal}
          />
        }
        note="쿠폰은 테사벤 마이페이지 [내 쿠폰함]에서 확인 가능"
        onBack={leave}
      >
        <RoundButton
          isSecondary
          text="혜택 홈으로 가기"
          width={290}
          textSize={26}
          onPress={leave}
        />
        <RoundButton
          color="red"
          text="테사벤 바로가기"
          width={290}
          textSize={26}
          onPress={openShop}
        />
      </PrizePage>
      <TesavoBottomModal
        {...shop.sheet}
        radius={50}
        agreeText="동의하고 쿠폰받기"
        canBrowse={false}
      />
      <CancelDialog
        isVisible={isLeaving && !answer}
        title="혜택을 놓치겠어요!"
        text={
          "쿠폰을 등록하지 않고 페이지를 나가면\n보상 받기 불가능해져요.\n지금 바로 등록하고 보상 받아가세요!"
        }
        textSize={Platform.OS === "ios" ? 28 : 24}
        stayText="등록하러 가기"
        onLeave={goSecondChallenge}
        onStay={() => setIsLeaving(false)}
      />
    </>
  );
}
