/*
 * Fills the common `SummaryCard` with the figures of all times, dated from the member's first
 * game, and adds the line about visits.
 */
import { KrCurrency } from "@/core/utils/format";

import type { TotalAverage } from "../types";
import { NoiseBackground } from "./NoiseBackground";
import { SummaryCard } from "./SummaryCard";
import { VisitsLine } from "./VisitsLine";

/** All of the member's games since the first record. */
export function AverageTotal({ data }: { data: TotalAverage | null | undefined }) {
  if (!data) return null;
  // Missing counts become 0. A single pill is shown: with two 800 series and nine 700 series it
  // reads 800 and 2.
  const { series700 = 0, series800 = 0 } = data.hof ?? {};
  return (
    <SummaryCard
      title="Total Average"
      since={data.firstDate}
      average={data.average}
      games={KrCurrency(data.gameCount)}
      best={data}
      pills={[
        series800 > 0
          ? { caption: "800 Series", count: series800 }
          : { caption: "700 Series", count: series700 },
      ]}
      gaps={[108, 84]}
      background={<NoiseBackground />}
    >
      <VisitsLine {...data} when="현재까지" />
    </SummaryCard>
  );
}
