/*
 * Asks before the lane games of a club record are deleted, and starts the deletion once the user
 * accepts.
 */
import type { AcceptModalProps } from "@/ui/modals/AcceptModal";

import { Confirmation } from "../games/Confirmation";
import { useRemoveLaneGames } from "../queries";
import type { ScoreRecord } from "../types";

interface RemoveLaneGamesModalProps extends Pick<AcceptModalProps, "ref"> {
  record: Pick<ScoreRecord, "record_idx" | "club_idx">;
  /** The dialog stays open until this closes it. */
  onRemoved: () => void;
}

export function RemoveLaneGamesModal({ ref, record, onRemoved }: RemoveLaneGamesModalProps) {
  const removal = useRemoveLaneGames();
  // `onRemoved` hangs on success alone, so a failed deletion doesn't call it and the caller isn't
  // told to close the dialog.
  const removeLps = () => removal.mutate(record, { onSuccess: onRemoved });
  return (
    <Confirmation
      ref={ref}
      accept={removeLps}
      lines={["자동기록점수를", "삭제하시겠습니까?"]}
      note="클럽 기록은 삭제되지 않습니다."
    />
  );
}
