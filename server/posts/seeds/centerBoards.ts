/*
 * Fills the boards of the centers with fixed news. The texts sit in a table keyed by center id,
 * and one loop turns each entry into a post, then adds likes and a comment thread under the id
 * that writePost returned. Author, age and hits are derived in the loop, so the table holds
 * nothing but what readers see.
 */
import { people } from "../../auth/demo.ts";
import { places } from "../../centers/demo.ts";
import { now, shift } from "../../clock.ts";
import { createRandom } from "../../random.ts";
import { centerBoardId } from "../boards.ts";
import { firstPostIds } from "../demo.ts";
import { writePost } from "../posts.ts";
import { managerOf, seedLikes, seedThread } from "./threads.ts";

/**
 * Only title and content are required. Without a scene the post gets no photo, and without
 * comments its thread is empty.
 */
interface News {
  title: string;
  content: string;
  isNotice?: boolean;
  scene?: "lanes" | "front" | "lounge";
  comments?: string[];
}

/** By center, the newest first. */
const news: Record<number, News[]> = {
  [places.home]: [
    {
      title: "이용 요금과 레인 예약 안내",
      content:
        "4인 이상은 전화로 레인을 예약하실 수 있습니다.\n평일 저녁 7시부터는 클럽 정기전이 많아 대기가 길어질 수 있어요.\n\n상주 클럽 회원은 게임당 500원 할인됩니다. 카운터에서 클럽 이름을 말씀해주세요.",
      isNotice: true,
      scene: "front",
      comments: [
        "- 주말에도 예약 되나요?",
        "-- @author 주말은 오후 2시 이전만 예약을 받습니다.",
        "- 상주 할인 감사합니다!",
      ],
    },
    {
      title: "이번 주 오일 패턴은 41피트 하우스 패턴입니다",
      content:
        "지난주보다 2피트 길어졌습니다. 바깥쪽은 말라 있으니 평소보다 두 쪽쯤 안에서 시작해보세요.\n정비는 매일 오전 10시와 오후 6시, 두 번 합니다.",
      scene: "lanes",
      comments: [
        "- 어쩐지 공이 밀리더라고요",
        "- 저녁 정비 직후가 제일 좋네요",
        "- 패턴표도 올려주세요~",
      ],
    },
    {
      title: "17번 레인에서 퍼펙트 게임이 나왔습니다",
      content:
        "어제 저녁 리그에서 300점이 나왔습니다. 마지막 투구 때는 볼링장 전체가 조용해졌어요.\n기념패는 입구 명예의 전당에 걸어두겠습니다. 축하드립니다!",
      comments: ["- 옆 레인에서 봤는데 소름이었어요", "- 축하드립니다 👏"],
    },
    {
      title: "검은색 아대 두고 가신 분 찾습니다",
      content:
        "8번 레인 의자 밑에서 나왔습니다. 오른손용 M 사이즈이고 카운터에서 한 달간 보관합니다.",
    },
    {
      title: "개인 락커 빈자리 6칸 신청 받습니다",
      content: "2볼 락커 4칸, 4볼 락커 2칸입니다. 6개월 단위이고 방문 신청 순서대로 배정합니다.",
      comments: ["- 4볼 아직 남았을까요?", "-- @author 한 칸 남았습니다!"],
    },
    {
      title: "휴게 공간을 새로 단장했어요",
      content: "소파를 바꾸고 자리마다 충전 콘센트를 달았습니다. 기다리시는 동안 편하게 쉬세요.",
      scene: "lounge",
    },
  ],
  [places.managed]: [
    {
      title: "올림픽 볼링홀 이용 수칙",
      content:
        "1. 어프로치에는 볼링화를 신고 올라가 주세요.\n2. 옆 레인에서 먼저 자세를 잡으면 기다려 주세요.\n3. 음료는 테이블에서만 드실 수 있습니다.",
      isNotice: true,
    },
    {
      title: "토요일 아침 초보 교실 수강생 모집",
      content:
        "스텝부터 스페어 처리까지 4주 과정입니다. 정원은 8명이고 볼과 신발은 빌려드립니다.\n매주 토요일 오전 10시에 시작해요.",
      scene: "lanes",
      comments: ["- 초등학생도 들을 수 있나요?", "- 지난 기수 수강생인데 에버 30 올랐습니다"],
    },
    {
      title: "21~24번 레인 핀세터 교체를 마쳤습니다",
      content: "공사 기간에 불편을 참아주셔서 고맙습니다. 오늘부터 모든 레인을 정상 운영합니다.",
      comments: ["- 공 돌아오는 게 확실히 빨라졌어요"],
    },
    {
      title: "주차는 3시간까지 무료입니다",
      content:
        "나가시기 전에 카운터에서 차량 번호를 등록해주세요. 클럽 정기전은 4시간까지 넣어드립니다.",
      scene: "front",
    },
  ],
  7: [
    {
      title: "금요일 밤 10시부터는 락볼링으로 운영합니다",
      content: "1~18번 레인은 조명이 어두워집니다. 연습하실 분은 19번 이후 레인으로 안내해드려요.",
      scene: "lounge",
      comments: ["- 회식 2차로 딱이네요"],
    },
    {
      title: "프로샵 지공 예약 안내",
      content:
        "지공은 화요일부터 토요일까지 오후 2시~9시에 받습니다. 쓰시던 볼을 가져오시면 더 빠릅니다.",
    },
  ],
};

export function seedCenterBoards(): void {
  const random = createRandom("center boards");
  // Ids run on across the centers. Object.entries lists whole-number keys in ascending order,
  // wherever they stand in the table, so a post added to one center moves the ids of all that
  // follow it.
  let id = firstPostIds.center;

  for (const [center, posts] of Object.entries(news)) {
    const centerId = Number(center);
    // A center without a manager on its staff still gets its news, written by the operator.
    const author = managerOf(centerId) ?? people.operator;
    posts.forEach(({ title, content, isNotice, scene, comments = [] }, index) => {
      // Position decides the age: the entry at index 3 is 12 days and 2 hours old. A notice is put
      // 90 days back instead but still takes up an index, so the entry after a leading notice
      // starts at 4 days.
      const writtenAt = shift(now(), { days: isNotice ? -90 : -index * 4, hours: -2 });
      const postId = writePost({
        id: id++,
        board_id: centerBoardId(centerId),
        center_id: centerId,
        member_id: author,
        title,
        content,
        is_notice: Number(Boolean(isNotice)),
        hits: isNotice ? random.between(300, 1400) : random.between(20, 160),
        written_at: writtenAt,
        photos: scene ? [`drawn/center/${scene}-${centerId}.jpg`] : [],
      });
      seedLikes(postId, random.between(0, 14));
      seedThread({ post_id: postId }, comments, { author, since: writtenAt });
    });
  }
}
