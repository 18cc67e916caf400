/*
 * Coordinates three modals: the record itself, the removal of its lane games and the confirmation
 * before it is shared. Sharing starts in the header, which mounts a hidden copy of the record;
 * once its picture is uploaded, the path is stored and the detail modal gives way to the
 * confirmation. Parents merely show or hide the detail modal through the ref and supply the
 * record.
 */
import { type Ref, useImperativeHandle, useRef, useState } from "react";

import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { Modal } from "@/ui/modals/Modal";
import type { ModalHandle, SwitchingModalHandle } from "@/ui/modals/types";

import { RemoveLaneGamesModal } from "../shared/RemoveLaneGamesModal";
import type { ScoreRecord } from "../types";
import { RecordCapture } from "./RecordCapture";
import { ClubRecordFooter, ShareHeader } from "./recordDetailActions";
import { RecordSheet } from "./RecordSheet";
import { ShareRecordModal } from "./ShareRecordModal";

/**
 * Parents get setVisible alone; switching between the modals stays inside this component.
 */
export type RecordDetailHandle = Pick<ModalHandle, "setVisible">;

interface RecordDetailModalProps {
  ref?: Ref<RecordDetailHandle>;
  /** Absent until the first record is opened. */
  game: ScoreRecord | undefined;
  /** Called after the record's lane games were removed. */
  removeLpsData?: () => void;
}

/**
 * Shows one record. A record of one of the member's clubs can be sent to the club's chat room as a
 * picture, and its lane games can be changed or removed.
 */
export function RecordDetailModal({ ref, game, removeLpsData }: RecordDetailModalProps) {
  const recordDetailModal = useRef<SwitchingModalHandle>(null);
  const removeLpsModal = useRef<SwitchingModalHandle>(null);
  const shareRecordModal = useRef<SwitchingModalHandle>(null);
  /** Whether the off-screen copy for the picture is mounted. */
  const [sharing, setSharing] = useState(false);
  // Path of the last uploaded picture, empty until an upload succeeds.
  const [shareImageURI, setShareImageURI] = useState("");
  // False while there is no game. Where it is true the compiler also knows that game is defined,
  // which the footer and the two other modals rely on.
  const isMyClub = game?.is_my_club === "T";

  const setVisible = (visible: boolean) => recordDetailModal.current?.setVisible(visible);
  useImperativeHandle(ref, () => ({ setVisible }));

  // Stores the path before the switch, so that the confirmation has its image when it appears.
  function confirmUploaded(path: string) {
    setShareImageURI(path);
    recordDetailModal.current?.switch(shareRecordModal.current);
  }

  // Tells the parent first, then hides the modal and leaves for the main page, since the record on
  // display still holds the removed games.
  function leaveRemoved() {
    removeLpsData?.();
    removeLpsModal.current?.setVisible(false);
    navigate("Main");
  }

  // Hiding the detail modal resets sharing and so unmounts the hidden copy. An upload that ends
  // afterwards no longer reports, and the confirmation does not pop up after the member has left.
  return (
    <>
      <Modal
        ref={recordDetailModal}
        label="기록 상세"
        onModalHide={() => setSharing(false)}
        bodyStyles={classes("w-680 rounded-20")}
        header={isMyClub && <ShareHeader sharing={sharing} onPress={() => setSharing(true)} />}
        footer={
          isMyClub && (
            <ClubRecordFooter
              game={game}
              close={() => setVisible(false)}
              onRemove={() => recordDetailModal.current?.switch(removeLpsModal.current)}
            />
          )
        }
      >
        {game && <RecordSheet game={game} />}
        {game && sharing && (
          <RecordCapture
            game={game}
            onUploaded={confirmUploaded}
            onSettled={() => setSharing(false)}
          />
        )}
      </Modal>
      {isMyClub && (
        <>
          <RemoveLaneGamesModal ref={removeLpsModal} record={game} onRemoved={leaveRemoved} />
          <ShareRecordModal
            ref={shareRecordModal}
            game={game}
            close={() => shareRecordModal.current?.setVisible(false)}
            image={shareImageURI}
          />
        </>
      )}
    </>
  );
}
