/*
 * Shows a record's lane games in a dialog, with buttons below the card to edit, delete or share.
 * Visibility belongs to the parent, but the dialog also waits until the summary has loaded or
 * failed, so it does not open on an empty card. Deleting takes two dialogs in turn: remove sets a
 * flag and closes the card, and the card's onHide then opens the confirmation. Sharing captures
 * the view behind the card ref, which leaves the buttons out of the picture.
 */
import { useQuery } from "@tanstack/react-query";
import { useRef } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { RemoveLaneGamesModal } from "@/features/records/shared/RemoveLaneGamesModal";
import { captures } from "@/platform/captures";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ModalLayer } from "@/ui/modals/ModalLayer";
import { useShareSnapShot } from "@/ui/modals/SnapShotModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import { LpsCard, type LpsCardProps } from "./LpsCard";
import { lpsSummaryQuery } from "./queries";

/**
 * The summary is left out because it is loaded here, from recordId and type.
 */
interface LpsRecordModalProps extends Omit<LpsCardProps, "summary"> {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  recordId: number;
  type: string;
}

/** The lane games of a bowler's record. Anybody can share the card; its owner can change the games. */
export function LpsRecordModal({
  isVisible,
  setIsVisible,
  clubMember,
  game,
  recordId,
  type,
}: LpsRecordModalProps) {
  const { data: summary, isError, error, refetch } = useQuery(lpsSummaryQuery(recordId, type));
  const user = useUser();
  // Set on the view around the card. That view has collapsable={false}, which keeps Android from
  // flattening it away and leaving nothing to capture.
  const card = useRef<View>(null);
  const confirmation = useRef<SwitchingModalHandle>(null);
  // A ref and not state: it is read once the card has hidden, and nothing drawn depends on it.
  const isRemoving = useRef(false);
  const sharing = useShareSnapShot(() => captures.take(card, { format: "jpg", quality: 1 }));
  // Number() is needed because a strict comparison of a string with a number is false. With nobody
  // signed in this is false too, and then neither the owner's buttons nor the confirmation are
  // rendered.
  const isOwner = !!user && Number(user.member_idx) === clubMember.userId;
  const record_idx = String(recordId);

  const close = () => setIsVisible(false);

  function edit() {
    // Closed first, so that the dialog does not stay open over the edit screen.
    close();
    navigate("GamesLpsEdit", { record_idx });
  }

  function remove() {
    // Set before closing, so that the flag is already up when onHide runs.
    isRemoving.current = true;
    close();
  }

  // A phone shows one dialog at a time: the question waits until the card is gone.
  function askWhenGone() {
    // After any other way of closing, the flag is still false and no question follows.
    if (isRemoving.current) confirmation.current?.setVisible(true);
    // Cleared here, or the next plain close would ask about deleting again.
    isRemoving.current = false;
  }

  // The confirmation stands beside the ModalLayer and not inside it, because it has to open after
  // the card has gone.
  return (
    <>
      <ModalLayer
        isVisible={isVisible && (!!summary || isError)}
        label="자동기록"
        entrance="slide"
        duration={300}
        dim={0.4}
        onBack={close}
        onBackdropPress={close}
        onHide={askWhenGone}
      >
        <View pointerEvents="box-none" style={classes("w-680 gap-16 align-self-center")}>
          <View
            ref={card}
            collapsable={false}
            style={classes("rounded-20 overflow-hidden bg-white")}
          >
            {summary ? (
              <LpsCard game={game} clubMember={clubMember} summary={summary} />
            ) : (
              <FailedNotice error={error} onRetry={() => void refetch()} />
            )}
          </View>
          {summary && (
            <View pointerEvents="box-none" style={classes("flex-row gap-16")}>
              {isOwner && <OwnerButton text="수정" color="blue" onPress={edit} />}
              {isOwner && <OwnerButton text="삭제" color="red" onPress={remove} />}
              <ShareButton onPress={() => sharing.mutate()} />
            </View>
          )}
        </View>
      </ModalLayer>
      {isOwner && (
        <RemoveLaneGamesModal
          ref={confirmation}
          record={{ record_idx, club_idx: String(game.clubId) }}
          onRemoved={() => confirmation.current?.setVisible(false)}
        />
      )}
    </>
  );
}

interface OwnerButtonProps {
  text: string;
  color: "blue" | "red";
  onPress: () => void;
}

function OwnerButton({ text, color, onPress }: OwnerButtonProps) {
  return (
    <ScaleButton onPress={onPress} style={classes(`h-76 px-40 rounded-38 flex-center bg-${color}`)}>
      <Base size={26} isBold color={palette.white}>
        {text}
      </Base>
    </ScaleButton>
  );
}

/**
 * Shows an icon without text, so the aria-label is the name a screen reader gets. The auto margin
 * pushes it to the right end of the row, with or without the owner's buttons.
 */
function ShareButton({ onPress }: { onPress: () => void }) {
  return (
    <ScaleButton
      aria-label="자동기록 공유"
      onPress={onPress}
      style={classes("ml-auto w-76 h-76 rounded-38 flex-center bg-white")}
    >
      <Drawing
        shapes={[
          {
            line: "M10 5H6A2 2 0 0 0 4 7V18A2 2 0 0 0 6 20H17A2 2 0 0 0 19 18V14M14 4H20V10M20 4L11 13",
          },
        ]}
        grid={[24, 24]}
        width={vw(40)}
        height={vw(40)}
        color={palette.black}
      />
    </ScaleButton>
  );
}
