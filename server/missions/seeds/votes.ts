import { people } from "../../auth/demo.ts";
import { shift } from "../../clock.ts";
import { createRandom } from "../../random.ts";
import { all, insert } from "../../store.ts";
import { missions } from "../demo.ts";
import { progressOf, requireMission } from "../missions.ts";

/** Names, each with the key of its picture. */
const candidates: Record<number, Record<string, string>> = {
  [missions.vote]: {
    "블루 오로라 펄": "ball-blue",
    "레드 코멧 솔리드": "ball-red",
    "바이올렛 노바": "ball-violet",
    "선셋 하이브리드": "ball-orange",
    "그린 우레탄": "ball-green",
    "볼링장 하우스볼": "",
  },
  [missions.comingVote]: {
    "로열 블루": "shirt-blue",
    "체리 레드": "shirt-red",
    "민트 그린": "shirt-green",
  },
  [missions.voteEndingToday]: {
    "7-10 스네이크 아이": "leave-7-10",
    "4-6-7-10 빅 포": "leave-4-6-7-10",
    "3-10 베이비 스플릿": "leave-3-10",
    "5-7-10 릴리": "leave-5-7-10",
  },
  [missions.closedVote]: {
    "금요일 저녁": "ball-violet",
    "토요일 오후": "ball-orange",
    "일요일 오전": "ball-green",
  },
};

const lastSpecialMember = Math.max(...Object.values(people));

export function seedVotes(): void {
  const random = createRandom("mission votes");
  const members = all<{ id: number }>`
    select id from members where id > ${lastSpecialMember} and is_identified`;

  for (const [missionId, items] of Object.entries(candidates)) {
    const mission = requireMission(Number(missionId));
    const ids = Object.entries(items).map(([name, key]) =>
      insert("vote_items", {
        mission_id: mission.id,
        name,
        image: key && `drawn/candidate/${key}.jpg`,
      }),
    );
    if (progressOf(mission) === "yet") continue;

    const voters = random.some(members, 70);
    if (mission.id === missions.closedVote) voters.push({ id: people.demo });
    for (const voter of voters)
      insert("mission_entries", {
        mission_id: mission.id,
        member_id: voter.id,
        target_id: Math.min(random.pick(ids), random.pick(ids)),
        count: random.between(1, mission.limit_count),
        made_at: shift(mission.starts_at, { minutes: random.between(1, 800) }),
      });
  }

  const { id, starts_at } = requireMission(missions.club);
  const clubMembers = all<{ club_id: number; member_id: number }>`
    select club_id, member_id from club_members
    where level >= 10 and member_id > ${lastSpecialMember} order by id`;
  for (const { club_id, member_id } of clubMembers.filter(() => random.chance(0.6)))
    insert("mission_entries", {
      mission_id: id,
      member_id,
      target_id: club_id,
      count: random.between(1, 12),
      made_at: shift(starts_at, { hours: random.between(1, 120) }),
    });
}
