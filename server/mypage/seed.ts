import { people } from "../auth/demo.ts";
import { during, now, shift } from "../clock.ts";
import { push } from "../core/pushes.ts";

export const after = ["auth"];

const news = [
  {
    days: 12,
    text: "토브린에 오신 것을 환영합니다! 첫 기록을 남겨보세요.",
    link: "tovrin://dashboard",
  },
  { days: 6, text: "이번 달 랭킹이 공개되었습니다.", link: "tovrin://ranking" },
  { days: 2, text: "새로운 미션이 시작되었습니다. 지금 참여해보세요.", link: "tovrin://mission" },
  { days: 0, text: "오늘도 출석하고 핀을 받아가세요.", link: "tovrin://attendance" },
];

export function seed(): void {
  for (const { days, text, link } of news)
    during(shift(now(), { days: -days, hours: -1 }), () =>
      push({ to: [people.demo, people.second], kind: "news", text, link }),
    );
}
