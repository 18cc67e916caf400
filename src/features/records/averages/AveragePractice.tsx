/*
 * Fills the common `SummaryCard` with the practice part of the summary, and hands the same data on
 * to the line about visits at its foot.
 */
import { palette } from "@/core/palette";

import type { PracticeAverage } from "../types";
import { GradientBackground } from "./GradientBackground";
import { recently } from "./period";
import { SummaryCard } from "./SummaryCard";
import { VisitsLine } from "./VisitsLine";

/** The member's practice games of the last three months. */
export function AveragePractice({ data }: { data: PracticeAverage | null | undefined }) {
  // Without practice data nothing is drawn, though the carousel keeps the slide.
  if (!data) return null;
  // A missing game count is shown as 0.
  return (
    <SummaryCard
      title="Practice Average"
      since={recently()}
      average={data.average}
      games={String(data.gameCount ?? 0)}
      best={data}
      pills={[
        { caption: "200-up", count: data.up200 },
        { caption: "All cover", count: data.allcover },
      ]}
      gaps={[48, 19]}
      background={<GradientBackground from={palette.blue} to={palette.green} />}
    >
      <VisitsLine {...data} when="최근3개월동안" />
    </SummaryCard>
  );
}
