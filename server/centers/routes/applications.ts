/*
 * Lets a member apply to run a center, lists the member's applications, and records the verdict on
 * one. Sending the form stores the application as "W" together with its photos; the review sets
 * "T" or "F", makes an accepted applicant manager and pushes the result to them. Once a center has
 * a manager, `center/auth/register` takes no further applications for it.
 */
import { z } from "zod";

import type {
  ApplicationRequest,
  ApplicationsRequest,
  CenterApplication,
} from "../../../src/features/centers/apply/types.ts";
import { push } from "../../core/pushes.ts";
import { anything, type Fields, flag, id } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { api, test } from "../../routes.ts";
import { all, insert, one, update } from "../../store.ts";
import { addedPhotos, changePhotos, photosOf, removedPhotos } from "../../core/photos.ts";
import { listedCenter, setManagers, staffOf } from "../staff.ts";

/**
 * A row of `center_applications`. The state is "W" from sending until the review, then "T" when
 * accepted or "F" when put on hold, with the reason in `comment`.
 */
interface Application {
  id: number;
  center_id: number;
  member_id: number;
  business_number: string;
  state: "W" | "F" | "T";
  comment: string;
}

const refuseUnknown = () => refuse("신청 내역을 찾을 수 없습니다.", { status: 404 });

// Without a `center_idx`, `coalesce` compares `center_id` with itself, so the member's
// applications for all centers are listed, the newest first.
api(
  "center/auth/list",
  { body: z.object({ center_idx: id.optional() } satisfies Fields<ApplicationsRequest>) },
  ({ body, member }): { data: CenterApplication[] } => ({
    data: all<Application>`
      select * from center_applications
      where member_id = ${member.id} and center_id = coalesce(${body.center_idx}, center_id)
      order by id desc`.map(({ id, center_id, business_number, state, comment }) => {
      const { name, addr1, addr2 } = listedCenter(center_id);
      return {
        auth_idx: String(id),
        center_idx: String(center_id),
        center_name: name,
        addr1,
        addr2,
        business_number,
        brnFile: photosOf("application", id),
        state,
        comment,
      };
    }),
  }),
);

/**
 * The fields marked `anything` are accepted because the app sends them, but are not used; a
 * `state` or `comment` in the form changes nothing. The number comes in groups and is checked
 * after joining: ["123", "45", "67890"] becomes "123-45-67890".
 */
const form = z.object({
  auth_idx: z.union([z.literal(""), id]).optional(),
  applied: anything,
  center_idx: id,
  center_name: anything,
  center_address: anything,
  business_number_1: anything,
  business_number_2: anything,
  business_number_3: anything,
  business_number: z
    .array(z.string())
    .transform((groups) => groups.join("-"))
    .pipe(z.string().regex(/^\d{3}-\d{2}-\d{5}$/, "유효하지 않은 사업자등록번호입니다.")),
  file: anything,
  brnFile: addedPhotos,
  deleteFiles: anything,
  delFile: removedPhotos,
  terms: flag.refine(Boolean, "이용약관 및 스코어 제휴를 동의해주세요."),
  state: anything,
  comment: anything,
} satisfies Fields<ApplicationRequest>);

/** A member has one application for a center: sending it again changes it, and it waits anew. */
api("center/auth/register", { body: form }, ({ body, member }) => {
  const center = listedCenter(body.center_idx);
  const own = one<Application>`
    select * from center_applications where center_id = ${center.id} and member_id = ${member.id}`;
  // An empty `auth_idx` passes, as in a first application. An id has to be that of the member's
  // own application for this very center.
  if (body.auth_idx && body.auth_idx !== own?.id) refuseUnknown();
  if (center.is_partner || staffOf(center.id, "manager").length > 0)
    refuse("등록된 제휴 볼링장입니다.");

  // Written on a repeated save too, so an application on hold loses its old comment and waits
  // again.
  const columns = { business_number: body.business_number, state: "W", comment: "" };
  if (own) update("center_applications", own.id, columns);
  const applicationId =
    own?.id ??
    insert("center_applications", { ...columns, center_id: center.id, member_id: member.id });

  changePhotos("application", applicationId, body.brnFile, body.delFile);
  // Counted after the change, because a repeated save may bring no new photo and still keep an
  // earlier one. The tests expect a refusal here to leave no application behind.
  if (photosOf("application", applicationId).length === 0)
    refuse("사업자등록증 사본을 첨부해주세요.");
});

const verdict = z.object({
  auth_idx: id,
  state: z.enum(["F", "T"]),
  comment: z.string().default(""),
});

/** The review, which the app has no screen for. An accepted applicant becomes the main manager. */
test("centers/review", { body: verdict }, ({ body: { auth_idx, state, comment } }) => {
  const { center_id, member_id } =
    one<Application>`select * from center_applications where id = ${auth_idx}` ?? refuseUnknown();
  update("center_applications", auth_idx, { state, comment });
  if (state === "T") setManagers(center_id, [member_id]);
  push({
    to: [member_id],
    kind: state === "T" ? "center-yes" : "center-hold",
    text: `${listedCenter(center_id).name} 제휴 신청이 ${state === "T" ? "승인" : "보류"}되었습니다.`,
    refId: center_id,
    link: `tovrin://center/${center_id}`,
  });
});
