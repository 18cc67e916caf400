import { z } from "zod";

import type { FriendAnswer } from "../../../src/features/rankings/types.ts";
import { flag, typed } from "../../fields.ts";
import { friendsWhere } from "../../rankings/friends.ts";
import { api } from "../../routes.ts";
import { sql, update } from "../../store.ts";

const mostFound = 100;

/** Finds members by a part of their name or main nickname. */
api(
  "follow/search",
  { body: z.object({ keyword: typed(50).refine(Boolean, "검색어를 입력해주세요.") }) },
  ({ body: { keyword }, member }): { data: FriendAnswer[] } => ({
    data: friendsWhere(
      member.id,
      sql`instr(lower(nick_name), lower(${keyword})) or instr(lower(name), lower(${keyword}))`,
    ).slice(0, mostFound),
  }),
);

api("my/follow/update", { body: z.object({ is_followable: flag }) }, ({ body, member }) =>
  update("members", member.id, body),
);
