import { useMutation } from "@tanstack/react-query";

import { apiClient } from "@/core/api/client";
import { addMessage, fetchRoom, pushMessage } from "@/features/chats/queries";
import { timestamp } from "@/features/chats/shared/times";

/** Keeps a picture, given as a data address, and answers its path on the image host. */
export async function uploadPicture(file: string): Promise<string | undefined> {
  const body = { file, var1: "record" };
  return (await apiClient.post<{ aPath: string[] }>("upload/run", body)).aPath[0];
}

/** Puts a picture of the image host into a club's chat room, in the member's name. */
export const useShareWithClub = () => useMutation({ mutationFn: shareWithClub });

async function shareWithClub({ club_idx, image }: { club_idx: string; image: string }) {
  const { data, params } = await fetchRoom({ club_idx: Number(club_idx) });
  const { room_info: room } = data;
  if (!room) throw new Error("The club has no chat room.");

  const message = { msg: "", image, timestamp: timestamp(), mb_idx: params.member_idx };
  await Promise.all([
    addMessage(room.room_id, message),
    // Without the notice the picture is there all the same: sent again, it would be there twice.
    pushMessage({ cr_idx: room.cr_idx, msg: "사진을 보냈습니다." }).catch(() => undefined),
  ]);
}
