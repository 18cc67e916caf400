/*
 * Offers the two answers to an invitation that belongs to one known entry. Paying starts at once,
 * while giving up first passes through a confirmation. The outer component mounts `Buttons` only
 * for an open invitation, so the hooks for ordering and dropping have a loaded final to work with.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { PillButton } from "@/ui/modals/PillButton";
import { TitledConfirmModal } from "@/ui/modals/TitledConfirmModal";

import { finalGroupQuery, useDropFinal } from "./queries";
import { DROP_CONSEQUENCES, dropQuestion } from "./texts";
import type { LeagueFinalGroup } from "./types";
import { useFinalFee } from "./useFinalFee";

interface LeagueFinalButtonProps {
  leagueId: number;
  groupMemberId: number;
  groupMemberName?: string;
}

/** Pay for the final or give it up; nothing unless the entry holds an open invitation. */
export function LeagueFinalButton(props: LeagueFinalButtonProps) {
  // The entry's id is part of the query key, so this answer is cached apart from the one
  // `FinalJoinModal` reads without an id. A drop invalidates both, and the buttons disappear once
  // the new answer has no open invitation.
  const { data: final } = useQuery(finalGroupQuery(props.leagueId, props.groupMemberId));
  return final?.my?.isFinalJoin ? <Buttons {...props} final={final} /> : null;
}

function Buttons({
  leagueId,
  groupMemberId,
  groupMemberName = "",
  final,
}: LeagueFinalButtonProps & { final: LeagueFinalGroup }) {
  const [isConfirming, setIsConfirming] = useState(false);
  const { pay, isOrdering } = useFinalFee(final, groupMemberId);
  const drop = useDropFinal(leagueId, "포기되었습니다.");

  // The modal closes before the server has answered; the message passed to `useDropFinal` appears
  // on success.
  function giveUp() {
    setIsConfirming(false);
    drop.mutate(groupMemberId);
  }

  return (
    <View style={classes("flex-row align-self-center gap-16")}>
      <PillButton
        text="포기하기"
        look="w-200 bg-black shadow3"
        onPress={() => setIsConfirming(true)}
      />
      <PillButton
        text="결선참가비 결제하기"
        look="w-360 bg-red shadow3"
        disabled={isOrdering}
        onPress={pay}
      />
      <TitledConfirmModal
        isVisible={isConfirming}
        title={dropQuestion(groupMemberName)}
        content={() => <Base size={28}>{`결선을 포기하게 되면\n${DROP_CONSEQUENCES}`}</Base>}
        cancel={{ text: "닫기", style: "flex", onPress: () => setIsConfirming(false) }}
        confirm={{ text: "포기하기", style: "flex", onPress: giveUp }}
      />
    </View>
  );
}
