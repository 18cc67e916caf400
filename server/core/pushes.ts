import { now } from "../clock.ts";
import { all, insert, run } from "../store.ts";

type PushKind =
  "news" | "game" | "chat" | "keyword" | "club-yes" | "club-no" | "center-yes" | "center-hold";

interface Push {
  to: number[];
  kind: PushKind;
  text: string;
  /** The address it leads to. */
  link?: string;
  /** What it is about, where the kind has such a thing. */
  refId?: number;
  /** Who caused it and needs no notice. */
  except?: number;
}

/** Answers to a member's own application arrive whether or not pushes are wanted. */
const isResult = (kind: PushKind) => /^(club|center)-/.test(kind);

/** Sends a notice to members who want pushes. */
export function push({ to, kind, text, link = "", refId, except }: Push): void {
  const receivers = all<{ id: number }>`
    select id from members
    where id in (select value from json_each(${to})) and id is not ${except}
      and (is_push or ${isResult(kind)}) and deleted_at is null`;
  for (const { id } of receivers)
    insert("pushes", { member_id: id, kind, ref_id: refId, text, link, sent_at: now() });
}

/** A phone belongs to whoever signed in on it last. */
export function registerPhone(token: string, memberId: number): void {
  run`insert or replace into push_devices (token, member_id) values (${token}, ${memberId})`;
}

export function forgetPhones(memberId: number): void {
  run`delete from push_devices where member_id = ${memberId}`;
}

/** The home tab has popped this result up, and will not do so again. */
export function markShown(pushId: number): void {
  run`update pushes set shown_at = ${now()} where id = ${pushId} and shown_at is null`;
}
