/*
 * Lists goods by page and keyword, counts hits and serves a page for each item. The list's links
 * point at that page, so the path in the link and the web route below must stay in step.
 */
import { z } from "zod";

import type { GoodsItem, GoodsKeyword } from "../../../src/features/rewards/types.ts";
import { setting } from "../../core/settings.ts";
import { page, whole } from "../../fields.ts";
import { sendPage } from "../../http/pages.ts";
import { refuse } from "../../refusal.ts";
import { apiv2, web } from "../../routes.ts";
import { paged } from "../../serializers.ts";
import { one, run, sql } from "../../store.ts";

const keywords = setting<GoodsKeyword[]>("goods-keywords", [
  { id: 1, name: "의류" },
  { id: 2, name: "볼링용품" },
  { id: 3, name: "생활" },
]);

interface Goods {
  id: number;
  name: string;
  cost: number;
  price: number;
  image: string;
}

apiv2.get("goods/keywords", { guest: true }, (): GoodsKeyword[] => keywords.read());

const query = z.object({ page, keyword_id: whole.optional() });

apiv2.get("goods/list", { guest: true, query }, ({ query, origin }): GoodsItem[] => {
  // The keywords column holds a JSON array of keyword ids, and an item matches when the chosen id
  // is in it. Without a keyword_id, or with 0, the empty fragment leaves the list unfiltered.
  const chosen = query.keyword_id
    ? sql`where ${query.keyword_id} in (select value from json_each(keywords))`
    : sql``;
  return paged<Goods>(sql`select * from goods ${chosen} order by id`, query.page, 12).map(
    ({ id, name, cost, price, image }) => ({
      goodsId: id,
      goodsName: name,
      cost,
      price,
      link: `${origin}/goods/${id}`,
      bowlingFile: { filePath: image },
    }),
  );
});

apiv2.patch("goods/hit/:id", { guest: true }, ({ params }) => {
  // The update doubles as the existence check: when no row has this id, the request is refused
  // with 404.
  if (!run`update goods set hits = hits + 1 where id = ${params.id}`)
    refuse("존재하지 않는 굿즈입니다.", { status: 404 });
});

web.get("goods/:id", ({ params, response }) => {
  const goods = one`select name, price, image from goods where id = ${params.id}`;
  // An unknown id still gets the page, with null for its content and status 404.
  if (!goods) response.statusCode = 404;
  sendPage(response, new URL("../pages/goods.html", import.meta.url), goods ?? null);
});
