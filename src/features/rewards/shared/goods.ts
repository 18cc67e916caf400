import type { GoodsItem } from "../types";

/** How much cheaper than the list price, in percent; nothing when it is not cheaper. */
export function discountOf({ cost, price }: Pick<GoodsItem, "cost" | "price">): number | undefined {
  const listed = Number(cost);
  return listed > 0 && price < listed ? Math.round(((listed - price) * 100) / listed) : undefined;
}
