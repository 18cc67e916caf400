import { useMutation } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import { now } from "@/core/clock";
import { documents } from "@/platform/documents";

/** Keeps a picture, given as a data address, and answers its path on the image host. */
export async function uploadPicture(file: string): Promise<string | undefined> {
  const body = { file, var1: "record" };
  return (await apiClient.post<{ aPath: string[] }>("upload/run", body)).aPath[0];
}

/** Puts a picture of the image host into a club's chat room, in the member's name. */
export const useShareWithClub = () => useMutation({ mutationFn: shareWithClub });

type Room = { room_id: string; cr_idx: string };

async function shareWithClub({ club_idx, image }: { club_idx: string; image: string }) {
  const { data, params } = await apiClient.post<
    ApiBody<{ room_info?: Room }, { member_idx: string }>
  >("chat/info", { club_idx });
  const { room_info: room } = data;
  if (!room) throw new Error("The club has no chat room.");

  const timestamp = Math.floor(now().getTime() / 1000) * 1000;
  const message = { msg: "", image, timestamp, mb_idx: params.member_idx };
  const notice = { cr_idx: room.cr_idx, msg: "사진을 보냈습니다." };
  await Promise.all([
    documents.add(room.room_id, message),
    // Without the notice the picture is there all the same: sent again, it would be there twice.
    apiClient.post("chat/push", notice).catch(() => undefined),
  ]);
}
