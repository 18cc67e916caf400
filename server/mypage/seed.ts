import { people } from "../auth/demo.ts";
import { places } from "../centers/demo.ts";
import { distanceFrom, type Position } from "../centers/places.ts";
import { withClockAt, now, shift } from "../clock.ts";
import { push } from "../core/pushes.ts";
import { createRandom } from "../random.ts";
import { all, insert } from "../store.ts";
import { saveActivityCenters } from "./locations.ts";
import { seedInquiries } from "./seeds/inquiries.ts";

export const after = ["auth", "centers"];

const news = [
  {
    days: 12,
    text: "토브린에 오신 것을 환영합니다! 첫 기록을 남겨보세요.",
    link: "tovrin://dashboard",
  },
  { days: 6, text: "이번 달 랭킹이 공개되었습니다.", link: "tovrin://ranking" },
  { days: 2, text: "새로운 미션이 시작되었습니다. 지금 참여해보세요.", link: "tovrin://mission" },
  { days: 0, text: "오늘도 출석하고 핀을 받아가세요.", link: "tovrin://attendance" },
];

export function seed(): void {
  seedFollows();
  seedActivityCenters();
  seedInquiries();
  for (const { days, text, link } of news)
    withClockAt(shift(now(), { days: -days, hours: -1 }), () =>
      push({ to: [people.demo, people.second], kind: "news", text, link }),
    );
}

/** The demo member follows 15 and is followed by 9; some of them know each other, too. */
function seedFollows(): void {
  const random = createRandom("follows");
  const others = Array.from({ length: 120 }, (_, index) => index + 20);
  const follow = (member_id: number, target_id: number, is_favorite = false) =>
    insert("follows", { member_id, target_id, is_favorite });

  const friends = [people.second, people.teacher, people.pro, ...random.some(others, 12)];
  friends.forEach((id, index) => follow(people.demo, id, index < 4));
  for (const id of [...friends.slice(0, 5), ...random.some(others.slice(100), 4)])
    if (!friends.slice(5).includes(id)) follow(id, people.demo);
  for (const id of random.some(others, 40))
    for (const target of random.some(others, 4)) if (target !== id) follow(id, target);
}

/** Whoever has a residence bowls at the one to three centers nearest to it. */
function seedActivityCenters(): void {
  const homes = all<Position & { id: number }>`
    select members.id, latitude, longitude from members join regions using (sido, gugun, dong)`;
  for (const home of homes) {
    const nearest = all<{ id: number }>`
      select id from centers where requested_by is null
      order by ${distanceFrom(home)} limit ${1 + (home.id % 3)}`;
    saveActivityCenters(
      home.id,
      nearest.map(({ id }) => id),
    );
  }
  saveActivityCenters(people.demo, [places.home, places.managed]);
}
