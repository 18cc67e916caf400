/*
 * Writes the demo notices to the notice board in the name of the operator. Everything that varies
 * comes from the list: the place of an entry gives its id, and its age gives both date and hits.
 * Dates count back from now(), so the notices keep their ages whenever the seed runs.
 */
import { people } from "../../auth/demo.ts";
import { now, shift } from "../../clock.ts";
import { boardIds } from "../../posts/boards.ts";
import { firstPostIds } from "../../posts/demo.ts";
import { writePost } from "../../posts/posts.ts";

/**
 * The order here sets ids, not dates. An entry put in the middle moves the id of each one after
 * it, so new ones belong at the end.
 */
const notices = [
  {
    daysAgo: 58,
    isPinned: true,
    title: "함께 지키는 토브린 커뮤니티 이용 수칙",
    content:
      "<p>모두가 즐겁게 볼링 이야기를 나눌 수 있도록 아래 수칙을 지켜주세요.</p><ol><li>욕설과 비방, 특정 회원이나 클럽을 겨냥한 글은 삼가주세요.</li><li>다른 사람의 연락처나 사진은 동의 없이 올릴 수 없습니다.</li><li>같은 글을 반복해서 올리면 삭제될 수 있습니다.</li></ol><p>수칙에 어긋나는 글은 <b>신고하기</b>로 알려주시면 확인 후 조치하겠습니다.</p>",
  },
  {
    daysAgo: 21,
    isPinned: true,
    title: "중고장터 안전거래 안내: 선입금 요구에 주의하세요",
    content:
      "<p>시세보다 크게 싼 가격을 내세워 선입금을 요구하는 사례가 있습니다.</p><ul><li>가능하면 볼링장에서 만나 직접 확인하고 거래하세요.</li><li>볼은 크랙과 플러그 횟수를 꼭 물어보세요.</li><li>다른 메신저로 옮기자는 요청은 거절하세요.</li></ul>",
  },
  {
    daysAgo: 0,
    title: "다음 주 화요일 새벽 서버 점검 안내",
    content:
      "<p>더 안정적인 서비스를 위해 서버를 점검합니다.</p><p><b>다음 주 화요일 03:00 ~ 05:00</b></p><p>점검 중에는 점수 입력과 채팅을 이용할 수 없습니다. 양해 부탁드립니다.</p>",
  },
  {
    daysAgo: 4,
    photo: "strike",
    title: "자동기록 볼링장이 늘어났어요",
    content:
      "<p>레인에서 친 점수가 프레임 그대로 기록되는 볼링장이 더 많아졌습니다.</p><p>볼링장 탭에서 가까운 곳을 찾아보세요.</p>",
  },
  {
    daysAgo: 12,
    photo: "trophy",
    title: "지난달 클럽 랭킹이 확정되었습니다. 순위에 오른 클럽 모두 축하드립니다!",
    content:
      "<p>한 달 동안 정기전을 기록해주신 모든 클럽에 감사드립니다.</p><p>전체 순위는 랭킹 탭에서 볼 수 있습니다.</p>",
  },
  {
    daysAgo: 27,
    title: "중고장터 키워드 알림을 써보세요",
    content:
      "<p>찾는 장비를 키워드로 등록해두면 새 글이 올라올 때 알려드립니다. 키워드는 10개까지 등록할 수 있습니다.</p>",
  },
  {
    daysAgo: 43,
    photo: "friends",
    title: "친구를 팔로우하고 서로의 기록을 응원해보세요",
    content: "<p>함께 치는 볼러를 팔로우하면 최근 기록과 에버리지를 한눈에 볼 수 있습니다.</p>",
  },
  {
    daysAgo: 75,
    title: "무료 핀 유효기간 안내",
    content:
      "<p>출석과 이벤트로 받은 무료 핀은 받은 날부터 <b>45일</b> 동안 쓸 수 있습니다. 유효기간이 가까운 핀부터 먼저 사용됩니다.</p>",
  },
];

export function seedNotices(): void {
  // The third entry gets firstPostIds.notice + 2. With daysAgo 58 a notice has 64 + 58 * 47 = 2790
  // hits, and today's has 64. A photo is only the middle of a file name: "strike" becomes
  // drawn/banner/strike-wide.jpg.
  notices.forEach(({ daysAgo, isPinned, photo, title, content }, index) =>
    writePost({
      id: firstPostIds.notice + index,
      board_id: boardIds.notice,
      member_id: people.operator,
      title,
      content,
      is_notice: isPinned ? 1 : 0,
      hits: 64 + daysAgo * 47,
      written_at: shift(now(), { days: -daysAgo }),
      photos: photo ? [`drawn/banner/${photo}-wide.jpg`] : [],
    }),
  );
}
