/*
 * Lists the mission overview, the page of a mission in its several kinds and states, and the entry
 * to a solo mission.
 */
import { missions } from "../../server/missions/demo.ts";
import type { Screen } from "../support/screen.ts";

/**
 * The key names the variant and picks the demo mission: `page("quiz", …)` opens `missions.quiz`.
 */
const page = (variant: keyof typeof missions, shows: string): Screen => ({
  path: "MissionShow",
  variant,
  params: { missionId: missions[variant] },
  shows,
  guest: { shows: "로그인 후 이용 가능합니다." },
});

/**
 * The pattern for `MissionSoloRegist` takes any date, but the hour must be 22.
 */
export const screens: Screen[] = [
  { path: "MissionMain", shows: "우리 클럽 인기 대항전", guest: "same" },
  page("vote", "블루 오로라 펄"),
  page("solo", "다조"),
  page("closedSolo", "종료"),
  page("quiz", "정답입력하기"),
  {
    path: "MissionSoloRegist",
    params: { mission: { id: missions.solo, title: "이달의 솔로토브린", needBluepin: 30 } },
    shows: /\d{4}\.\d\d\.\d\d 22:\d\d:\d\d/,
    guest: "refused",
  },
  page("closedVote", "금요일 저녁"),
  page("draw", "회 응모중"),
  page("announcedDraw", "당첨자가 발표되었어요~"),
  page("club", "잠실 스트라이커즈"),
];
