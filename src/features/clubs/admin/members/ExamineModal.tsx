/*
 * Shows a join request in a dialog where the applicant is taken in at a chosen level or turned
 * down. Both buttons end in the same mutation from useDecideRequest, with LEVEL.out standing for
 * the refusal. While it is pending, a loader takes the place of the content and both buttons are
 * disabled. The chat button hands this dialog to a second modal, which is why both refs are held
 * here.
 */
import { useRef, useState } from "react";
import { ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { MemberModal, type MemberModalHandle } from "@/features/chats/shared/MemberModal";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { Loader } from "@/ui/loading/Loader";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import { LEVEL } from "../../shared/levels";
import type { Club, ClubJoinRequest, ClubLevelCode } from "../../types";
import { LevelChoice, PersonRow } from "./pieces";
import { useDecideRequest } from "./queries";

/**
 * The levels an applicant can be given. Refusing is not among them, as the cancel button does
 * that.
 */
const choices = [
  [LEVEL.regular, "정회원"],
  [LEVEL.associate, "준회원"],
] as const;

function describe({ birth, gender }: ClubJoinRequest): string {
  // Every value but "male" reads as female, a missing one included.
  const sex = gender === "male" ? "남자" : "여자";
  // Takes the last two digits of a year written first with four: "1990-05-12" gives "90년생 / 남자"
  // for a man. Without a birth date the sex stands alone.
  return birth ? `${birth.slice(2, 4)}년생 / ${sex}` : sex;
}

/** Decides about a join request. Opens as it is mounted. */
export function ExamineModal({ club, request }: { club: Club; request: ClubJoinRequest }) {
  const modal = useRef<SwitchingModalHandle>(null);
  // The member modal is rendered beside this dialog and not inside it, so it stays mounted when
  // the loader replaces the dialog's content.
  const popup = useRef<MemberModalHandle>(null);
  // Chosen beforehand, so accepting without touching the choice makes the applicant an associate
  // member.
  const [level, setLevel] = useState<ClubLevelCode>(LEVEL.associate);
  const { mutate, isPending } = useDecideRequest(club, request);

  // The dialog is hidden when the mutation has settled and not at the press, so the loader stays
  // in view until then.
  const decide = (given: ClubLevelCode) =>
    mutate(given, { onSettled: () => modal.current?.setVisible(false) });

  return (
    <>
      <AcceptModal
        ref={modal}
        isVisible
        acceptText="수락"
        cancelText="거절"
        acceptable={!isPending}
        cancelable={!isPending}
        accept={() => decide(level)}
        cancel={() => decide(LEVEL.out)}
      >
        {isPending ? (
          <View style={classes("h-660 flex-center")}>
            <Loader size={vw(80)} />
          </View>
        ) : (
          <View style={classes("px-36 pt-50 pb-40 gap-28")}>
            <Base size={30} isBold style={classes("text-center")}>
              가입을 수락하시겠습니까?
            </Base>
            <View style={classes("flex-row align-center justify-space-between gap-12")}>
              <PersonRow member={request} photo={request.picture}>
                <Base color={palette.blue}>{describe(request)}</Base>
              </PersonRow>
              <ScaleButton
                aria-label="1:1채팅"
                hitSlop={vw(12)}
                onPress={() => popup.current?.showApplyChatModal(modal.current)}
                style={classes("w-68 h-68 rounded-34 flex-center bg-light-sky")}
              >
                <DefaultIcon type="chat" size={vw(40)} fill={palette.blue} />
              </ScaleButton>
            </View>
            <View style={classes("h-170 rounded-12 bg-gray400")}>
              <ScrollView nestedScrollEnabled contentContainerStyle={classes("p-24")}>
                <Base size={26} style={classes("lh-38")}>
                  {request.memo?.replaceAll("<br>", "\n") || "클럽에 가입 신청해요!"}
                </Base>
              </ScrollView>
            </View>
            <View role="radiogroup" style={classes("flex-row gap-16")}>
              {choices.map(([code, label]) => (
                <LevelChoice
                  key={code}
                  label={label}
                  color="red"
                  isChosen={level === code}
                  onPress={() => setLevel(code)}
                  style={classes("flex")}
                />
              ))}
            </View>
          </View>
        )}
      </AcceptModal>
      <MemberModal
        ref={popup}
        member={{
          member_idx: String(request.userId ?? ""),
          picture: request.picture ?? "",
          nick_name: request.nickName ?? "",
          member_name: request.memberName,
        }}
      />
    </>
  );
}
