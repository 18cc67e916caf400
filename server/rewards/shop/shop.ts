/*
 * Holds what the app and its local shop share: the categories, the key that links a member with
 * the shop, and the form in which products are sent. Having a key is what counts as being linked.
 */
import { randomBytes } from "node:crypto";

import type { TessavoProduct } from "../../../src/core/store/types.ts";
import { one, run } from "../../store.ts";

/** Where the local server plays the shop. */
export const SHOP = "/tessavo";

export const categoryTitles = { "01": "오늘의 베스트 상품", "02": "볼러들의 필수템" };

export interface Product {
  id: number;
  category: keyof typeof categoryTitles;
  name: string;
  image: string;
  price: number;
  sale_price: number;
}

export const shopKeyOf = (memberId: number): string | undefined =>
  one<{ shop_key: string }>`select shop_key from shop_members where member_id = ${memberId}`
    ?.shop_key;

/** A member who is linked already keeps the key. */
export function linkWithShop(memberId: number): void {
  // A fresh key is made on each call, but `or ignore` drops it when the member has a row.
  run`insert or ignore into shop_members (member_id, shop_key)
    values (${memberId}, ${randomBytes(16).toString("hex")})`;
}

export function serializeProduct(product: Product, origin: string): TessavoProduct {
  const { id, name, image, price, sale_price } = product;
  // 329000 reduced to 263000 gives 20 percent. A discount that rounds to 0 becomes undefined, so
  // no "0%" is sent.
  return {
    productSeq: id,
    thumbnail: image && `${origin}/images/${image}`,
    name,
    dcPercent: Math.round((1 - sale_price / price) * 100) || undefined,
    salePrice: sale_price,
    originalPrice: price,
    tessavoLink: `${origin}${SHOP}/goods/view?no=${id}`,
  };
}
