import { queryOptions } from "@tanstack/react-query";
import type { RefObject } from "react";
import type { View } from "react-native";

import { type ApiBody, apiClient } from "@/core/api/client";
import type { MemberClub } from "@/core/member/types";
import { useMutation } from "@/core/mutation";
import { flash } from "@/core/utils/flash";
import { addMessage, fetchRoom, messageStore, pushMessage } from "@/features/chats/queries";
import { timestamp } from "@/features/chats/shared/times";
import { captures } from "@/platform/captures";

import { latestRecordsQuery, MY_QUERY_KEYS } from "../queries";
import type {
  ChartAnswer,
  ChartRequest,
  RecordPicture,
  RecordType,
  ScoreRecord,
  UploadAnswer,
} from "../types";

export interface RecordFilter {
  memberId: number;
  type: RecordType;
  /** With the type "club". */
  club?: MemberClub;
}

const practiceFlags: Record<RecordType, ChartRequest["isPractice"]> = {
  all: "A",
  practice: "T",
  "all-clubs": "F",
  club: "F",
};

export function recordChartQuery({ memberId, type, club }: RecordFilter) {
  const body = {
    club_idx: club?.club_idx ?? null,
    isPractice: practiceFlags[type],
    ot_mb_idx: String(memberId),
  };
  return queryOptions({
    queryKey: MY_QUERY_KEYS.chart(body),
    queryFn: async () =>
      (await apiClient.post<ApiBody<ChartAnswer>, ChartRequest>("my/record", body)).data
        .my_record ?? {},
  });
}

export const filteredRecordsQuery = ({ memberId, type, club }: RecordFilter) =>
  latestRecordsQuery(memberId, {
    ot_mb_idx: String(memberId),
    type,
    ...(club && { club_idx: club.club_idx }),
  });

/** Captures a view and uploads the picture. The result is its path on the image host. */
export const useUploadCapture = () =>
  useMutation({
    mutationFn: async (view: RefObject<View | null>) => {
      const file = await captures.take(view, { format: "png", result: "data" });
      const { aPath } = await apiClient.post<UploadAnswer, RecordPicture>("upload/run", {
        file,
        var1: "record",
      });
      if (!aPath[0]) throw new Error("The upload stored no picture.");
      return aPath[0];
    },
    once: true,
  });

interface SharedPicture {
  game: ScoreRecord;
  image: string;
}

async function fetchClubRoom({ game }: SharedPicture) {
  const { data, params } = await fetchRoom({ club_idx: Number(game.club_idx) });
  if (!data.room_info) throw new Error("The club has no chat room.");
  return { room: data.room_info, params };
}

/** An upload has a path of its own, so its message tells whether it was posted. */
async function findPosted(shared: SharedPicture): Promise<true | undefined> {
  const { room } = await fetchClubRoom(shared);
  const where = { image: { is: shared.image } };
  const messages = await messageStore.query(room.room_id, { where, limit: 1 });
  return messages.length > 0 || undefined;
}

/** Posts an uploaded picture of a record in the chat room of the record's club. */
export const useShareWithClub = () =>
  useMutation<unknown, SharedPicture>({
    look: (shared) => Promise.resolve(() => findPosted(shared)),
    async mutationFn(shared) {
      const { image } = shared;
      const { room, params } = await fetchClubRoom(shared);

      const message = { msg: "", image, timestamp: timestamp(), mb_idx: params.member_idx };
      await Promise.all([
        addMessage(room.room_id, message),
        // A failed push is no failure: the picture is in the room, and a retry would post it twice.
        pushMessage({ cr_idx: room.cr_idx, msg: "사진을 보냈습니다." }).catch(() => undefined),
      ]);
    },
    keyOf: ({ image }) => image,
    once: true,
    onSuccess: (_, { game }) => flash(`${game.club_name} 채팅방에 전송했습니다.`),
  });
