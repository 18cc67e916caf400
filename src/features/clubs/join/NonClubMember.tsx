/*
 * Tells a visitor that the content is for members and offers a way into the club. An applicant
 * also gets a box saying the request is waiting, and the join button shows while `club.my` is
 * empty. A press opens the form for a signed-in user and sends a guest to the sign-in. When the
 * form reports a registration, it switches over to the completion dialog, with the two refs as the
 * link between them.
 */
import { useRef } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { EmptyIcon } from "@/ui/icons/EmptyIcon";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import { LEVEL, levelIn } from "../shared/levels";
import type { Club } from "../types";
import { JoinClubMemberModal } from "./JoinClubMemberModal";
import { signInToJoin } from "./joinForm";

/**
 * Shared by the waiting box and the join button, so that both take the same size and place; the
 * background is added where it is used.
 */
const BOX = "w-300 h-84 mt-50 rounded-12 flex-center";

/** Stands in for a tab that only members may see. */
export function NonClubMember({ club }: { club: Club }) {
  return (
    <View style={classes("flex flex-center bg-white pb-100")}>
      <View style={classes("w-180 h-180 rounded-90 flex-center bg-sky100")}>
        <EmptyIcon type="logo" fill={palette.gray200} />
      </View>
      <Base size={30} isBold color={palette.gray200} style={classes("mt-36")}>
        클럽 회원만 확인 할 수 있습니다.
      </Base>
      <Base size={24} isBold color={palette.gray200} style={classes("mt-12")}>
        지금 바로 클럽에 가입해보세요!
      </Base>
      {levelIn(club) === LEVEL.applicant && <WaitingClubMember />}
      <JoinClubMember club={club} />
    </View>
  );
}

function WaitingClubMember() {
  return (
    <View style={classes(`${BOX} bg-gray200`)}>
      <Base size={28} isBold color={palette.white}>
        가입대기
      </Base>
    </View>
  );
}

/** Its dialogs outlive the button, which goes as soon as the request shows in the club's record. */
function JoinClubMember({ club }: { club: Club }) {
  const user = useUser();
  // Null for a guest, since the form is mounted only when there is a user. The press therefore
  // looks at `user` first.
  const form = useRef<SwitchingModalHandle>(null);
  // Handed to the form's `switch`, so one dialog gives way to the other instead of two being shown
  // and hidden apart.
  const completion = useRef<SwitchingModalHandle>(null);

  return (
    <>
      {!club.my && (
        <ScaleButton
          style={classes(`${BOX} bg-blue`)}
          onPress={() => (user ? form.current?.setVisible(true) : signInToJoin(club.id))}
        >
          <Base size={28} isBold color={palette.white}>
            클럽 가입
          </Base>
        </ScaleButton>
      )}
      {user && (
        <JoinClubMemberModal
          ref={form}
          user={user}
          club_idx={String(club.id)}
          registered={() => form.current?.switch(completion.current)}
        />
      )}
      <AcceptModal
        ref={completion}
        cancelable={false}
        withLogoMessage="클럽 가입신청이 완료되었습니다."
      />
    </>
  );
}
