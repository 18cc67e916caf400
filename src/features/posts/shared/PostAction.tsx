/*
 * Opens a menu from a dots button and leads from its rows to editing, a delete question or a
 * report sheet. The modals are driven through refs instead of state, and the menu switches to the
 * one that follows it. The delete and report rows depend on the same props as their modals, so
 * neither row appears without its modal being mounted.
 */
import { useRef } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import { MenuRow } from "@/ui/modals/MenuRow";
import { Modal } from "@/ui/modals/Modal";
import type { ModalHandle, SwitchingModalHandle } from "@/ui/modals/types";
import { Touch } from "@/ui/Touch";

import type { PostIds } from "../types";
import { ReportModal } from "./ReportModal";

/** The menu has a row for each of these that the viewer is given. */
interface PostActionProps {
  onEdit?: () => void;
  /** Called once the viewer has confirmed. The question stays until it is closed or the screen left. */
  onDelete?: (closeQuestion: () => void) => void;
  deleteQuestion?: string;
  /**
   * Names both the dots button and the menu it opens.
   */
  label?: string;
  /**
   * The whole object is spread into `ReportModal` as props, so its keys must match the names used
   * there.
   */
  report?: PostIds & { onModalAccept: () => void };
}

/** The button beside a post's title, and its menu. */
export function PostAction({
  onEdit,
  onDelete,
  report,
  deleteQuestion = "정말 삭제하시겠습니까?",
  label = "게시물 메뉴",
}: PostActionProps) {
  const user = useUser();
  const menu = useRef<SwitchingModalHandle>(null);
  const confirmation = useRef<SwitchingModalHandle>(null);
  const reportModal = useRef<ModalHandle>(null);

  function edit() {
    // Editing has no modal to switch to, so the menu is hidden here before the owner takes over.
    menu.current?.setVisible(false);
    onEdit?.();
  }

  function onReportModal() {
    // The row also shows to signed-out viewers. The check waits for the press: with a user the
    // menu switches to the sheet, without one it closes and a message explains why.
    if (user) return menu.current?.switch(reportModal.current);
    menu.current?.setVisible(false);
    flash("로그인 한 회원만 사용 가능 합니다.");
  }

  return (
    <>
      <Touch aria-label={label} hitSlop={vw(24)} onPress={() => menu.current?.setVisible(true)}>
        <DefaultIcon type="dots" fill={palette.gray200} />
      </Touch>
      <Modal ref={menu} label={label} bodyStyles={classes("w-520")}>
        <View style={classes("gap-2 bg-gray100")}>
          {onEdit && <MenuRow text="수정하기" onPress={edit} />}
          {onDelete && (
            <MenuRow text="삭제하기" onPress={() => menu.current?.switch(confirmation.current)} />
          )}
          {report && <MenuRow text="신고하기" onPress={onReportModal} />}
        </View>
      </Modal>
      {onDelete && (
        <AcceptModal
          ref={confirmation}
          withLogoMessage={deleteQuestion}
          accept={() => onDelete(() => confirmation.current?.setVisible(false))}
        />
      )}
      {report && <ReportModal ref={reportModal} {...report} />}
    </>
  );
}
