/*
 * Shows who attends or who is absent, and lets the viewer join that list or leave it. Joining is
 * sent at once, while leaving first asks for confirmation. Both go through `answer`, which sends
 * the choice and then closes the confirmation.
 */
import { useQuery } from "@tanstack/react-query";
import { useRef } from "react";
import { View } from "react-native";

import { haptics } from "@/core/haptics";
import { classes } from "@/core/styles";
import type { AttendanceChoice } from "@/features/clubs/types";
import { AttendancePanel, type Respondent } from "@/features/meetups/shared/AttendancePanel";
import { FailedSection } from "@/ui/lists/FailedSection";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import type { GameIds } from "../types";
import { gameMembersQuery, useChoice } from "./queries";
import type { GameMember } from "./types";

/**
 * Keyed by the choice that puts a member on the list, so the key also serves as the answer sent
 * when joining.
 */
const panels = {
  T: {
    title: "참석",
    emptyText: "모임에 참여하세요!",
    question: "참석을 취소하시겠습니까?",
    color: "blue",
    cancelColor: "red",
  },
  F: {
    title: "불참",
    emptyText: undefined,
    question: "불참을 취소하시겠습니까?",
    color: "dark100",
    cancelColor: "gray200",
  },
} as const;

/**
 * `||` also skips an empty nickname, so the member's name is used next, and an empty text if both
 * are missing.
 */
const toRespondent = ({ clubMemberId, clubMember, createdAt, isMe }: GameMember): Respondent => ({
  id: clubMemberId,
  nickName: clubMember.clubNickName || clubMember.memberName || "",
  picture: clubMember.user?.picture,
  answeredAt: createdAt,
  isMe: Boolean(isMe),
});

/** The attend list or the absent list, with the viewer's way into it and out of it. */
export function ChoicePanel({ ids, list }: { ids: GameIds; list: "T" | "F" }) {
  const { title, emptyText, question, color, cancelColor } = panels[list];
  const {
    data: members,
    isFetching,
    isLoadingError,
    refetch,
  } = useQuery(gameMembersQuery(ids, list));
  const change = useChoice(ids, list);
  const confirmation = useRef<SwitchingModalHandle>(null);
  // A running fetch blocks the button too: until the new list is in, it may still offer the wrong
  // one of the two actions.
  const disabled = change.isPending || isFetching;

  function answer(choice: AttendanceChoice) {
    void haptics.impact("light");
    // Closes the confirmation after a failure as well, so it does not stay open over the list.
    change.mutate(choice, { onSettled: () => confirmation.current?.setVisible(false) });
  }

  const ask = () => confirmation.current?.setVisible(true);

  // True only if the first load failed. When a later fetch fails, the list already loaded stays on
  // screen.
  if (isLoadingError)
    return (
      <View style={classes("flex justify-center rounded-20 bg-white")}>
        <FailedSection
          onRetry={() => void refetch()}
        >{`${title} 명단을\n불러오지 못했습니다.`}</FailedSection>
      </View>
    );
  // In the attend list, a viewer who is on it sees "취소", and confirming sends "W"; one who is not
  // sees "참석", which sends "T". While the first load runs, `members` is undefined and the joining
  // button shows, disabled.
  return (
    <>
      <AttendancePanel
        title={title}
        people={members?.map(toRespondent)}
        emptyText={emptyText}
        button={
          members?.some(({ isMe }) => isMe)
            ? { text: "취소", color: cancelColor, disabled, onPress: ask }
            : { text: title, color, disabled, onPress: () => answer(list) }
        }
      />
      <AcceptModal ref={confirmation} withLogoMessage={question} accept={() => answer("W")} />
    </>
  );
}
