/*
 * Asks before a record's uploaded picture is sent to its club's chat room, naming the club in the
 * note.
 */
import type { AcceptModalProps } from "@/ui/modals/AcceptModal";

import type { ScoreRecord } from "../types";
import { Confirmation } from "./Confirmation";
import { useShareWithClub } from "./queries";

interface ShareRecordModalProps extends Pick<AcceptModalProps, "ref"> {
  game: ScoreRecord;
  close: () => void;
  image: string;
}

export function ShareRecordModal({ ref, game, close, image }: ShareRecordModalProps) {
  const sending = useShareWithClub();
  // Closes on success; after a failure the modal stays open for another try. The accept label
  // changes while the request is pending.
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
