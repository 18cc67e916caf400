/*
 * Stores three sample inquiries for the demo member, dated relative to the current clock. Answers
 * go through `answerInquiry`, as in the running server, with the clock set back so that they get a
 * past date.
 */
import { people } from "../../auth/demo.ts";
import { changePhotos } from "../../core/photos.ts";
import { now, shift, withClockAt } from "../../clock.ts";
import { insert, update } from "../../store.ts";
import { answerInquiry } from "../inquiries.ts";

const inquiries = [
  {
    daysAgo: 40,
    category: "클럽문의",
    title: "클럽을 두 곳 이상 가입할 수 있나요?",
    contents:
      "평일에는 회사 근처, 주말에는 집 근처에서 치고 있어요.\n두 클럽에 모두 가입해도 되는지 궁금합니다.",
    answer:
      "안녕하세요, 토브린입니다.\n여러 클럽에 함께 가입하실 수 있고, 기록은 클럽별로 따로 집계됩니다.",
    isSeen: true,
  },
  {
    daysAgo: 3,
    category: "일반문의",
    title: "연습 게임 점수도 랭킹에 반영되나요?",
    contents:
      "요즘 연습 에버리지가 많이 올랐는데 랭킹은 그대로예요.\n어떤 게임이 랭킹에 들어가는지 알려주세요.",
    answer:
      "안녕하세요, 토브린입니다.\n랭킹에는 최근 3개월의 클럽 정기전 기록만 반영됩니다. 연습 게임은 내 기록에서 확인하실 수 있어요.\n\n다음 정기전도 응원하겠습니다!",
  },
  {
    daysAgo: 1,
    category: "오류문의",
    title: "모니터 점수와 앱의 기록이 달라요",
    contents: "어제 친 마지막 게임 점수가 모니터와 다르게 들어왔어요. 사진 첨부합니다.",
    photos: ["drawn/monitor/7.jpg"],
  },
];

/** The demo member has read one answer, has not seen another yet, and waits for a third. */
export function seedInquiries(): void {
  for (const { daysAgo, answer, isSeen, photos = [], ...text } of inquiries) {
    // With `daysAgo` 40, the inquiry was written 40 days and 2 hours ago and answered 39 days and
    // 2 hours ago.
    const written_at = shift(now(), { days: -daysAgo, hours: -2 });
    const answeredAt = shift(written_at, { days: 1 });
    const id = insert("inquiries", { ...text, member_id: people.demo, written_at });
    changePhotos("inquiry", id, photos, []);
    if (answer) withClockAt(answeredAt, () => answerInquiry(id, answer));
    // Must follow the answer, because `answerInquiry` resets `seen_at` to null.
    if (isSeen) update("inquiries", id, { seen_at: answeredAt });
  }
}
