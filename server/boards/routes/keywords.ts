import { z } from "zod";

import type {
  AddedKeyword,
  MarketKeyword,
  NewKeyword,
} from "../../../src/features/boards/keywords/types.ts";
import type { Fields } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { all, insert, run } from "../../store.ts";
import { comparable } from "../keywordAlerts.ts";

const mostKeywords = 10;

const keywordsOf = (memberId: number) =>
  all<{ id: number; keyword: string }>`
    select id, keyword from market_keywords where member_id = ${memberId} order by id`;

apiv2.get("markets/keywords", {}, ({ member }): MarketKeyword[] =>
  keywordsOf(member.id).map(({ id, keyword }) => ({ id, marketKeywords: { keyword } })),
);

/** Kept as typed: the market search compares its word with it letter for letter. */
const added = z.object({ keyword: z.string().max(40) } satisfies Fields<NewKeyword>);

apiv2.post("markets/keywords", { body: added }, ({ body: { keyword }, member }): AddedKeyword => {
  const own = keywordsOf(member.id);
  if (!comparable(keyword)) refuse("키워드를 입력해주세요.");
  if (keyword.trim().length > 20) refuse("키워드는 20자까지 입력할 수 있습니다.");
  if (own.some((row) => comparable(row.keyword) === comparable(keyword)))
    refuse("이미 등록된 키워드입니다.", { status: 409 });
  if (own.length >= mostKeywords) refuse(`키워드는 최대 ${mostKeywords}개까지 등록할 수 있습니다.`);
  return { id: insert("market_keywords", { member_id: member.id, keyword }) };
});

/** A keyword that is gone already counts as removed, so a repeat after a lost answer succeeds. */
apiv2.delete("markets/keywords/:id", {}, ({ params, member }) => {
  run`delete from market_keywords where id = ${params.id} and member_id = ${member.id}`;
});
