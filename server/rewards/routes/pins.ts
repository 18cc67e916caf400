import { z } from "zod";

import type { BluepinInfo } from "../../../src/core/store/types.ts";
import type {
  BluepinPaymentStatement,
  BluepinRewardStatement,
  BluepinUsageStatement,
} from "../../../src/features/rewards/types.ts";
import { twoDigits } from "../../clock.ts";
import { page, whole } from "../../fields.ts";
import { apiv2 } from "../../routes.ts";
import { paged, toIsoTime } from "../../serializers.ts";
import { one, sql } from "../../store.ts";
import { pinsOf } from "../pins.ts";

apiv2.get("bluepin/balances", {}, ({ member }): BluepinInfo => {
  const { total, lapsing } = pinsOf(member.id);
  return { totalBalance: total, weekExpiredPin: lapsing };
});

const query = z.object({ page, year: whole, month: whole.pipe(z.number().min(1).max(12)) });

/** One page of a month's rows of the ledger, newest first. */
function statements(memberId: number, kind: string, { page, year, month }: z.output<typeof query>) {
  const rows = sql`
    select * from pins
    where member_id = ${memberId} and kind = ${kind}
      and substr(made_at, 1, 7) = ${`${year}-${twoDigits(month)}`}
    order by made_at desc, id desc`;
  return paged<{ id: number; amount: number; title: string; once: string | null; made_at: string }>(
    rows,
    page,
  ).map((row) => ({ ...row, time: toIsoTime(row.made_at) ?? "" }));
}

apiv2.get(
  "payments/bluepin/statements",
  { query },
  ({ query, member }): BluepinPaymentStatement[] =>
    statements(member.id, "paid", query).map(({ id, amount, once, time }) => {
      const order = one<{ price: number }>`
        select price from orders where id = ${Number(once?.split("order:")[1] ?? 0)}`;
      const refund = one<{
        made_at: string;
      }>`select made_at from pins where once = ${`refund:${id}`}`;
      return {
        createdAt: time,
        paidPin: amount,
        price: order?.price ?? 0,
        isRefunded: refund !== undefined,
        refundedAt: toIsoTime(refund?.made_at),
      };
    }),
);

apiv2.get("bluepin/reward/statements", { query }, ({ query, member }): BluepinRewardStatement[] => {
  const { ends } = pinsOf(member.id);
  return statements(member.id, "free", query).map(({ id, amount, title, time }) => ({
    createdAt: time,
    rewardName: title,
    originalRewardPin: amount,
    endType: ends.get(id) ?? "yet",
  }));
});

apiv2.get("bluepin/usage/statements", { query }, ({ query, member }): BluepinUsageStatement[] =>
  statements(member.id, "spent", query).map(({ amount, title, time }) => ({
    usageDate: time,
    missionTitle: title,
    usagePin: -amount,
  })),
);
