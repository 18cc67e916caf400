/*
 * Saves a center's details and photos, and its list of managers. Both routes first check the
 * member's role through `staffOf`: the operator and managers may change everything here, a
 * reporter just the photos. The update form is therefore checked in two steps, with the photos in
 * `form` and the details in `details` once the role is known.
 */
import { z } from "zod";

import type { CenterUpdate, ManagersUpdate } from "../../../src/features/centers/edit/types.ts";
import { isOperator, type Member, memberByEmail } from "../../auth/members.ts";
import { anything, type Fields, id, typed, whole } from "../../fields.ts";
import { forbid, refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { update } from "../../store.ts";
import { placeOf } from "../addresses.ts";
import { addedPhotos, changePhotos, removedPhotos } from "../../core/photos.ts";
import { listedCenter, setManagers, staffOf } from "../staff.ts";

const hasRole = (member: Member, centerId: number, role: "manager" | "reporter") =>
  staffOf(centerId, role).some(({ id }) => id === member.id);

/**
 * The operator passes without being on the center's staff.
 */
const isAdministrator = (member: Member, centerId: number) =>
  isOperator(member) || hasRole(member, centerId, "manager");

const refuseOutsider = () => forbid("볼링장을 관리할 권한이 없습니다.");

const form = z.object({
  center_idx: id,
  center_name: anything,
  tel_1: anything,
  tel_2: anything,
  tel_3: anything,
  file: anything,
  file2: anything,
  centerFile: addedPhotos,
  centerInfoFile: addedPhotos,
  deleteFiles: anything,
  delFile: removedPhotos,
  // These are the `details`, which count only from those who may change them.
  tel: anything,
  open_time: anything,
  charge: anything,
  rental: anything,
  addr1: anything,
  addr2: anything,
  latitude: anything,
  longitude: anything,
  lane_cnt: anything,
  lane_type: anything,
  pinsetter: anything,
  center_type: anything,
} satisfies Fields<CenterUpdate>);

const filled = (longest: number) => typed(longest).pipe(z.string().min(1));
/**
 * Takes a number or a text, so "35.16" becomes 35.16. The text may not be empty, since
 * `Number("")` is 0 and would pass as a real coordinate; other words become NaN and are refused.
 */
const degrees = (limit: number) =>
  z
    .union([z.number(), z.string().min(1).transform(Number)])
    .pipe(z.number().min(-limit).max(limit));

/**
 * Applied to managers and the operator alone. Keys that are not listed here, such as the photos,
 * are dropped by the parse, so the rest can be spread into the row.
 */
const details = z.object({
  tel: z.string().regex(/^\d{2,4}-\d{3,4}-\d{3,4}$/, "전화번호를 확인해주세요."),
  open_time: filled(500),
  charge: filled(500),
  rental: filled(500),
  addr1: filled(100),
  addr2: typed(100),
  latitude: degrees(90),
  longitude: degrees(180),
  lane_cnt: whole.refine((count) => count <= 50),
  lane_type: z.enum(["", "합성", "우드", "우드/합성"]),
  pinsetter: z.enum(["", "AMF", "Brunswick", "아리랑", "양지", "유미컴", "코보엠", "DACOS", "VIA"]),
  center_type: z.enum(["", "일반", "락", "일반/락"]),
});

/** A reporter's form sends back the details as it read them; only its photos are taken. */
api("center/update", { body: form }, ({ body, member }) => {
  const center = listedCenter(body.center_idx);
  const isAdmin = isAdministrator(member, center.id);
  if (!isAdmin && !hasRole(member, center.id, "reporter")) refuseOutsider();

  // The form has one list of removed photos for both groups, so the same `delFile` goes to each
  // call.
  changePhotos("center", center.id, body.centerFile, body.delFile);
  changePhotos("center-info", center.id, body.centerInfoFile, body.delFile);
  // A reporter's save ends here with success, even if the details sent back would not pass the
  // checks, as on a center whose hours are still empty.
  if (!isAdmin) return;

  const { open_time, lane_cnt, center_type, ...columns } = details.parse(body);
  // The region is looked up again just when the address changes. Otherwise `place` is undefined
  // and the three region columns are passed without a value.
  const place = columns.addr1 === center.addr1 ? undefined : placeOf(columns.addr1, columns);
  update("centers", center.id, {
    ...columns,
    hours: open_time,
    lanes: lane_cnt,
    facility: center_type,
    sido: place?.sido,
    gugun: place?.gugun,
    dong: place?.dong,
  });
});

const managers = z.object({
  center_idx: id,
  managers: z.array(z.string().max(200)).max(7),
} satisfies Fields<ManagersUpdate>);

api("center/manager/insert", { body: managers }, ({ body, member }) => {
  const center = listedCenter(body.center_idx);
  if (!isAdministrator(member, center.id)) refuseOutsider();

  const [main] = staffOf(center.id, "manager");
  // A center without managers has no `main`, so any list may be saved for it.
  if (main && main.email !== body.managers[0]) refuse("첫 번째 운영진은 바꿀 수 없습니다.");

  // The main manager stays even after a withdrawal, when no account has the address any more.
  const ids = body.managers.map((email) =>
    email === main?.email
      ? main.id
      : (memberByEmail(email) ?? refuse(`회원정보가 없습니다. (${email})`)).id,
  );
  // The ids keep the order of the form, with the main manager first.
  setManagers(center.id, ids);
});
