/*
 * Shows the actions that the rights allow for one comment and carries each to its end. Mounting
 * opens the menu; reporting and deleting switch from it to a second dialog, while editing closes
 * it and hands the comment to the parent once it is hidden. Deletion runs as a mutation that may
 * draw its result early and take it back on failure.
 */
import { useEffect, useRef } from "react";
import { View } from "react-native";

import { useMutation } from "@/core/mutation";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import { MenuRow } from "@/ui/modals/MenuRow";
import { Modal } from "@/ui/modals/Modal";
import type { ModalHandle, SwitchingModalHandle } from "@/ui/modals/types";

import { unlessDeleted } from "../queries";
import { ReportModal } from "../shared/ReportModal";
import type { BoardComment } from "../types";
import { type CommentRequests, reloadAfterSilence } from "./queries";

/** What the viewer may do with a comment. */
export interface CommentRights {
  /**
   * Each flag only shows or hides its row; the handlers do not check it again.
   */
  canEdit: boolean;
  canReport: boolean;
  canDelete: boolean;
}

interface CommentMenuProps {
  comment: BoardComment;
  rights: CommentRights;
  requests: CommentRequests;
  edit: (comment: BoardComment) => void;
  /**
   * Called once the deletion has succeeded, not when it is merely drawn in advance.
   */
  removeComment: (comment_idx: Id) => void;
  reportComment?: () => void;
}

/** A comment's menu, which opens as it is mounted, with the dialogs it leads to. */
export function CommentMenu({
  comment,
  rights,
  requests,
  edit,
  removeComment,
  reportComment,
}: CommentMenuProps) {
  const user = useUser();
  const menu = useRef<SwitchingModalHandle>(null);
  const confirmation = useRef<SwitchingModalHandle>(null);
  const reportSheet = useRef<ModalHandle>(null);
  // Carries the choice from the press to `onModalHide`, which also runs when the menu closes for
  // another reason. A ref is enough, as nothing drawn depends on it.
  const wantsToEdit = useRef(false);

  // Runs after the first drawing, when the ref to the menu has been filled.
  useEffect(() => menu.current?.setVisible(true), []);

  const remove = useMutation({
    mutationFn: () => unlessDeleted(requests.remove(comment)),
    once: true,
    // Without `markRemoved` nothing is drawn early, and the row stays in place until the server
    // has answered. The function it returns is the way back after a failure.
    optimistic: () => requests.markRemoved?.(comment),
    onError(error) {
      reloadAfterSilence(requests, error);
      // The row has come back, and the question would hide that.
      if (requests.markRemoved) confirmation.current?.setVisible(false);
    },
    onSuccess() {
      // Runs only after the server's answer, so the question stays on screen while the request is
      // under way.
      flash("삭제되었습니다.");
      removeComment(comment.comment_idx);
      confirmation.current?.setVisible(false);
    },
  });

  function chooseEdit() {
    wantsToEdit.current = true;
    menu.current?.setVisible(false);
  }

  // A visitor who is not logged in gets the message and no report sheet. The sheet's ref is also
  // empty where the requests have no post, because it is then not drawn.
  function chooseReport() {
    if (!user) flash("로그인 한 회원만 사용 가능 합니다.");
    menu.current?.switch(user && reportSheet.current);
  }

  return (
    <>
      <Modal
        ref={menu}
        label="댓글 메뉴"
        // The field can take the focus only when the menu has let go of it.
        onModalHide={() => wantsToEdit.current && edit(comment)}
      >
        <View style={classes("gap-2 bg-gray100")}>
          {rights.canEdit && <MenuRow text="수정하기" onPress={chooseEdit} />}
          {rights.canReport && <MenuRow text="신고하기" onPress={chooseReport} />}
          {rights.canDelete && (
            <MenuRow text="삭제하기" onPress={() => menu.current?.switch(confirmation.current)} />
          )}
        </View>
      </Modal>
      <AcceptModal
        ref={confirmation}
        withLogoMessage="해당 댓글을 삭제하시겠습니까?"
        accept={() => remove.mutate()}
      />
      {requests.post && (
        <ReportModal
          ref={reportSheet}
          {...requests.post}
          comment_idx={comment.comment_idx}
          onModalAccept={reportComment}
        />
      )}
    </>
  );
}
