/*
 * Holds the join form that opens from the club's home tab. JoinFields reports each edit to
 * `change`, the nickname and message errors are worked out again on every render, and `send` posts
 * the request. Those two errors are only shown, so the request can go out in spite of them.
 * Closing keeps what was typed, because the values live as long as the component.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";

import { palette } from "@/core/palette";
import type { AuthUser } from "@/core/session/types";
import { ConfirmModal } from "@/ui/modals/ConfirmModal";

import { FORBIDDEN_WORD, nickNameError } from "../shared/nickName";
import { JoinFields } from "./JoinFields";
import { JOIN_TITLE, type JoinValues, memoError, startValues, termsError } from "./joinForm";
import { forbiddenWordQuery, useJoinClub } from "./queries";

interface ClubRegistModalProps {
  clubId: number;
  user: AuthUser;
  visible: boolean;
  setVisible: (visible: boolean) => void;
  registered: () => void;
}

/** The home tab's join form. Only a missing consent holds the request back: the server judges the rest. */
export function ClubRegistModal(props: ClubRegistModalProps) {
  const { clubId, user, visible, setVisible, registered } = props;
  const [values, setValues] = useState(() => startValues(user));
  const [consentError, setConsentError] = useState<string>();
  const { club_nick_name, memo = "", terms } = values;
  // Asks about the current nickname only while the form is open, so the mounted but hidden modal
  // sends nothing.
  const { data: isForbidden } = useQuery({
    ...forbiddenWordQuery(club_nick_name),
    enabled: visible,
  });
  const join = useJoinClub(registered);

  function change(changed: Partial<JoinValues>) {
    setValues((before) => ({ ...before, ...changed }));
    // Only a change that touches the consent clears its error; typing a message leaves it
    // standing.
    if ("terms" in changed) setConsentError(undefined);
  }

  function close() {
    setVisible(false);
    setConsentError(undefined);
  }

  function send() {
    // The consent error is set here and not derived like the others, so it first appears after a
    // press on send.
    if (!terms) return setConsentError(termsError(terms));
    const { member_name } = user;
    // onSettled closes the form after a failure too. Callbacks given to mutate are dropped when
    // the component unmounts first, so the form has to stay mounted until the answer arrives.
    join.mutate(
      { club_idx: clubId, member_name, club_nick_name, memo, terms },
      { onSettled: close },
    );
  }

  return (
    <ConfirmModal
      isVisible={visible}
      avoidKeyboard
      title={JOIN_TITLE}
      cancel={{ text: "취소", color: "text-black", bgColor: "bg-gray100", onPress: close }}
      confirm={{ text: "신청", bgColor: "bg-blue", onPress: send }}
    >
      <JoinFields
        autoFocus
        values={values}
        errors={{
          club_nick_name: isForbidden ? FORBIDDEN_WORD : nickNameError(club_nick_name),
          memo: memoError(memo),
          terms: consentError,
        }}
        onChange={change}
        consentColor={palette.red}
      />
    </ConfirmModal>
  );
}
