/*
 * Lists the rows for bowling centers: their page, search, creation, editing and applications.
 * Where a path occurs twice, a variant tells the rows apart, and the center's id in stacks or
 * params brings up the other state.
 */
import { places } from "../../server/centers/demo.ts";
import type { Screen } from "../support/screen.ts";

/**
 * Show and Edit get center_idx through their stack, while the application form gets it as a param
 * of the screen itself.
 */
export const screens: Screen[] = [
  {
    path: "CentersNavigation/Show",
    stacks: { CentersNavigation: { center_idx: places.home } },
    shows: "잠실 스트라이커즈",
    guest: "same",
  },
  {
    path: "CentersNavigation/Show",
    variant: "bare",
    stacks: { CentersNavigation: { center_idx: places.bare } },
    shows: "등록된 클럽 일정이 없습니다.",
    guest: "same",
  },
  { path: "CentersSearchNavigation/Search", shows: /까지만 검색어로/, guest: "same" },
  { path: "CentersSearchNavigation/Create", shows: "볼링장 추가", guest: "same" },
  { path: "Main/CentersIndex", shows: "내주변 볼링장", guest: "same" },
  {
    path: "CentersNavigation/Edit",
    stacks: { CentersNavigation: { center_idx: places.managed } },
    shows: "서울 송파구 위례성대로 18",
    guest: "signIn",
  },
  { path: "CentersAppliesIndex", shows: "천호 은하볼링장", guest: "signIn" },
  {
    path: "CentersAppliesIndex",
    variant: "form",
    params: { center_idx: places.onHold },
    shows: /상호가 볼링장 이름과 다릅니다/,
    guest: "signIn",
  },
  { path: "ScoreInterlockTerms", shows: /용어의 정의/, guest: "same" },
];
