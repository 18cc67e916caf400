/*
 * Writes the demo posts of the reporter board, each followed by its comments. Notices come from
 * the operator and belong to no center; the other posts come from the reporter and belong to the
 * home center. The place in the list decides id, age and hits, so moving an entry changes all
 * three.
 */
import { people } from "../../auth/demo.ts";
import { places } from "../../centers/demo.ts";
import { now, shift } from "../../clock.ts";
import { boardIds } from "../../posts/boards.ts";
import { firstPostIds } from "../../posts/demo.ts";
import { writePost } from "../../posts/posts.ts";
import { seedThread } from "../../posts/seeds/threads.ts";

/**
 * Newest first. Thread lines go to seedThread as they stand, and an entry without them gets an
 * empty thread.
 */
const reports = [
  {
    isNotice: true,
    title: "이달의 리포터 미션: 우리 볼링장의 단골을 소개해주세요",
    content: "사진 한 장과 짧은 인터뷰면 충분합니다.\n사진은 꼭 본인의 동의를 받고 올려주세요.",
  },
  {
    isNotice: true,
    thread: ["- @reporter 확인했습니다. 열심히 전하겠습니다!"],
    title: "리포터 활동 안내와 글쓰기 요령",
    content:
      "한 달에 두 번 이상 담당 볼링장의 소식을 전해주세요.\n요금과 영업시간은 프런트에 확인한 뒤 적어주세요.",
  },
  {
    photo: "drawn/center/lanes-1.jpg",
    thread: ["- @operator 생생한 소식 감사합니다.", "-- @author 다음 주에 한 번 더 가볼게요."],
    title: "레인 정비 끝난 첫날 다녀왔습니다",
    content:
      "어프로치가 확실히 매끄러워졌어요. 오일은 전보다 조금 길어서 평소보다 두 쪽 오른쪽에 서니 맞았습니다.",
  },
  {
    title: "평일 낮에는 대기가 거의 없어요",
    content:
      "이번 주 내내 확인해봤습니다.\n오후 2시부터 5시까지는 바로 칠 수 있고, 7시가 넘으면 30분쯤 기다려야 합니다.",
  },
  {
    photo: "drawn/snapshot/team-3.jpg",
    title: "상주 클럽 교류전 현장 스케치",
    content:
      "여섯 클럽에서 마흔여덟 분이 참가했습니다. 마지막 게임 10프레임에서 단 3핀 차이로 우승이 갈렸어요!",
  },
  {
    title: "프로샵 사장님께 들은 볼 관리 팁",
    content:
      "<p>세 가지만 기억하라고 하시네요.</p><ul><li>게임이 끝나면 바로 닦기</li><li>차 트렁크에 두지 않기</li><li>60게임쯤 치면 오일 빼기</li></ul>",
  },
  {
    photo: "drawn/center/lounge-1.jpg",
    title: "하우스볼과 대여화가 새것으로 바뀌었어요",
    content: "6파운드 어린이 볼도 들어와서 가족끼리 오기 좋아졌습니다.",
  },
  {
    title: "리포터로 인사드립니다",
    content:
      "일주일에 세 번은 볼링장에 있는 사람입니다. 궁금한 점을 댓글로 남겨주시면 직접 가서 확인해볼게요.",
  },
];

export function seedReports(): void {
  reports.forEach(({ isNotice, photo, title, content, thread = [] }, index) => {
    const author = isNotice ? people.operator : people.reporter;
    // Each entry is five days and two hours older than the one before. The extra hour keeps even
    // the first in the past: index 0 is one hour old, index 2 ten days and five hours.
    const written_at = shift(now(), { days: -index * 5, hours: -index * 2 - 1 });
    const post_id = writePost({
      id: firstPostIds.reporter + index,
      board_id: boardIds.reporter,
      member_id: author,
      center_id: isNotice ? null : places.home,
      title,
      content,
      is_notice: isNotice ? 1 : 0,
      hits: 18 + index * 19,
      written_at,
      photos: photo ? [photo] : [],
    });
    // Needs the id that writePost returns, so the post comes first. The thread starts from the
    // post's own date.
    seedThread({ post_id }, thread, { author, since: written_at });
  });
}
