/*
 * Reads a game's bowlers and creates, changes, removes and answers for its guests on the server.
 * Creating and answering are separate requests: attendGuests needs the clubmb_idx that a guest
 * gets only by being created. A refused answer there becomes the choice "W", so one refusal
 * doesn't reject the whole batch, while a failure of the other requests reaches the caller.
 */
import { type ApiBody, apiClient } from "@/core/api/client";

import type { GameAnswer, GameParams } from "../../types";
import type { Bowler, Guest, GuestFields, GuestUpdate, NewGuests } from "./types";

/** The club's members and the guests of this game. */
export async function fetchMembers(ids: GameParams): Promise<Bowler[]> {
  type Detail = { club_member_list?: Bowler[] | null };
  const { data } = await apiClient.post<ApiBody<Detail>, GameParams>("club/game/detail", ids);
  return data.club_member_list ?? [];
}

export async function registerGuests(
  ids: GameParams,
  new_member: GuestFields[],
): Promise<Bowler[]> {
  // Without new guests no request is sent, so a caller may pass whatever is left to create.
  if (new_member.length === 0) return [];
  const body = { ...ids, new_member };
  const { data } = await apiClient.post<ApiBody<Bowler[] | null>, NewGuests>(
    "club/admin/member/newjoin",
    body,
  );
  return data ?? [];
}

/** Level "0" removes the guest. */
export const updateGuest = (ids: GameParams, guest: Guest, level_code: "2" | "0") =>
  apiClient.post<unknown, GuestUpdate>("club/admin/member/update", {
    ...guest,
    member_aver: guest.member_aver ?? null,
    level_code,
    ...ids,
  });

/** Marks new guests as attending. One who is refused exists all the same, and is undecided. */
export const attendGuests = (ids: GameParams, guests: Bowler[]) =>
  Promise.all(
    guests.map((guest) =>
      apiClient
        .post<unknown, GameAnswer>("club/game/join", {
          ...ids,
          clubmb_idx: guest.clubmb_idx,
          choice: "T",
        })
        .then(
          (): Bowler => ({ ...guest, choice: "T" }),
          (): Bowler => ({ ...guest, choice: "W" }),
        ),
    ),
  );
