/*
 * Lists the home screen with a text expected on it.
 */
import type { Screen } from "../support/screen.ts";

export const screens: Screen[] = [
  { path: "Main/Home", shows: "드디어 첫 200 넘겼습니다!!", guest: "same" },
];
