/*
 * Lets a member read the terms, agree to them and delete the account. The account id is fetched
 * first, and the terms appear only once it is known. The button then starts the mutation, success
 * opens the closing message, and the main screen follows when that message is hidden. The screen
 * refuses to be left while the request is pending.
 */
import { usePreventRemove } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { ActivityIndicator, Pressable, ScrollView, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { useBottomInset } from "@/ui/modals/useBottomInset";
import { ScaleButton } from "@/ui/ScaleButton";

import { accountIdQuery, useWithdraw } from "./queries";

/**
 * Joined by blank lines, so the three paragraphs can be drawn as one text.
 */
const NOTICE = [
  "“토브린” 회원 탈퇴 시 해당 계정의 개인정보는 모두 삭제되며 이후 복구가 불가능 합니다.",
  "“토브린” 서비스 이용 시 작성한 게시글, 댓글, 클럽 내 활동 내역 등은 자동으로 삭제되지 않으며, 원치 않을 경우에는 작성한 내역을 모두 삭제 후에 탈퇴해 주세요.",
  "서비스 탈퇴 후 결제내역이 있는 경우에는 결제정보를 전자상거래 소비자 보호 법령에 의거하여 5년간 보관합니다.",
].join("\n\n");

/** Removes the member's account. */
export default function Withdrawal() {
  const isMember = useUser() !== undefined;
  // Runs only for a signed-in user. The withdrawal ends with a logout, after which there is no
  // account left to ask for.
  const account = useQuery({ ...accountIdQuery(), enabled: isMember });
  const { mutate, isPending } = useWithdraw();
  const doneModal = useRef<SwitchingModalHandle>(null);
  // The screens below would be empty once the account is gone.
  usePreventRemove(isPending, () => {});

  // The order of the checks matters. A known id shows the terms, even if a later refetch has
  // failed. Without an id, a signed-in member gets the error with a retry. What remains, such as
  // loading or being signed out, leaves the page blank.
  function renderPage() {
    const mb_idx = account.data;
    if (mb_idx) {
      // The message is opened through a ref and only on success, so a failed request leaves the
      // member on the terms.
      const withdraw = () =>
        mutate(mb_idx, { onSuccess: () => doneModal.current?.setVisible(true) });
      return <WithdrawalTerms isSubmitting={isPending} onSubmit={withdraw} />;
    }
    if (isMember && account.isError)
      return <FailedNotice error={account.error} onRetry={() => void account.refetch()} />;
    return null;
  }

  // The modal is a sibling of the page and not part of it. It stays mounted whatever renderPage
  // returns, so the closing message can still show when the logout has emptied the page.
  return (
    <View style={classes("flex bg-white")}>
      {renderPage()}
      <AcceptModal
        ref={doneModal}
        withLogoMessage="회원탈퇴가 정상적으로 처리되었습니다."
        onModalHide={() => navigate("Main")}
      />
    </View>
  );
}

interface WithdrawalTermsProps {
  isSubmitting: boolean;
  onSubmit: () => void;
}

function WithdrawalTerms({ isSubmitting, onSubmit }: WithdrawalTermsProps) {
  // Starts unticked and is kept nowhere else, so consent has to be given again each time the terms
  // are mounted. Until then the button is disabled.
  const [accept, setAccept] = useState(false);
  const inset = useBottomInset();

  return (
    <>
      <ScrollView contentContainerStyle={classes("p-30")}>
        <Base size={44} isBold role="heading">
          회원탈퇴약관
        </Base>
        <Base size={30} isBold style={classes("mt-50 mb-20")}>
          회원탈퇴 안내사항
        </Base>
        <View style={classes("bg-slate50 rounded-30 p-36")}>
          <Base size={28} color={palette.dark100} style={classes("lh-44")}>
            {NOTICE}
          </Base>
        </View>
      </ScrollView>
      <View style={[classes("px-30"), { paddingBottom: inset + vw(30) }]}>
        <Pressable
          role="checkbox"
          aria-checked={accept}
          style={classes("h-110 flex-row align-center gap-16")}
          onPress={() => setAccept(!accept)}
        >
          <DefaultIcon
            type={accept ? "fill-rounded-check" : "rounded-check"}
            size={vw(44)}
            fill={accept ? palette.blue : palette.gray900}
          />
          <Base size={28}>위 내용에 동의하여 계정을 삭제합니다.</Base>
        </Pressable>
        <ScaleButton
          aria-label="탈퇴하기"
          aria-busy={isSubmitting}
          disabled={!accept}
          style={classes(`h-100 rounded-50 flex-center ${accept ? "bg-blue" : "bg-gray500"}`)}
          onPress={onSubmit}
        >
          {isSubmitting ? (
            <ActivityIndicator color={palette.white} />
          ) : (
            <Base size={30} isBold color={palette.white}>
              탈퇴하기
            </Base>
          )}
        </ScaleButton>
      </View>
    </>
  );
}
