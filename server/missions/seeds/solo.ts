import { people } from "../../auth/demo.ts";
import type { Member } from "../../auth/members.ts";
import { shift } from "../../clock.ts";
import { all, insert, update } from "../../store.ts";
import { missions } from "../demo.ts";
import { requireMission } from "../missions.ts";
import { attachGames, awardPrizes, gamesPerEntry, soloHandicap, type SoloPrize } from "../solo.ts";

const prizes: SoloPrize[] = [
  { upTo: 1, grade: "gold", name: "리액티브 볼링공" },
  { upTo: 3, grade: "silver", name: "2볼 롤러백" },
  { upTo: 6, grade: "bronze", name: "게임 쿠폰 5장" },
  { upTo: 10, pins: 100, name: "핀 100개" },
  { name: "볼링 타월 세트" },
];

/** The entries are made of practices that exist anyway, so that nobody's figures change. */
export function seedSolo(): void {
  for (const missionId of [missions.solo, missions.closedSolo]) {
    update("missions", missionId, { prizes: JSON.stringify(prizes) });
    const { starts_at, ends_at } = requireMission(missionId);
    // The demo member's games of the running contest are left for whoever tries the app.
    const demo = missionId === missions.closedSolo ? people.demo : undefined;
    const practices = all<Member & { saved_at: string; games: string }>`
      select members.*, saved_at, group_concat(scores.id order by game_no) as games
      from practices
      join members on members.id = member_id
      join scores on practice_id = practices.id
      where saved_at between ${starts_at} and ${ends_at} and is_identified
        and (member_id > ${Math.max(...Object.values(people))} or member_id = ${demo})
      group by practices.id order by saved_at, practices.id`;

    for (const { saved_at, games: scoreIds, ...member } of practices) {
      const games = scoreIds.split(",").map(Number);
      const handicap = soloHandicap(member, saved_at.slice(0, 10));
      while (games.length >= gamesPerEntry) {
        const id = insert("mission_entries", {
          mission_id: missionId,
          member_id: member.id,
          made_at: shift(saved_at, { minutes: 12 - games.length }),
        });
        attachGames({ id, missionId, handicap }, games.splice(0, gamesPerEntry));
      }
    }
  }
  awardPrizes(requireMission(missions.closedSolo));
}
