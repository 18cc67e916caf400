/*
 * Seeds the notice that presents the push service and remembers its id in a setting. The setting
 * is null until that has happened, so whoever reads it has to handle null.
 */
import { people } from "../auth/demo.ts";
import { now, shift } from "../clock.ts";
import { setting } from "../core/settings.ts";
import { boardIds } from "../posts/boards.ts";
import { firstPostIds } from "../posts/demo.ts";
import { writePost } from "../posts/posts.ts";

/** The id of the operator's post that presents the targeted push service. */
export const pushServicePost = setting<number | null>("push-service-post", null);

/**
 * The date is counted back from now, so the post is 300 days old whenever the seed runs.
 */
export function seedPushServicePost(): void {
  const id = writePost({
    id: firstPostIds.notice + 99,
    board_id: boardIds.notice,
    member_id: people.operator,
    title: "대회 소식을 가까운 볼러에게, 타겟팅 푸시 서비스",
    content: [
      "대회를 열었는데 참가자 모으기가 어려우셨나요?",
      "타겟팅 푸시는 우리 볼링장을 다녀갔거나 주변을 관심지역으로 설정한 볼러에게만 대회 소식을 알림으로 보내드립니다.",
      "1. 대회게시판에 대회 글을 올립니다.\n2. 내 글에서 푸시 광고를 신청합니다.\n3. 운영팀이 확인한 뒤 원하시는 날짜에 발송합니다.",
      "궁금한 점은 1:1 문의로 남겨주세요.",
    ].join("\n\n"),
    hits: 842,
    written_at: shift(now(), { days: -300 }),
  });
  // Written last, since the setting needs the id that writePost returns.
  pushServicePost.write(id);
}
