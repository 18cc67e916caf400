import { missions } from "../../server/missions/demo.ts";
import type { Screen } from "../support/screen.ts";

const page = (variant: keyof typeof missions, shows: string): Screen => ({
  path: "MissionShow",
  variant,
  params: { missionId: missions[variant] },
  shows,
  guest: { shows: "로그인 후 이용 가능합니다." },
});

export const screens: Screen[] = [
  { path: "MissionMain", shows: "우리 클럽 인기 대항전", guest: "same" },
  page("vote", "블루 오로라 펄"),
  page("closedVote", "금요일 저녁"),
  page("club", "잠실 스트라이커즈"),
];
