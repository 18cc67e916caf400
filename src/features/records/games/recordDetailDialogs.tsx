/*
 * Asks for confirmation before lane scores are deleted or a record's picture is sent to the club's
 * chat. Each exported dialog pairs one mutation with the private layout, which puts the lines and
 * a note into an accept modal. The parent holds the ref and passes close, which is called only
 * once the mutation has succeeded.
 */
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { AcceptModal, type AcceptModalProps } from "@/ui/modals/AcceptModal";

import { LogoNotice } from "../LogoNotice";
import type { ScoreRecord } from "../types";
import { useRemoveLaneGames, useShareWithClub } from "./queries";

interface DialogProps extends Pick<AcceptModalProps, "ref"> {
  game: ScoreRecord;
  close: () => void;
}

export function RemoveLaneGamesModal({
  ref,
  game,
  close,
  onRemoved,
}: DialogProps & { onRemoved?: () => void }) {
  const removal = useRemoveLaneGames();

  function removeLps() {
    // All three steps wait for success, in this order: the parent hears of the removal, the dialog
    // closes, and the app goes to the main screen. After a failure none of them runs.
    removal.mutate(game.record_idx, {
      onSuccess() {
        onRemoved?.();
        close();
        navigate("Main");
      },
    });
  }

  return (
    <Confirmation
      ref={ref}
      accept={removeLps}
      lines={["자동기록점수를", "삭제하시겠습니까?"]}
      note="클럽 기록은 삭제되지 않습니다."
    />
  );
}

export function ShareRecordModal({ ref, game, close, image }: DialogProps & { image: string }) {
  const sending = useShareWithClub();
  // The image must be the path of a finished upload: the mutation posts it as it is and also uses
  // it as its key.
  const shareByChat = () => sending.mutate({ game, image }, { onSuccess: close });

  return (
    <Confirmation
      ref={ref}
      accept={shareByChat}
      acceptText={sending.isPending ? "전송 중" : "확인"}
      lines={["클럽채팅방에", "자동기록 이미지를", "전송합니다."]}
      note={game.club_name}
    />
  );
}

interface ConfirmationProps extends Pick<AcceptModalProps, "ref" | "accept" | "acceptText"> {
  lines: string[];
  note: string;
}

/**
 * The ref, accept and acceptText pass straight to the modal. The spread comes before the theme, so
 * the fixed colours win.
 */
function Confirmation({ lines, note, ...modal }: ConfirmationProps) {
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
          {note}
        </Base>
      </LogoNotice>
    </AcceptModal>
  );
}
