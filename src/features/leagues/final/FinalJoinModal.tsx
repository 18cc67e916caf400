/*
 * Congratulates an invited member in a modal, where they can pay for the final or give the place
 * up. The outer component asks for an invitation without naming an entry and decides whether it
 * may be seen. The inner one leads through the choice and hands over to `useFinalFee` or
 * `useDropFinal`.
 */
import { useIsFocused } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ModalLayer } from "@/ui/modals/ModalLayer";
import { PillButton } from "@/ui/modals/PillButton";

import { finalGroupQuery, useDropFinal } from "./queries";
import { DROP_CONSEQUENCES, dropQuestion, invitationText } from "./texts";
import type { LeagueFinalGroup } from "./types";
import { useFinalFee } from "./useFinalFee";

/** Opens by itself whenever the server says that the member is invited to the final. */
export function FinalJoinModal({ leagueId }: { leagueId: number }) {
  const user = useUser();
  const { data, dataUpdatedAt, isFetchedAfterMount, isSuccess } = useQuery({
    ...finalGroupQuery(leagueId),
    enabled: !!user,
  });
  // Holds the `dataUpdatedAt` of the dismissed answer, not a flag. Closing an answer of time 1000
  // hides that one; a refetch that succeeds at 2000 no longer matches, so the modal opens again if
  // the invitation still stands.
  const [closedAnswer, setClosedAnswer] = useState<number>();
  // Coming back from a bank's app reads the invitation again: it must not cover the payment.
  const isFocused = useIsFocused();

  // Both actions need the entry's id, so without one nothing is rendered. The conditions in
  // `isVisible` only hide the modal: they hold back a cached answer until a fetch has finished
  // since mounting, and an old answer after a failed refetch.
  if (!user || !data?.my?.isFinalJoin || !data.my.fromGroupMemberId) return null;
  return (
    <Invitation
      leagueId={leagueId}
      final={data}
      groupMemberId={data.my.fromGroupMemberId}
      name={user.member_name}
      isVisible={isFocused && isFetchedAfterMount && isSuccess && closedAnswer !== dataUpdatedAt}
      close={() => setClosedAnswer(dataUpdatedAt)}
    />
  );
}

interface InvitationProps {
  leagueId: number;
  final: LeagueFinalGroup;
  groupMemberId: number;
  name: string;
  isVisible: boolean;
  close: () => void;
}

function Invitation({ leagueId, final, groupMemberId, name, isVisible, close }: InvitationProps) {
  // Switches the texts and the meaning of both buttons: the left one moves between the two steps,
  // the right one carries out the current step.
  const [isConfirming, setIsConfirming] = useState(false);
  const { pay, isOrdering } = useFinalFee(final, groupMemberId);
  const drop = useDropFinal(leagueId, "결선 참가가 취소되었습니다.");

  // Closes without waiting for the server. In the first step this orders the fee, in the
  // confirming step it gives the place up.
  function accept() {
    close();
    if (isConfirming) drop.mutate(groupMemberId);
    else pay();
  }

  return (
    <ModalLayer isVisible={isVisible} dim={0.7} onBack={close} onBackdropPress={close}>
      <View style={classes("mx-60 nh-450 p-40 gap-20 rounded-50 bg-white")}>
        <Base size={40} isBold>
          {isConfirming ? dropQuestion(name) : `${name}님,\n결선 진출을 축하합니다🥳`}
        </Base>
        <Base size={30}>
          {isConfirming
            ? `결선을 포기하게 되면,\n${DROP_CONSEQUENCES}`
            : invitationText(final.startedAt)}
        </Base>
        <View style={classes("flex-row gap-10 mt-auto pt-16")}>
          <PillButton
            text={isConfirming ? "닫기" : "포기하기"}
            look="w-190 bg-black"
            onPress={() => setIsConfirming(!isConfirming)}
          />
          <PillButton
            text={isConfirming ? "포기하기" : "결선참가비 결제하기"}
            look="flex bg-red"
            disabled={isOrdering}
            onPress={accept}
          />
        </View>
      </View>
    </ModalLayer>
  );
}
