import { z } from "zod";

import type {
  PushAdApplication,
  PushAdRequest,
  PushRangeOption,
  PushTermsText,
} from "../../../src/features/leagues/types.ts";
import { listedCenter, staffOf } from "../../centers/staff.ts";
import { setting } from "../../core/settings.ts";
import { day, type Fields, id, typed } from "../../fields.ts";
import { boardIds } from "../../posts/boards.ts";
import { forbid, refuse } from "../../refusal.ts";
import { apiv2, test } from "../../routes.ts";
import { insert, one, run } from "../../store.ts";

const ranges = setting<PushRangeOption[]>("push-ad-ranges", [
  { distance: 3, price: 30_000 },
  { distance: 5, price: 50_000 },
  { distance: 10, price: 90_000 },
  { distance: 20, price: 150_000 },
]);

const terms = setting(
  "push-ad-terms",
  `<h2>푸시 광고 이용 약관</h2>
<h3>제1조 (신청)</h3>
<p>푸시 광고는 토브린 제휴볼링장의 운영자가 자신이 쓴 대회 글에 대해 한 번 신청할 수 있습니다.</p>
<h3>제2조 (승인과 발송)</h3>
<p>광고운영팀은 신청일로부터 5영업일 안에 내용을 검토하고, 실제 발송 일정과 요금 납부 방법을 유선으로 안내합니다. 사실과 다르거나 대회와 관계없는 문구는 승인되지 않습니다.</p>
<h3>제3조 (노출 범위)</h3>
<p>광고는 선택한 반경 안의 회원에게 발송됩니다. 수신을 거부한 회원에게는 발송되지 않습니다.</p>
<h3>제4조 (취소)</h3>
<p>발송 전에는 광고운영팀에 연락해 취소할 수 있으며, 발송된 광고는 취소할 수 없습니다.</p>
<h3>제5조 (개인정보)</h3>
<p>신청자의 이름과 연락처는 광고의 승인과 안내에만 사용합니다. 수신자의 정보는 신청자에게 제공되지 않습니다.</p>`,
);

/** The center of a competition post, as its author stands to it; nobody else may ask. */
function centerOfOwnPost(postId: number, memberId: number): PushAdRequest["center"] {
  const post = one<{ member_id: number; center_id: number }>`
    select member_id, center_id from posts where id = ${postId}
      and board_id = ${boardIds.competition} and center_id is not null and deleted_at is null`;
  if (!post) return refuse("대회 글을 찾을 수 없습니다.", { status: 404 });
  if (post.member_id !== memberId) forbid("글쓴이만 신청할 수 있습니다.");

  const center = listedCenter(post.center_id);
  const isManager = staffOf(center.id, "manager").some((manager) => manager.id === memberId);
  return { isAuth: Boolean(center.is_partner), isManager, name: center.name };
}

const requestOf = (postId: number) =>
  one<Omit<PushAdRequest, "center">>`select id, progress from push_ads where post_id = ${postId}`;

apiv2.get(
  "notifications/request",
  { query: z.object({ postId: id }) },
  ({ query, member }): PushAdRequest => ({
    center: centerOfOwnPost(query.postId, member.id),
    ...requestOf(query.postId),
  }),
);

const application = z.object({
  type: z.literal("league"),
  postId: id,
  title: typed(25),
  content: typed(35).refine(Boolean),
  additional: z.object({
    sendAt: day,
    registAt: day,
    startAt: day,
    range: z.number(),
  } satisfies Fields<PushAdApplication["additional"]>),
} satisfies Fields<PushAdApplication>);

apiv2.put("notifications/request", { body: application }, ({ body, member }) => {
  const { sendAt, registAt, startAt, range } = body.additional;
  const center = centerOfOwnPost(body.postId, member.id);
  if (!center.isAuth || !center.isManager) forbid("제휴볼링장의 운영자만 신청할 수 있습니다.");
  if (sendAt >= startAt || registAt >= startAt) refuse("대회일보다 앞선 날짜를 선택해주세요.");
  if (!ranges.read().some(({ distance }) => distance === range))
    refuse("광고 노출 범위를 확인해주세요.");

  // Sent again, as after a lost answer, it replaces a request that still waits for approval.
  run`delete from push_ads where post_id = ${body.postId} and progress = 'request'`;
  if (requestOf(body.postId)) refuse("이미 승인된 광고입니다.", { status: 409 });
  insert("push_ads", {
    post_id: body.postId,
    member_id: member.id,
    title: body.title,
    text: body.content,
    send_on: sendAt,
    enrol_on: registAt,
    start_on: startAt,
    range_km: range,
  });
});

apiv2.get("centers/:id/notification-users", {}, ({ params }): PushRangeOption[] => {
  listedCenter(params.id);
  return ranges.read();
});

apiv2.get("notifications/request-terms", { guest: true }, (): PushTermsText => terms.read());

/** Acts as the advertising team. */
test(
  "leagues/push-ad",
  { body: z.object({ postId: id, progress: z.enum(["wait", "complete"]) }) },
  ({ body }) => {
    run`update push_ads set progress = ${body.progress} where post_id = ${body.postId}`;
  },
);
