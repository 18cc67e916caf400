/*
 * Runs the join form for screens that are open to members, driven from outside through a modal
 * handle. A press on send goes through `submit`: local rules first, then a check of the nickname
 * on the server, and only then the join request. The `isWanted` ref links the steps, so that
 * closing the form during the check stops the join. Errors are computed all the time but shown
 * only after the first press.
 */
import { useQuery } from "@tanstack/react-query";
import { type RefObject, useRef, useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import type { AuthUser } from "@/core/session/types";
import { classes } from "@/core/styles";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { FORBIDDEN_WORD, NICK_NAME_LENGTH, nickNameError } from "../shared/nickName";
import { JoinFields } from "./JoinFields";
import { JOIN_TITLE, type JoinValues, memoError, startValues, termsError } from "./joinForm";
import { forbiddenWordQuery, useCheckNickName, useJoinClub } from "./queries";

interface JoinClubMemberModalProps {
  ref: RefObject<SwitchingModalHandle | null>;
  user: AuthUser;
  club_idx: string;
  registered: (clubmb_idx: Id | undefined) => void;
}

/** The join form of the tabs for members. It sends nothing that breaks a rule. */
export function JoinClubMemberModal({ ref, user, club_idx, registered }: JoinClubMemberModalProps) {
  const [values, setValues] = useState(() => startValues(user));
  const [wasSubmitted, setWasSubmitted] = useState(false);
  const [isShown, setIsShown] = useState(false);
  const fields = useRef<{ focus: () => void }>(null);
  /** Whether the last press of the send button still stands. */
  const isWanted = useRef(false);

  const { club_nick_name, memo, terms } = values;
  const lengthError = nickNameError(club_nick_name);
  // Waits until the modal is shown and the nickname passes the local rules, so a name already
  // known to be invalid costs no request.
  const { data: isForbidden } = useQuery({
    ...forbiddenWordQuery(club_nick_name),
    enabled: isShown && !lengthError,
  });
  const check = useCheckNickName();
  const join = useJoinClub();

  const errors = {
    club_nick_name: lengthError ?? (isForbidden ? FORBIDDEN_WORD : undefined),
    memo: memoError(memo),
    terms: termsError(terms),
  };

  // JoinFields lets one character too many through, and it is cut off here. An edit of another
  // field leaves `typed` undefined and keeps the old nickname, while an emptied field gives "" and
  // is stored, because ?? only replaces null and undefined.
  function change({ club_nick_name: typed, ...rest }: Partial<JoinValues>) {
    setValues((before) => ({
      ...before,
      ...rest,
      club_nick_name: typed?.slice(0, NICK_NAME_LENGTH) ?? before.club_nick_name,
    }));
  }

  // Used for the back button and the backdrop: it hides the form but keeps the input. `cancel`
  // also resets the fields and hides the errors again.
  function close() {
    isWanted.current = false;
    ref.current?.setVisible(false);
  }

  function cancel() {
    close();
    setValues(startValues(user));
    setWasSubmitted(false);
  }

  function submit() {
    setWasSubmitted(true);
    // A known forbidden word does not stop here; the server check that follows decides about the
    // name.
    if (lengthError || errors.memo || !terms || join.isPending) return;
    // Taken before the check starts, so edits made while it runs do not end up in the request
    // unchecked.
    const request = { club_idx, member_name: user.member_name, club_nick_name, memo, terms };
    isWanted.current = true;
    check.mutate(club_nick_name, {
      onSuccess(isRefused) {
        // A ref is read here because the callback would see an old value of a state variable.
        // After a refusal or a close nothing is sent.
        if (isRefused || !isWanted.current) return;
        join.mutate(request, { onSuccess: (answer) => registered(answer.clubmb_idx) });
      },
    });
  }

  return (
    <AcceptModal
      ref={ref}
      avoidKeyboard
      label={JOIN_TITLE}
      acceptText="신청"
      theme={Object.values(errors).some(Boolean) ? palette.gray200 : palette.blue}
      isAccepting={check.isPending}
      accept={submit}
      cancel={cancel}
      onBackPress={close}
      onBackdropPress={close}
      onModalShow={() => {
        // Starts the forbidden word query, then moves the focus once the modal is on screen.
        setIsShown(true);
        fields.current?.focus();
      }}
      onModalHide={() => setIsShown(false)}
    >
      <View style={classes("px-40 pt-50 pb-40 gap-36")}>
        <Base size={28} isBold style={classes("text-center")}>
          {JOIN_TITLE}
        </Base>
        <JoinFields
          ref={fields}
          values={values}
          errors={wasSubmitted ? errors : {}}
          onChange={change}
          consentColor={palette.blue}
        />
      </View>
    </AcceptModal>
  );
}
