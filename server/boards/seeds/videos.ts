/*
 * Writes the demo videos as posts of the operator, then adds comments and likes to each. Title and
 * channel come from the list, the id and the still from the place in it, and the remaining numbers
 * from one random generator.
 */
import { people } from "../../auth/demo.ts";
import { now, shift } from "../../clock.ts";
import { boardIds } from "../../posts/boards.ts";
import { firstPostIds } from "../../posts/demo.ts";
import { writePost } from "../../posts/posts.ts";
import { seedLikes, seedThread } from "../../posts/seeds/threads.ts";
import { createRandom } from "../../random.ts";

const videos = [
  ["10번 핀 스페어, 서는 자리만 바꿔도 잡힙니다", "레인 위의 코치"],
  ["마지막 프레임 대역전! 클럽 대항전 결승 하이라이트", "토브린TV"],
  ["첫 마이볼 고르는 법: 무게, 코어, 커버스톡", "지공실 이야기"],
  ["4스텝 타이밍이 안 맞을 때 해볼 연습 세 가지", "레인 위의 코치"],
  ["동호인 퍼펙트 300점, 열두 번의 스트라이크 풀영상", "토브린TV"],
  ["오일 패턴 읽는 법, 10분이면 충분합니다", "볼링 실험실"],
  ["투핸드 입문 한 달, 에버리지는 얼마나 올랐을까", "퇴근 후 세 게임"],
  ["엄지가 안 빠진다면? 테이핑 이렇게 해보세요", "지공실 이야기"],
  ["7-10 스플릿, 100번 던지면 몇 번 잡을까", "볼링 실험실"],
  ["집에서 수건 하나로 하는 스윙 연습", "레인 위의 코치"],
  ["볼린이의 첫 정기전 브이로그", "퇴근 후 세 게임"],
  ["우레탄과 리액티브, 같은 라인에 굴려봤습니다", "볼링 실험실"],
  ["슬로모션으로 보는 프로의 릴리스", "토브린TV"],
  ["볼링화 슬라이딩 패드 관리법", "지공실 이야기"],
  ["옆 레인과 동시에 섰다면? 볼링장 매너 총정리", "퇴근 후 세 게임"],
] as const;

/** Under the first videos. */
const threads = [
  ["- 왼쪽 끝에 서서 대각선으로 보니까 진짜 편하네요", "-- 저도 오늘 열 번 중 여덟 번 잡았어요"],
  ["- 현장에서 봤는데 소름이었습니다", "- 저 상황에 터키라니 강심장이네요"],
  ["- 14파운드랑 15파운드 사이에서 고민했는데 도움이 됐습니다"],
];

export function seedVideos(): void {
  // The whole loop shares this generator and draws hours, hits and likes in that order. A further
  // draw in between would change the numbers of all that follows.
  const random = createRandom("videos");
  videos.forEach(([title, channel], index) => {
    const id = firstPostIds.video + index;
    // Videos lie four days apart, plus 2 to 20 hours. The hours never fill that gap, so the list
    // stays newest first: index 3 is twelve days and some hours old.
    const written_at = shift(now(), { days: -index * 4, hours: -random.between(2, 20) });
    writePost({
      id,
      board_id: boardIds.video,
      member_id: people.operator,
      title,
      channel,
      // Made up like the channels: the player opens and says that it has no such video.
      content: `https://www.youtube.com/embed/tovrin-v${id}`,
      thumbnail: `drawn/video/${index}.jpg`,
      hits: random.between(60, 2400),
      written_at,
    });
    // Threads match videos by index; the twelve videos after the third get none.
    seedThread({ post_id: id }, threads[index] ?? [], {
      author: people.operator,
      since: written_at,
    });
    seedLikes(id, random.between(2, 24));
  });
}
