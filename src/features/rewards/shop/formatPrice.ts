import { KrCurrency } from "@/core/utils/format";

/** A number gets its commas; a price that comes as text is shown as it is. */
export function formatPrice(value?: number | string | null): string | undefined {
  return typeof value === "number" ? KrCurrency(value) : (value ?? undefined);
}
