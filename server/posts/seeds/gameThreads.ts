import { people } from "../../auth/demo.ts";
import { now, shift } from "../../clock.ts";
import { clubs } from "../../clubs/demo.ts";
import { levels } from "../../clubs/rules.ts";
import { games } from "../../games/demo.ts";
import { all } from "../../store.ts";
import { toggleLike } from "../likes.ts";
import { seedThread } from "./threads.ts";

const threads = [
  {
    game_id: games.toAnswer,
    likes: 3,
    lines: [
      "- 퇴근이 늦어서 10분쯤 늦을 것 같아요.",
      "-- 천천히 오세요. 마지막 순서로 넣어둘게요!",
    ],
  },
  {
    game_id: games.yesterday,
    likes: 9,
    lines: [
      "- 다들 고생 많으셨습니다!\\n마지막 게임 10프레임은 정말 손에 땀이 났네요.",
      "-- 10번 핀만 아니었어도… 다음 달에 두고 봅시다.",
      "- [deleted]",
      "- [snapshot/ball-1] 새 공 첫 출전이었어요.",
    ],
  },
];

/** Talk and likes under two games of the demo member's own club. */
export function seedGameThreads(): void {
  const writers = all<{ member_id: number }>`
    select member_id from club_members
    where club_id = ${clubs.own} and level >= ${levels.associate} and member_id > 20
    order by id`.map(({ member_id }) => member_id);
  const since = shift(now(), { minutes: -100 });
  for (const { game_id, likes, lines } of threads) {
    seedThread({ game_id }, lines, { author: people.demo, since, writers });
    for (const memberId of writers.slice(0, likes)) toggleLike("game", game_id, memberId);
  }
}
