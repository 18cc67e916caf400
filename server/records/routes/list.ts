import { api } from "../../routes.ts";
import { sql } from "../../store.ts";
import { scoreRecords } from "../serializers.ts";

/** Everything the member ever recorded, latest first. */
api("my/record/list", {}, ({ member }) => ({
  data: scoreRecords(sql`member_id = ${member.id}`, member.id),
}));
