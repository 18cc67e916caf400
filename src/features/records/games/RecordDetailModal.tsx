import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from "react";
import { ActivityIndicator, View } from "react-native";

import { messageOf } from "@/core/api/client";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { captures } from "@/platform/captures";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { AcceptModal, type AcceptModalProps } from "@/ui/modals/AcceptModal";
import { Modal } from "@/ui/modals/Modal";
import type { ModalHandle, SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton, type ScaleButtonProps } from "@/ui/ScaleButton";

import { LogoNotice } from "../LogoNotice";
import type { ScoreRecord } from "../types";
import { useRemoveLaneGames } from "./queries";
import { RecordSheet } from "./RecordSheet";
import { uploadPicture, useShareWithClub } from "./shareWithClub";

export type RecordDetailHandle = Pick<ModalHandle, "setVisible">;

interface RecordDetailModalProps {
  ref?: Ref<RecordDetailHandle>;
  /** None before the first one is opened. */
  game: ScoreRecord | undefined;
  /** The lane games of the record are gone. */
  removeLpsData?: () => void;
}

/**
 * Shows one record. One of the member's own club can be sent to its chat room as a picture, and the
 * lane games attached to it can be changed or taken off.
 */
export function RecordDetailModal({ ref, game, removeLpsData }: RecordDetailModalProps) {
  const recordDetailModal = useRef<SwitchingModalHandle>(null);
  const removeLpsModal = useRef<SwitchingModalHandle>(null);
  const shareRecordModal = useRef<SwitchingModalHandle>(null);
  const viewShot = useRef<View>(null);
  const [sharing, setSharing] = useState(false);
  const [shareImageURI, setShareImageURI] = useState<string>();
  const sending = useShareWithClub();
  const removal = useRemoveLaneGames();

  useImperativeHandle(ref, () => ({
    setVisible: (visible) => recordDetailModal.current?.setVisible(visible),
  }));

  const { club_idx = "", game_idx, club_name, record_idx } = game ?? {};
  const isMyClub = game?.is_my_club === "T";

  /** Runs once the whole sheet has been laid out beside the one on the screen. */
  async function capture() {
    const sheet = viewShot.current;
    try {
      const picture = await captures.take(viewShot, { format: "png", result: "data" });
      const path = await uploadPicture(picture);
      // Closed in the meantime: another record, of another club, may be open by now.
      if (viewShot.current !== sheet) return;
      setShareImageURI(path);
      recordDetailModal.current?.switch(shareRecordModal.current);
    } catch (error) {
      flash(messageOf(error));
    }
    setSharing(false);
  }

  function shareByChat() {
    if (sending.isPending || !shareImageURI) return;
    sending.mutate(
      { club_idx, image: shareImageURI },
      {
        onSuccess() {
          flash(`${club_name} 채팅방에 전송했습니다.`);
          shareRecordModal.current?.setVisible(false);
        },
        onError: (error) => flash(messageOf(error)),
      },
    );
  }

  function removeLps() {
    if (removal.isPending) return;
    removal.mutate(record_idx, {
      onSuccess() {
        flash("자동기록이 삭제되었습니다.");
        removeLpsData?.();
        removeLpsModal.current?.setVisible(false);
        navigate("Main");
      },
      onError: (error) => flash(messageOf(error)),
    });
  }

  function leaveFor(open: () => void) {
    recordDetailModal.current?.setVisible(false);
    open();
  }

  return (
    <>
      <Modal
        ref={recordDetailModal}
        label="기록 상세"
        onModalHide={() => setSharing(false)}
        bodyStyles={classes("w-680 rounded-20")}
        header={
          isMyClub && (
            <View style={classes("flex-row justify-flex-end w-680 mb-16")}>
              <OutsideButton disabled={sharing} onPress={() => setSharing(true)}>
                {sharing ? (
                  <ActivityIndicator color={palette.white} />
                ) : (
                  <DefaultIcon type="chat" size={vw(45)} fill={palette.white} />
                )}
                <OutsideText>클럽채팅방에 자랑하기</OutsideText>
              </OutsideButton>
            </View>
          )
        }
        footer={
          isMyClub && (
            <View style={classes("flex-row gap-16 w-680 mt-16")}>
              <OutsideButton
                onPress={() => leaveFor(() => navigate("GamesLpsEdit", { record_idx }))}
              >
                <OutsideText>수정</OutsideText>
              </OutsideButton>
              <OutsideButton
                onPress={() => recordDetailModal.current?.switch(removeLpsModal.current)}
              >
                <OutsideText>삭제</OutsideText>
              </OutsideButton>
              <View style={classes("ml-auto")}>
                <OutsideButton
                  onPress={() =>
                    leaveFor(() => navigate("GamesNavigation", { club_idx, game_idx }))
                  }
                >
                  <OutsideText>정모바로가기</OutsideText>
                </OutsideButton>
              </View>
            </View>
          )
        }
      >
        {game && <RecordSheet game={game} />}
        {game && sharing && (
          <View
            ref={viewShot}
            aria-hidden
            collapsable={false}
            onLayout={() => void capture()}
            style={classes("position-absolute top-0 left-720 w-680")}
          >
            <RecordSheet game={game} isWhole />
          </View>
        )}
      </Modal>

      <Question
        ref={removeLpsModal}
        accept={removeLps}
        lines={["자동기록점수를", "삭제하시겠습니까?"]}
      >
        클럽 기록은 삭제되지 않습니다.
      </Question>
      <Question
        ref={shareRecordModal}
        accept={shareByChat}
        acceptText={sending.isPending ? "전송 중" : "확인"}
        lines={["클럽채팅방에", "자동기록 이미지를", "전송합니다."]}
      >
        {club_name}
      </Question>
    </>
  );
}

/** Beside the sheet, where the page shines through: it brings a dark ground of its own. */
function OutsideButton(button: Pick<ScaleButtonProps, "onPress" | "disabled" | "children">) {
  return (
    <ScaleButton
      {...button}
      hitSlop={vw(12)}
      style={[classes("flex-row flex-center gap-12 h-68 px-28 rounded-34"), darkened]}
    />
  );
}

const darkened = { backgroundColor: "rgba(0, 0, 0, 0.85)" };

function OutsideText({ children }: { children: string }) {
  return (
    <Base size={26} isBold color={palette.white}>
      {children}
    </Base>
  );
}

interface QuestionProps extends Pick<AcceptModalProps, "ref" | "accept" | "acceptText"> {
  lines: string[];
  /** What stands in blue below them. */
  children: ReactNode;
}

function Question({ lines, children, ...modal }: QuestionProps) {
  return (
    <AcceptModal
      {...modal}
      theme={palette.red}
      cancelTheme={palette.dark}
      cancelTextColor={palette.white}
      bodyStyles={classes("rounded-20")}
    >
      <LogoNotice lines={lines}>
        <Base size={26} isBold color={palette.blue} style={classes("text-center")}>
          {children}
        </Base>
      </LogoNotice>
    </AcceptModal>
  );
}
