import { z } from "zod";

import type {
  LatestRecordsRequest,
  ScoreRecordAnswer,
} from "../../../src/features/records/types.ts";
import { type Fields, id } from "../../fields.ts";
import { api } from "../../routes.ts";
import { sql } from "../../store.ts";
import { scoreRecords } from "../serializers.ts";
import { kinds } from "../figures.ts";
import { ownerOf } from "../owner.ts";

/** A member's page shows so many records; the full list is a screen of its own. */
const shown = 30;

const conditions = {
  all: sql`true`,
  "all-clubs": sql`kind <> ${kinds.practice}`,
  practice: sql`kind = ${kinds.practice}`,
};

const filter = z.object({
  ot_mb_idx: id.optional(),
  type: z.enum(["all", "all-clubs", "club", "practice"]),
  club_idx: id.optional(),
} satisfies Fields<LatestRecordsRequest>);

/** A member's latest records; without an id, one's own. */
api(
  "my/record/current",
  { guest: true, body: filter },
  ({ body, member }): { data: ScoreRecordAnswer[] } => {
    const memberId = ownerOf(body.ot_mb_idx, member);
    const condition =
      body.type === "club" ? sql`club_id = ${body.club_idx ?? 0}` : conditions[body.type];
    const own = sql`member_id = ${memberId} and ${condition}`;
    return { data: scoreRecords(own, member?.id, sql`limit ${shown}`) };
  },
);
