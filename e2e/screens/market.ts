/*
 * Lists the market, the events and the keyword notifications, where a guest finds another text.
 */
import type { Screen } from "../support/screen.ts";

export const screens: Screen[] = [
  { path: "BuysIndex", shows: "블루 타이드 펄 15파운드 팝니다", guest: "same" },
  { path: "EventsIndex", shows: "금요일 밤 레드핀 이벤트", guest: "same" },
  {
    path: "MarketNotifications",
    shows: "롤러백",
    guest: { shows: "알림받을 키워드를 등록해보세요" },
  },
];
