/*
 * Lists the screens for finding a lesson, and the history of lesson cash. The detail screen is
 * opened for two demo lessons, `open` and `bare`, and must show the price list for both.
 */
import { lessons } from "../../server/lessons/demo.ts";
import type { Screen } from "../support/screen.ts";

export const screens: Screen[] = [
  { path: "LessonNavigator/Main/Home", shows: "이런 스타일을 배워보고싶어요", guest: "same" },
  { path: "LessonNavigator/Main/List", shows: "흔들림 없는 클래식 자세 교정", guest: "same" },
  { path: "LessonNavigator/List", shows: "흔들림 없는 클래식 자세 교정", guest: "same" },
  {
    path: "LessonNavigator/Show",
    params: { lesson: { id: lessons.open } },
    shows: "가격표",
    guest: "same",
  },
  {
    path: "LessonNavigator/Show",
    variant: "bare",
    params: { lesson: { id: lessons.bare } },
    shows: "가격표",
    guest: "same",
  },
  { path: "LessonNavigator/CashHistory", shows: "레슨 캐쉬", guest: "signIn" },
];
