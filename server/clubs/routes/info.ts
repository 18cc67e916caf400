/*
 * Lists the club categories and lets members create a club or change its details. Both writing
 * routes share one set of form fields and pass them through columnsOf, which refuses a taken name
 * or an unknown category before anything is written. The center is handled apart by chosenCenter,
 * which takes the club's id. A new club also gets its master, chat room and boards.
 */
import { z } from "zod";

import type {
  ClubCategoryCode,
  ClubUpdate,
  CodeGroup,
  CreatedClub,
  NewClub,
} from "../../../src/features/clubs/form/types.ts";
import { chosenCenter } from "../../centers/requests.ts";
import { openClubRoom } from "../../chats/rooms.ts";
import { now } from "../../clock.ts";
import { picturePath } from "../../core/pictures.ts";
import { anything, type Fields, flag, id, typed, whole } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { insert, one, update } from "../../store.ts";
import { openClubBoards } from "../boards.ts";
import { categories } from "../categories.ts";
import { requireLevel } from "../members.ts";
import { levels } from "../rules.ts";

api(
  "global/code",
  { guest: true, body: z.object({ group_code: z.literal("club") } satisfies Fields<CodeGroup>) },
  (): { data: ClubCategoryCode[] } => ({ data: categories.read() }),
);

/**
 * Names are trimmed before they are measured, so spaces around them count towards neither limit.
 */
const form = {
  club_name: z
    .string()
    .trim()
    .min(2, "클럽명이 2글자보다 적습니다.")
    .max(12, "클럽명이 12글자보다 많습니다."),
  center_idx: whole,
  center_name: typed(100).default(""),
  intro: typed(Infinity).pipe(z.string().min(2, "클럽 소개 값이 2글자보다 적습니다.")),
  category: z
    .array(id.transform(String))
    .min(1, "클럽 구분을 선택해주세요.")
    .max(5, "최대 5개까지 선택 가능합니다."),
  display_avr_age: flag,
  symbol: z.array(picturePath).max(1),
};

const newClub = z.object({ ...form, center: anything } satisfies Fields<NewClub>);
const clubUpdate = z.object({ ...form, club_idx: id } satisfies Fields<ClubUpdate>);

/** All but the center, which a club can request only once it has an id. */
function columnsOf(body: Omit<z.infer<typeof newClub>, "center">, clubId = 0) {
  // When a club is edited, its own id is left out, or saving it under an unchanged name would be
  // refused. The name of a deleted club is free again.
  const namesake = one`
    select 1 from clubs where name = ${body.club_name} and deleted_at is null and id <> ${clubId}`;
  if (namesake) refuse("이미 사용 중인 클럽명입니다.");
  const known = categories.read().map(({ item_idx }) => item_idx);
  // Repeated codes pass this check and are dropped below: 3, 3, 5 is stored as 3, 5.
  if (!body.category.every((code) => known.includes(code))) refuse("클럽 구분을 확인해주세요.");
  return {
    name: body.club_name,
    intro: body.intro,
    categories: JSON.stringify([...new Set(body.category)]),
    is_age_shown: body.display_avr_age,
    symbol: body.symbol[0] ?? "",
  };
}

api("club/make/register", { body: newClub }, ({ body, member }): { data: CreatedClub } => {
  const clubId = insert("clubs", columnsOf(body));
  update("clubs", clubId, { center_id: chosenCenter(clubId, body.center_idx, body.center_name) });
  // The creator's profile name is cut to six characters, the most a club nickname may have.
  insert("club_members", {
    club_id: clubId,
    member_id: member.id,
    level: levels.master,
    nick_name: member.nick_name.slice(0, 6),
    joined_at: now(),
  });
  openClubRoom(clubId);
  openClubBoards(clubId);
  return { data: { club_idx: String(clubId) } };
});

api("club/admin/info/modify", { body: clubUpdate }, ({ body, member }) => {
  const { club_idx, center_idx, center_name } = body;
  requireLevel(club_idx, member.id, levels.manager);
  update("clubs", club_idx, {
    ...columnsOf(body, club_idx),
    center_id: chosenCenter(club_idx, center_idx, center_name),
  });
});
