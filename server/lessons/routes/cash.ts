import type { LessonCashBalance, LessonCashEntry } from "../../../src/features/lessons/types.ts";
import { lesson } from "../../routes.ts";
import { toIsoTime } from "../../serializers.ts";
import { all, one, sql } from "../../store.ts";

const cashOf = (memberId: number) =>
  sql`lesson_cash where member_id = ${memberId} and voucher_id is null`;

lesson.get("cash/balance", {}, ({ member }): LessonCashBalance => ({
  balance: one<{ sum: number }>`select total(amount) as sum from ${cashOf(member.id)}`?.sum ?? 0,
}));

lesson.get("cash/history", {}, ({ member }): LessonCashEntry[] =>
  all<{ amount: number; description: string; memo: string; made_at: string }>`
    select * from ${cashOf(member.id)} order by made_at desc, id desc`.map((entry) => ({
    createdAt: toIsoTime(entry.made_at),
    description: entry.description,
    memo: entry.memo,
    typePlusMinus: entry.amount > 0 ? "plus" : "minus",
    amount: Math.abs(entry.amount),
  })),
);
