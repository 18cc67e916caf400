/*
 * Shows a button for leaving to a user whose standing marks the club as theirs, and nothing to
 * others. A press goes through `ask`, which may hold a master back, and then opens the question.
 * Accepting it runs `confirm`, which sends the same request for a member and a master.
 */
import { useQuery } from "@tanstack/react-query";
import { useRef } from "react";
import { View } from "react-native";

import { returnTo } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import { memberSummaryQuery } from "../queries";
import type { Club, ClubStanding } from "../types";
import { useLeaveClub } from "./queries";

/** Lets a member leave the club, and its master close it. */
export function WithdrawalClub({ club }: { club: Club }) {
  // The button is a component of its own, so its query and mutation are set up just for those who
  // can leave.
  return club.my?.isMyClub ? <LeaveButton clubId={club.id} my={club.my} /> : null;
}

function LeaveButton({ clubId, my }: { clubId: number; my: ClubStanding }) {
  const user = useUser();
  const { data: summary } = useQuery(memberSummaryQuery(clubId));
  const leave = useLeaveClub();
  const question = useRef<SwitchingModalHandle>(null);

  // A plain member gets the question at once. For a master the head count decides: with 3 regular
  // members the message about handing over the club shows, with 1 the question opens. Before the
  // summary has come the count is unknown, and the press does nothing.
  function ask() {
    if (my.isMaster) {
      if (!summary) return;
      if (summary.regular > 1) return flash("클럽장을 양도한 후에 탈퇴하실 수 있습니다.");
    }
    question.current?.setVisible(true);
  }

  function confirm() {
    if (!user) return;
    // `my` goes along as it stands now, because the notice to the chat room needs its names after
    // the member is out.
    leave.mutate(
      { clubId, memberId: user.member_idx, my },
      {
        // A master's club is closed by then, so its screen is left for Main.
        onSuccess: () => my.isMaster && returnTo("Main"),
        // Runs after success and failure alike, so the question does not stay open on an error.
        onSettled: () => question.current?.setVisible(false),
      },
    );
  }

  return (
    <View
      style={[
        classes("mx-30 py-30 align-flex-end border-top-2"),
        { borderTopColor: palette.gray100 },
      ]}
    >
      <ScaleButton style={classes("w-193 h-60 rounded-30 flex-center bg-gray700")} onPress={ask}>
        <Base size={24} color={palette.white}>
          {my.isMaster ? "클럽 폐쇄하기" : "클럽 탈퇴하기"}
        </Base>
      </ScaleButton>
      <AcceptModal ref={question} withLogoMessage="클럽을 탈퇴하시겠습니까?" accept={confirm} />
    </View>
  );
}
