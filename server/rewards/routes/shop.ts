import type { IncomingMessage } from "node:http";

import { z } from "zod";

import type { Membership, ProductPage } from "../../../src/core/store/types.ts";
import type { JoinAnswer } from "../../../src/features/rewards/shop/types.ts";
import { id, page } from "../../fields.ts";
import { sendPage } from "../../http/pages.ts";
import { forbid } from "../../refusal.ts";
import { apiv2, web, type WebRequest } from "../../routes.ts";
import { limitTo } from "../../serializers.ts";
import { all, one } from "../../store.ts";
import {
  categoryTitles,
  linkWithShop,
  type Product,
  serializeProduct,
  SHOP,
  shopKeyOf,
} from "../shop/shop.ts";

const listQuery = z.object({
  page,
  size: id.pipe(z.number().max(50)),
  category: z.enum(["01", "02"]),
});

apiv2.get("tessavo/item", { guest: true, query: listQuery }, ({ query, origin }): ProductPage => ({
  title: categoryTitles[query.category],
  data: all<Product>`
    select * from shop_products where category = ${query.category}
    order by id ${limitTo(query.page, query.size)}`.map((product) =>
    serializeProduct(product, origin),
  ),
}));

const memberQuery = z.object({ memberIdx: id });

function requireSelf(memberIdx: number, memberId: number): void {
  if (memberIdx !== memberId) forbid("본인의 계정만 연동할 수 있습니다.");
}

apiv2.get("tessavo/userCheck", { query: memberQuery }, ({ query, member }): Membership => {
  requireSelf(query.memberIdx, member.id);
  const key = shopKeyOf(member.id);
  return key ? { result: true, data: { key } } : { result: false, data: null };
});

apiv2.get("tessavo/register", { query: memberQuery }, ({ query, member }): JoinAnswer => {
  requireSelf(query.memberIdx, member.id);
  linkWithShop(member.id);
  return { result: true };
});

// The shop's own pages, which open in the browser.

const apiKey = process.env.SHOP_API_KEY || "local";
const shopPage = new URL("../shop/shop.html", import.meta.url);

function customerOf({ headers }: IncomingMessage) {
  const key = /(?:^|; )tessavo=(\w+)/.exec(headers.cookie ?? "")?.[1] ?? "";
  return one<{ id: number; nick_name: string }>`
    select id, nick_name from members join shop_members on member_id = id
    where shop_key = ${key} and deleted_at is null`;
}

function show({ request, response }: WebRequest<string>, content: object): void {
  response.removeHeader("access-control-allow-origin");
  sendPage(response, shopPage, { customer: customerOf(request)?.nick_name, ...content });
}

web.get("tessavo/api/tovrin/isAccount", (input) => {
  const { query, response } = input;
  const key = shopKeyOf(Number(query.get("userid")) || 0);
  if (!key || query.get("pcode") !== key || query.get("apiKey") !== apiKey) {
    response.statusCode = 403;
    return show(input, { notice: "로그인하지 못했습니다. 토브린 앱에서 다시 열어주세요." });
  }
  // Only the path is followed, and only into the shop: the address cannot lead to another site.
  const target = URL.parse(query.get("return_url") ?? "");
  response.writeHead(302, {
    "set-cookie": `tessavo=${key}; Path=${SHOP}; HttpOnly; SameSite=Lax`,
    location: target?.pathname.startsWith(`${SHOP}/`)
      ? target.pathname + target.search
      : `${SHOP}/page/index`,
  });
  response.end();
});

web.get("tessavo/page/index", (input) =>
  show(input, {
    products: all<Product>`select * from shop_products order by id`.map((product) =>
      serializeProduct(product, ""),
    ),
  }),
);

web.get("tessavo/goods/view", (input) => {
  const product = one<Product>`select * from shop_products where id = ${input.query.get("no")}`;
  if (product) return show(input, { product: serializeProduct(product, "") });
  input.response.statusCode = 404;
  show(input, { notice: "판매가 끝난 상품입니다." });
});

web.get("tessavo/mypage/offlinecoupon", (input) => {
  const customer = customerOf(input.request);
  if (!customer)
    return show(input, { notice: "토브린 앱에서 테사벤을 열어 로그인하면 쿠폰함을 볼 수 있어요." });
  const coupons = all`select title, code from coupons where member_id = ${customer.id} order by id desc`;
  show(input, coupons.length ? { coupons } : { notice: "아직 받은 쿠폰이 없어요." });
});
