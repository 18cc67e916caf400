/*
 * Answers one request with a row for each center where a member has bowled. The member is settled
 * first, then centersOf groups the games, and the mapping turns its rows into the field names of
 * the answer.
 */
import { z } from "zod";

import type {
  MyCenterRecord,
  MyCentersAnswer,
  MyCentersRequest,
} from "../../../src/features/records/types.ts";
import { type Fields, id } from "../../fields.ts";
import { api } from "../../routes.ts";
import { centersOf } from "../figures.ts";
import { ownerOf } from "../owner.ts";

/** Where a member has bowled, beside what everybody bowls there. The list is at the top of the body. */
api(
  "center/my/list",
  { guest: true, body: z.object({ ot_mb_idx: id.optional() } satisfies Fields<MyCentersRequest>) },
  ({ body, member }): MyCentersAnswer => {
    const memberId = ownerOf(body.ot_mb_idx, member);
    // The member's own averages go out as text with one decimal, everybody's as a number. A kind
    // never bowled at a center gives 0 games and "0.0".
    return {
      my_center: centersOf(memberId).map((center): MyCenterRecord => ({
        center_idx: String(center.center_id),
        center_name: center.name,
        center_avr: center.everybody.average,
        center_game_number: center.everybody.games,
        my_center_game_cnt: center.regular.games,
        my_center_avr: center.regular.average.toFixed(1),
        my_center_meetup_game_cnt: center.meetup.games,
        my_center_meetup_avr: center.meetup.average.toFixed(1),
        my_center_practics_game_cnt: center.practice.games,
        my_center_practics_avr: center.practice.average.toFixed(1),
      })),
    };
  },
);
