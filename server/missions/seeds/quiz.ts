import { people } from "../../auth/demo.ts";
import { shift } from "../../clock.ts";
import { createRandom } from "../../random.ts";
import { all, insert } from "../../store.ts";
import { missions } from "../demo.ts";
import { requireMission } from "../missions.ts";

export function seedQuiz(): void {
  const { id, starts_at } = requireMission(missions.quiz);
  const members = all<{ id: number }>`
    select id from members where id > ${Math.max(...Object.values(people))} and is_identified`;

  for (const [index, member] of createRandom("quiz winners").some(members, 34).entries())
    insert("mission_entries", {
      mission_id: id,
      member_id: member.id,
      made_at: shift(starts_at, { minutes: 5 + index * 47 }),
    });
}
