import { palette } from "@/core/palette";
import { Base } from "@/ui/Base";
import { CountUp } from "@/ui/loading/CountUp";

const TICK = 5;

/** An average that counts up to its one decimal, each side of the point for itself. */
export function AverageCoutUp({ average }: { average: number }) {
  const [whole, tenths] = (average || 0).toFixed(1).split(".");
  return (
    <Base size={60} isBold color={palette.white} style={{ fontVariant: ["tabular-nums"] }}>
      <CountUp max={Number(whole)} delay={TICK} />.
      <CountUp max={Number(tenths)} delay={TICK} />
    </Base>
  );
}
