import { people } from "../../auth/demo.ts";
import { now, shift } from "../../clock.ts";
import { createRandom } from "../../random.ts";
import { all, insert } from "../../store.ts";
import { festivalRounds, missions } from "../demo.ts";
import { drawDueWinners, drawPrizes } from "../draws.ts";
import { addMission, type Mission } from "../missions.ts";

const rounds = [
  { prize: "게임 쿠폰", scene: "tickets", from: "2023-11-01", to: "2023-11-14" },
  { prize: "3볼 롤러백", scene: "bag", from: "2023-11-15", to: "2023-11-28" },
  { prize: "공식 유니폼", scene: "shirts", from: "2023-11-29", to: "2023-12-12" },
  { prize: "크리스마스 선물상자", scene: "gift", from: "2023-12-13", to: "2023-12-26" },
  { prize: "새해 볼링공", scene: "balls", from: "2023-12-27", to: "2024-01-07" },
];

export function seedDraws(): void {
  rounds.forEach(({ prize, scene, from, to }, index) =>
    addMission({
      id: festivalRounds[index],
      type: "draw",
      is_festival: 1,
      title: `페스티벌 ${index + 1}회차 ${prize}`,
      starts_at: `${from} 10:00:00`,
      ends_at: `${to} 23:59:59`,
      announce_at: shift(`${to} 14:00:00`, { days: 1 }),
      price: 30,
      prizes: drawPrizes(3, prize),
      images: [`drawn/round/${scene}.jpg`],
    }),
  );

  const random = createRandom("draw entries");
  const members = all<{ id: number }>`
    select id from members where id > ${Math.max(...Object.values(people))} and is_identified`;
  const begun = all<Mission>`
    select * from missions where type = 'draw' and starts_at < ${now()} order by id`;

  for (const draw of begun) {
    const entrants = random.some(members, random.between(40, 90));
    if (draw.id === missions.waitingDraw) entrants.push({ id: people.demo });
    for (const entrant of entrants)
      insert("mission_entries", {
        mission_id: draw.id,
        member_id: entrant.id,
        count: draw.is_festival ? 1 : random.between(1, 3),
        made_at: shift(draw.starts_at, { minutes: random.between(1, 800) }),
      });
  }
  drawDueWinners((limit) => random.between(0, limit - 1));
}
