/*
 * Lets members write, list, open, change and delete their inquiries, and lets a test control
 * answer them. Routes that name an inquiry fetch it through `ownInquiry`, which ties the id to the
 * caller, before they touch it. Posting and changing share `form`, `columnsOf` and `savePhotos`.
 * Null columns carry the state: no `answer` means open, no `seen_at` means unread, no `deleted_at`
 * means listed.
 */
import { z } from "zod";

import type { UnreadAnswer } from "../../../src/features/home/types.ts";
import type { Inquiry, InquiryRequest } from "../../../src/features/mypage/inquiries/types.ts";
import { addedPhotos, changePhotos, photosOf, removedPhotos } from "../../core/photos.ts";
import { now } from "../../clock.ts";
import { push } from "../../core/pushes.ts";
import { anything, type Fields, id, page, typed } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { repeatedId } from "../../repeats.ts";
import { apiv2, test } from "../../routes.ts";
import { paged } from "../../serializers.ts";
import { insert, one, sql, update } from "../../store.ts";
import { answerInquiry, type InquiryRow, serializeInquiry } from "../inquiries.ts";

const refuseUnknown = () => refuse("문의를 찾을 수 없습니다.", { status: 404 });

/** Somebody else's inquiry is as unknown as one that never was. */
const ownInquiry = (memberId: number, inquiryId: number) =>
  one<InquiryRow>`
    select * from inquiries
    where id = ${inquiryId} and member_id = ${memberId}` ?? refuseUnknown();

apiv2.get("inquiry", { query: z.object({ page }) }, ({ query, member }): Inquiry[] =>
  paged<InquiryRow>(
    sql`
      select * from inquiries where member_id = ${member.id} and deleted_at is null
      order by written_at desc, id desc`,
    query.page,
  ).map(serializeInquiry),
);

apiv2.get("inquiry/unread/answer", {}, ({ member }): UnreadAnswer =>
  Boolean(one`
    select 1 from inquiries
    where member_id = ${member.id} and answer is not null and seen_at is null
      and deleted_at is null`),
);

apiv2.get("inquiry/:id", {}, ({ params, member }): Inquiry => {
  const row = ownInquiry(member.id, params.id);
  // Only an answered inquiry is marked, and only once; opening it earlier leaves `seen_at` null,
  // so the later answer still counts as unread. `row` is now older than the table, but the
  // serialized inquiry does not show `seen_at`.
  if (row.answer !== null && !row.seen_at) update("inquiries", row.id, { seen_at: now() });
  return serializeInquiry(row);
});

const form = z.object({
  category: z.enum(["일반문의", "클럽문의", "대회문의", "볼링장문의", "오류문의", "영상채널문의"]),
  title: typed(40).refine(Boolean, "제목을 입력해주세요"),
  contents: typed(5000).default(""),
  qaFile: addedPhotos,
  delFile: removedPhotos,
  deviceInfo: z.record(z.string().max(20), z.union([z.string().max(500), z.number()])).default({}),
  // The path names the inquiry.
  id: anything,
  // The same photos once more.
  file: anything,
  deleteFiles: anything,
} satisfies Fields<InquiryRequest>);
type Form = z.infer<typeof form>;

const columnsOf = ({ category, title, contents, deviceInfo }: Form) => ({
  category,
  title,
  contents,
  device: JSON.stringify(deviceInfo),
});

/**
 * Counts the photos after the change, so that added and removed ones are both considered: empty
 * contents with one photo pass, but not if `delFile` removes that photo. The inquiry's row must
 * exist already, as its id owns the photos.
 */
function savePhotos(inquiryId: number, { contents, qaFile, delFile }: Form): void {
  changePhotos("inquiry", inquiryId, qaFile, delFile);
  if (!contents && photosOf("inquiry", inquiryId).length === 0)
    refuse("내용이나 사진을 입력해주세요.");
}

apiv2.post("inquiry", { body: form }, ({ body, member }) => {
  const row = { ...columnsOf(body), member_id: member.id };
  // The row is compared before it gets `written_at`, since the time would make a second sending
  // look different. A repeat ends here without an error and stores nothing.
  if (repeatedId("inquiry", row, body.qaFile)) return;
  savePhotos(insert("inquiries", { ...row, written_at: now() }), body);
});

apiv2.patch("inquiry/:id", { body: form }, ({ params, body, member }) => {
  const row = ownInquiry(member.id, params.id);
  // `ownInquiry` also finds deleted rows, so they have to be turned away here.
  if (row.deleted_at) refuse("삭제된 글 입니다.", { status: 404 });
  if (row.answer !== null) refuse("답변이 완료된 문의는 수정할 수 없습니다.");
  // Replaces all four columns: a body without `deviceInfo` stores an empty object over the earlier
  // one.
  update("inquiries", row.id, columnsOf(body));
  savePhotos(row.id, body);
});

apiv2.delete("inquiry/:id", {}, ({ params, member }) => {
  const row = ownInquiry(member.id, params.id);
  // Deleting again keeps the time of the first deletion.
  update("inquiries", row.id, { deleted_at: row.deleted_at ?? now() });
});

/** Plays the operator. */
test("inquiries/answer", { body: z.object({ qa_idx: id, answer: typed(5000) }) }, ({ body }) => {
  // Looked up by id alone, because the operator answers other people's inquiries; the row then
  // tells whom to notify.
  const row = one<InquiryRow>`select * from inquiries where id = ${body.qa_idx}` ?? refuseUnknown();
  answerInquiry(row.id, body.answer);
  push({
    to: [row.member_id],
    kind: "news",
    text: "1:1문의에 답변이 등록되었습니다.",
    link: `tovrin://qa/${row.id}`,
  });
});
