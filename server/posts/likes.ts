import { insert, one, run } from "../store.ts";

type Kind = "post" | "game" | "lesson";

export function likesOf(kind: Kind, targetId: number, viewerId?: number) {
  const likes = one<{ count: number; own: number | null }>`
    select count(*) as count, max(member_id = ${viewerId}) as own
    from likes where kind = ${kind} and target_id = ${targetId}`;
  return { count: likes?.count ?? 0, isLiked: Boolean(likes?.own) };
}

export function toggleLike(kind: Kind, targetId: number, memberId: number): void {
  const wasLiked = run`
    delete from likes where kind = ${kind} and target_id = ${targetId} and member_id = ${memberId}`;
  if (!wasLiked) insert("likes", { kind, target_id: targetId, member_id: memberId });
}
