import { people } from "../../auth/demo.ts";
import { toggleLike } from "../../posts/likes.ts";
import { all, insert } from "../../store.ts";
import { lessons, productId } from "../demo.ts";

type Offer = [
  style: number,
  center: number,
  won: number,
  days: string,
  title: string,
  text: string,
];

/** In the order of their ids; `won` is the plain price of one lesson. */
const offers: Offer[] = [
  [
    1,
    1,
    40_000,
    "TUESDAY,THURSDAY",
    "스텝부터 릴리스까지, 기본기 완성반",
    "그립과 4스텝, 스윙 타이밍을 처음부터 차근차근 잡아드려요. 매 수업 투구 영상을 찍어 함께 확인합니다.",
  ],
  [
    3,
    2,
    60_000,
    "MONDAY,WEDNESDAY,FRIDAY",
    "프로에게 배우는 투핸드 입문",
    "허리에 무리 없는 자세로 회전을 만드는 법을 배웁니다. 원핸드에서 전향하시는 분도 환영해요.",
  ],
  [
    2,
    3,
    45_000,
    "SATURDAY",
    "직구는 이제 그만! 훅볼 만들기",
    "엄지가 먼저 빠지는 감각부터 포켓 진입 각도까지, 나만의 훅 라인을 만들어요.",
  ],
  [
    1,
    4,
    35_000,
    "MONDAY,THURSDAY",
    "10번 핀이 두렵지 않은 스페어 집중반",
    "3-6-9 시스템으로 커버율을 끌어올립니다. 에버리지 150에서 멈춘 분께 추천해요.",
  ],
  [
    4,
    6,
    70_000,
    "WEDNESDAY,SATURDAY",
    "회전수를 올리는 털어치기 클리닉",
    "손목과 팔꿈치를 쓰는 순서를 익혀 힘 들이지 않고 회전을 늘립니다.",
  ],
  [
    5,
    7,
    50_000,
    "SUNDAY,SATURDAY",
    "주말 덤리스 클래스",
    "엄지 없이도 안정적으로 공을 받치는 법과 스피드 조절을 연습해요.",
  ],
  [
    2,
    8,
    55_000,
    "TUESDAY,FRIDAY",
    "대회를 준비하는 동호인을 위한 레인 읽기와 오일 패턴별 공략, 볼 선택까지 한 번에",
    "패턴표 읽는 법과 레인 변화에 따른 라인 이동을 실전처럼 연습합니다.",
  ],
  [
    1,
    9,
    30_000,
    "MONDAY,TUESDAY,WEDNESDAY,THURSDAY,FRIDAY",
    "퇴근 후 한 시간, 직장인 왕초보반",
    "하우스볼로 시작해도 괜찮아요. 볼링 매너와 점수 계산부터 알려드립니다.",
  ],
  [
    3,
    10,
    48_000,
    "SUNDAY",
    "주니어 투핸드 교실",
    "초·중학생 눈높이에 맞춰 균형 잡기와 스텝을 놀이처럼 배워요.",
  ],
  [
    4,
    11,
    65_000,
    "THURSDAY,SATURDAY",
    "에버 200을 위한 파워 릴리스",
    "영상 분석으로 축 회전과 기울기를 진단하고 교정합니다.",
  ],
  [5, 12, 0, "", "덤리스 원포인트 레슨", "일정과 비용은 채팅으로 문의해주세요."],
  [
    2,
    1,
    50_000,
    "WEDNESDAY,FRIDAY",
    "흔들림 없는 클래식 자세 교정",
    "매번 같은 자리에 공을 놓는 것이 목표예요. 푸시어웨이부터 피니시까지 한 동작씩 다듬습니다.",
  ],
];

/** What stands below the texts, in turns. */
const notes = [
  "· 1회 50분, 1:1 수업\n· 볼링화와 하우스볼은 현장에서 빌릴 수 있어요\n· 일정 변경은 하루 전까지 채팅으로 알려주세요",
  "· 1회 60분, 두 분까지 함께 들을 수 있어요\n· 쓰시던 공이 있으면 가져오세요\n· 첫 시간에는 지공 상태부터 봐드립니다",
  "· 1회 50분, 수업 뒤 연습 한 게임\n· 찍은 영상은 그날 채팅으로 보내드려요\n· 움직이기 편한 옷과 양말을 준비해주세요",
  "· 1회 70분, 세 명 이하 소수 수업\n· 10분 먼저 오셔서 몸을 풀어주세요\n· 빠진 수업은 한 번까지 보강해드립니다",
];

export function seedLessons(): void {
  const others = all<{ id: number }>`
    select id from members where id > 20 and picture != '' and deleted_at is null
    order by id limit 40`.map(({ id }) => id);
  const teachers = [people.teacher, people.pro, ...others];

  offers.forEach(([style_id, center_id, won, days, title, text], index) => {
    const id = index + 1;
    const isBare = id === lessons.bare;
    insert("lessons", {
      id,
      teacher_id: teachers[index] ?? people.teacher,
      center_id,
      style_id,
      title,
      description: isBare ? text : `${text}\n\n${notes[id % notes.length]}`,
      cover: isBare ? "" : `drawn/lesson/${style_id}.jpg`,
      days,
    });
    if (isBare) return;

    for (const count of [4, 8, 12] as const) {
      insert("lesson_products", {
        id: productId(id, count),
        lesson_id: id,
        lesson_count: count,
        price: won * count,
        sale_price: count === 4 ? null : (won * count * 9) / 10,
        is_sale: Number(count === 8),
        is_fee_included: Number(count > 4),
      });
    }
    for (const fan of others.slice(0, (id * 17) % 29)) toggleLike("lesson", id, fan);
  });
  toggleLike("lesson", lessons.basics, people.demo);
}
