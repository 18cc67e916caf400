interface SaleBadge {
  bg: string;
  label: string;
}

/** By sale status. Lists mark only what is reserved or sold, so 0 has no entry. */
export const STATUS_CONFIG: Readonly<Partial<Record<number, SaleBadge>>> = {
  1: { bg: "#ED0045", label: "예약중" },
  2: { bg: "#3B0FE8", label: "판매완료" },
};

export const SALE_STATUSES = [0, 1, 2] as const;
export type SaleStatus = (typeof SALE_STATUSES)[number];

export const saleBadgeOf = (status: number | string): SaleBadge =>
  STATUS_CONFIG[Number(status)] ?? { bg: "#00b993", label: "판매중" };

/** In won; 0 where the post has no readable price. */
export const priceOf = ({ price }: { price?: number | string | null }): number =>
  Number(price) || 0;
