/*
 * Inserts the demo missions with dates counted from today(), so that progressAt finds an example
 * of each phase at whatever date the seed runs. The ids come from the shared demo constants, by
 * which the other seeds find these rows again. Draws get their prizes here, while seedSolo writes
 * those of the solo contests and seedVotes adds the candidates and votes. Those seeds place
 * entries at offsets from starts_at, so moving a start can push entries into the future.
 */
import { shift, today } from "../../clock.ts";
import { missions, quizAnswer } from "../demo.ts";
import { drawPrizes } from "../draws.ts";
import { addMission } from "../missions.ts";

const day = (days: number) => shift(today(), { days });
/**
 * Counts both ends in days from today: period(-7, 0) began a week ago and ends tonight at
 * 23:59:59.
 */
const period = (from: number, to: number) => ({
  starts_at: `${day(from)} 10:00:00`,
  ends_at: `${day(to)} 23:59:59`,
});
const pictures = (...scenes: string[]) => scenes.map((scene) => `drawn/mission/${scene}.jpg`);

export function seedMissions(): void {
  addMission({
    id: missions.vote,
    type: "vote",
    title: "올해의 볼링공을 뽑아주세요",
    description:
      "올 한 해 레인에서 가장 믿음직했던 볼에 투표해주세요.\n\n· 하루 5회까지 투표할 수 있습니다.\n· 투표를 하면 실시간 결과를 볼 수 있습니다.",
    ...period(-1, 12),
    price: 10,
    limit_kind: "day",
    limit_count: 5,
    views: 482,
    images: pictures("balls", "ballot", "lane"),
  });
  // Sets no limit_kind, so the column's default 'none' applies. seedVotes dates votes up to 120
  // hours after the start; beginning six days back keeps them in the past.
  addMission({
    id: missions.club,
    type: "club",
    title: "우리 클럽 인기 대항전",
    description:
      "<p><b>우리 클럽을 1위로!</b></p><p>가입한 클럽에 투표하고 실시간 순위를 확인하세요.</p><ul><li>1위 클럽: 단체 유니폼 20벌</li><li>2~3위 클럽: 정기전 게임비 지원</li></ul>",
    ...period(-6, 15),
    price: 5,
    views: 1263,
    images: pictures("shield", "podium"),
  });
  // The period also selects the entries: seedSolo builds them from practices saved between these
  // two times. With the announcement still ahead, it awards no prizes here.
  addMission({
    id: missions.solo,
    type: "solo",
    title: "이달의 솔로토브린",
    description:
      "대회 기간에 등록한 연습 기록 중 연속된 3게임으로 참가하세요.\n\n· 핸디캡을 더한 총점으로 순위를 정합니다.\n· 동점이면 하이로우가 작은 기록이 앞섭니다.\n· 참가한 기록은 수정하거나 삭제할 수 없습니다.",
    ...period(-10, 10),
    announce_at: `${day(11)} 14:00:00`,
    price: 30,
    limit_kind: "once",
    limit_count: 10,
    pool: 100,
    is_alert: 1,
    views: 876,
    images: pictures("trophy", "lane"),
  });
  // seedQuiz dates its 34th winner 5 + 33 × 47 = 1556 minutes after the start, just under 26
  // hours, so a start two days back keeps all of them in the past. At 20 pins each, the pool of
  // 2000 covers 100 rewards.
  addMission({
    id: missions.quiz,
    type: "quiz",
    title: "볼링 상식 퀴즈",
    description:
      "스트라이크를 세 번 연속으로 치는 것을 무엇이라고 부를까요?\n\n힌트: 새의 이름에서 온 두 글자입니다.",
    ...period(-2, 5),
    limit_kind: "once",
    limit_count: 1,
    pool: 2000,
    reward: 20,
    answer: quizAnswer,
    is_alert: 1,
    views: 315,
    images: pictures("quiz"),
  });
  addMission({
    id: missions.draw,
    type: "draw",
    title: "3볼 롤러백",
    description:
      "추첨을 통해 세 분께 3볼 롤러백을 드립니다.\n\n· 많이 응모할수록 당첨 확률이 올라갑니다.\n· 당첨자에게는 문자로 안내해드립니다.",
    ...period(-4, 6),
    announce_at: `${day(7)} 14:00:00`,
    price: 20,
    limit_kind: "day",
    limit_count: 3,
    is_ad: 1,
    prizes: drawPrizes(3, "3볼 롤러백"),
    views: 2048,
    images: pictures("bag", "gift"),
  });
  // Has not begun, so seedVotes gives it candidates but skips the votes.
  addMission({
    id: missions.comingVote,
    type: "vote",
    title: "다음 시즌 유니폼 색상 투표",
    description: "토브린 공식 유니폼의 새 색상을 함께 골라주세요.",
    ...period(3, 17),
    price: 10,
    limit_kind: "once",
    limit_count: 3,
    views: 37,
    images: pictures("shirts"),
  });
  // Its limit_count of 1 is also the upper bound for seedVotes, so each seeded voter casts a
  // single vote.
  addMission({
    id: missions.voteEndingToday,
    type: "vote",
    title: "가장 얄미운 스플릿은?",
    description: "볼 때마다 한숨이 나오는 스플릿을 하나만 골라주세요.",
    ...period(-7, 0),
    price: 30,
    limit_kind: "once",
    limit_count: 1,
    views: 98,
    images: pictures("split"),
  });
  addMission({
    id: missions.closedVote,
    type: "vote",
    title: "정기전 하기 좋은 요일",
    description: "참여해주신 모든 분께 감사드립니다.",
    ...period(-34, -20),
    price: 5,
    limit_kind: "day",
    limit_count: 3,
    views: 654,
    images: pictures("ballot"),
  });
  addMission({
    id: missions.announcedDraw,
    type: "draw",
    title: "게임 쿠폰 10장",
    description: "추첨을 통해 제휴 볼링장에서 쓸 수 있는 게임 쿠폰을 드립니다.",
    ...period(-25, -12),
    announce_at: `${day(-11)} 14:00:00`,
    price: 10,
    prizes: drawPrizes(5, "게임 쿠폰 10장"),
    views: 1730,
    images: pictures("tickets"),
  });
  // Ended yesterday but is announced in two days, which keeps the demo in the gap between closing
  // and the result. seedDraws adds the demo member to its entrants.
  addMission({
    id: missions.waitingDraw,
    type: "draw",
    title: "볼링 용품 선물상자",
    description: "타월, 테이프, 클리너를 담은 선물상자를 추첨으로 드립니다.",
    ...period(-12, -1),
    announce_at: `${day(2)} 14:00:00`,
    price: 15,
    limit_kind: "once",
    limit_count: 5,
    prizes: drawPrizes(3, "선물상자"),
    views: 921,
    images: pictures("gift"),
  });
  // The announcement has to be in the past, since seedSolo awards this contest's prizes at once.
  // Here it also uses the demo member's practices.
  addMission({
    id: missions.closedSolo,
    type: "solo",
    title: "지난달의 솔로토브린",
    description: "연속된 연습 3게임의 총점으로 겨룬 대회입니다. 입상하신 분들 축하드립니다!",
    ...period(-45, -15),
    announce_at: `${day(-14)} 14:00:00`,
    price: 30,
    limit_kind: "once",
    limit_count: 10,
    views: 1412,
    images: pictures("podium"),
  });
}
