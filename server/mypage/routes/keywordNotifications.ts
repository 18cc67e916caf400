import { z } from "zod";

import type { KeywordNotification, ReadAnswer } from "../../../src/features/mypage/pushes/types.ts";
import { now } from "../../clock.ts";
import { page } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { paged, toIsoTime } from "../../serializers.ts";
import { all, run, sql, type Sql } from "../../store.ts";

const allOf = (memberId: number) => sql`pushes.member_id = ${memberId} and kind = 'keyword'`;
const oneOf = (memberId: number, pushId: number) => sql`${allOf(memberId)} and id = ${pushId}`;

const refuseUnknown = () => refuse("알림을 찾을 수 없습니다.", { status: 404 });
const markRead = (which: Sql) =>
  run`update pushes set read_at = coalesce(read_at, ${now()}) where ${which}`;

interface AlertRow {
  id: number;
  ref_id: number;
  text: string;
  sent_at: string;
  read_at: string | null;
  /** Null once the post is deleted. */
  title: string | null;
}

function postOf({ ref_id, title }: AlertRow): KeywordNotification["post"] {
  if (title === null) return { id: ref_id, title: "삭제된 글입니다.", files: [] };
  const files = all<{ filePath: string }>`
    select path as filePath from files where owner = 'post' and owner_id = ${ref_id} order by sort`;
  return { id: ref_id, title, files };
}

apiv2.get(
  "notifications/keywords",
  { query: z.object({ page }) },
  ({ query, member }): KeywordNotification[] =>
    paged<AlertRow>(
      sql`
        select pushes.*, title from pushes left join posts on posts.id = ref_id and deleted_at is null
        where ${allOf(member.id)} order by sent_at desc, pushes.id desc`,
      query.page,
    ).map((row) => ({
      id: row.id,
      post: postOf(row),
      keywords: row.text,
      createdAt: toIsoTime(row.sent_at) ?? "",
      readAt: toIsoTime(row.read_at),
    })),
);

apiv2.patch("notifications/keywords/read", {}, ({ member }): ReadAnswer => {
  markRead(allOf(member.id));
  return { readAt: toIsoTime(now()) };
});

apiv2.patch("notifications/keywords/:id/read", {}, ({ params, member }): ReadAnswer =>
  markRead(oneOf(member.id, params.id)) ? { readAt: toIsoTime(now()) } : refuseUnknown(),
);

apiv2.delete("notifications/keywords/delete", {}, ({ member }) => {
  run`delete from pushes where ${allOf(member.id)}`;
});

apiv2.delete("notifications/keywords/:id/delete", {}, ({ params, member }) => {
  if (!run`delete from pushes where ${oneOf(member.id, params.id)}`) refuseUnknown();
});
