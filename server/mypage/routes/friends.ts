/*
 * Serves the member search and the switch for whether a member can be followed. The search passes
 * `friendsWhere` a condition built on `instr`, so "%" and "_" are plain characters in it, and
 * lowers both sides to ignore case.
 */
import { z } from "zod";

import type { FollowConsent, FriendSearch } from "../../../src/features/mypage/friends/types.ts";
import type { FriendAnswer } from "../../../src/features/rankings/types.ts";
import { type Fields, flag, typed } from "../../fields.ts";
import { friendsWhere } from "../../rankings/friends.ts";
import { api } from "../../routes.ts";
import { sql, update } from "../../store.ts";

/**
 * Applied to the rows that `friendsWhere` has returned, so it bounds the answer and not the query.
 */
const mostFound = 100;

const search = z.object({
  keyword: typed(50).refine(Boolean, "검색어를 입력해주세요."),
} satisfies Fields<FriendSearch>);

/** Finds members by a part of their name or main nickname. */
api(
  "follow/search",
  { body: search },
  ({ body: { keyword }, member }): { data: FriendAnswer[] } => ({
    data: friendsWhere(
      member.id,
      sql`instr(lower(nick_name), lower(${keyword})) or instr(lower(name), lower(${keyword}))`,
    ).slice(0, mostFound),
  }),
);

const consent = z.object({ is_followable: flag } satisfies Fields<FollowConsent>);

// The field bears the column's name, so the parsed body is the update itself.
api("my/follow/update", { body: consent }, ({ body, member }) =>
  update("members", member.id, body),
);
