import type { ScoreRecordAnswer } from "../../../src/features/records/types.ts";
import { api } from "../../routes.ts";
import { sql } from "../../store.ts";
import { scoreRecords } from "../serializers.ts";

/** Everything the member ever recorded, latest first. */
api("my/record/list", {}, ({ member }): { data: ScoreRecordAnswer[] } => ({
  data: scoreRecords(sql`member_id = ${member.id}`, member.id),
}));
