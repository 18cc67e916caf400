import { queryOptions } from "@tanstack/react-query";
import dayjs from "dayjs";

import { type ApiBody, apiClient } from "@/core/api/client";
import { now } from "@/core/clock";
import { patchQueries } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import { type Flag, toFlag } from "@/core/wire";

import { blockToast } from "../member/popupMember";
import { normalizeMember } from "../normalize";
import { fetchBlockedMembers, setBlocked } from "../queries";
import type { ChatMember, ChatSettings } from "../types";

export type SettingName = keyof ChatSettings;
type Settings = Partial<Record<SettingName, Flag | null>>;

export const settingsQuery = () =>
  queryOptions({
    queryKey: ["chats", "settings"],
    queryFn: async () => (await apiClient.post<ApiBody<Settings>>("member/modify/info")).data,
  });

/** How the toast of a change begins; the preview switch has none. */
const toastSubjects: Partial<Record<SettingName, string>> = {
  is_chat: "채팅 알림을",
  is_chat_invite: "1:1채팅 초대를",
};

export const useSaveSetting = (name: SettingName) =>
  useMutation({
    mutationFn: (isOn: boolean) =>
      apiClient.post<unknown, ChatSettings>("my/chat/update", { [name]: toFlag(isOn) }),
    queue: true,
    optimistic: (isOn) =>
      patchQueries<Settings>(settingsQuery().queryKey, (all) => ({ ...all, [name]: toFlag(isOn) })),
    onSuccess(_, isOn) {
      const subject = toastSubjects[name];
      const choice = isOn ? "허용" : "거부";
      const time = dayjs(now()).format("M월 D일 HH:mm:ss");
      if (subject) flash(`${subject} ${choice}하였습니다.\n수신${choice} : ${time}`);
    },
    // Silence may hide a success.
    onError: () => queryClient.invalidateQueries({ queryKey: settingsQuery().queryKey }),
  });

/** Fetched once each time the list opens: an unblocked member stays in it, to be blocked again. */
export const blocksQuery = () =>
  queryOptions({
    queryKey: ["chats", "blocks"],
    queryFn: async () =>
      (await fetchBlockedMembers()).map((member) =>
        normalizeMember({ ...member, is_blocked: "T" }),
      ),
    staleTime: Infinity,
    gcTime: 0,
  });

/** Unlike the member popup's block, this one writes no leave notices. */
export const useSetBlocked = (memberId: string) =>
  useMutation({
    mutationFn: (block: boolean) => setBlocked(memberId, block),
    // A recycled row of the list may get another member while a request is under way.
    keyOf: () => memberId,
    optimistic: (block) =>
      patchQueries<ChatMember[]>(blocksQuery().queryKey, (members) =>
        members.map((member) =>
          member.member_idx === memberId ? { ...member, is_blocked: toFlag(block) } : member,
        ),
      ),
    onSuccess: (_, block) => flash(blockToast(block)),
  });
