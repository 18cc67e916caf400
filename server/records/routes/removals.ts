/*
 * Removes what a member recorded: a whole practice, or the lane games linked to an entry in a
 * club's game. Both routes bind the removal to the signed-in member, the first through
 * deletePractice, the second by a query of its own.
 */
import { z } from "zod";

import type { ClubRecordId, PracticeDeletion } from "../../../src/features/records/types.ts";
import { type Fields, flag, id } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { one } from "../../store.ts";
import { deletePractice, linkLaneGames } from "../scores.ts";

const practice = z.object({ pgr_seq: id, is_del: flag } satisfies Fields<PracticeDeletion>);

api("my/practice/delete", { body: practice }, ({ body, member }) => {
  if (body.is_del) deletePractice(member.id, body.pgr_seq);
});

const record = z.object({ record_idx: id } satisfies Fields<ClubRecordId>);

/** Takes the lane games off what a member bowled in a club's game. The typed scores stay. */
api("lps/record/delete", { body: record }, ({ body, member }) => {
  // An entry names a club member, not a member, so ownership is found through club_members.
  const isOwn = one`
    select 1 from game_entries join club_members on club_members.id = club_member_id
    where game_entries.id = ${body.record_idx} and member_id = ${member.id}`;
  if (!isOwn) return refuse("기록을 찾을 수 없습니다.", { status: 404 });
  // An empty list leaves the entry without linked lane games.
  linkLaneGames({ entryId: body.record_idx }, []);
});
