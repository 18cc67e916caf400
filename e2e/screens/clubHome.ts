/*
 * Lists the rows for a club's home, games, records and honors. Two clubs open the same tabs, one
 * with content and one whose lists are empty, and the variant keeps their rows apart.
 */
import { clubs } from "../../server/clubs/demo.ts";
import type { Screen } from "../support/screen.ts";

/**
 * Gives only path and stacks, so each row must add shows and guest itself.
 */
const tab = (name: string, club_idx: number) => ({
  path: `ClubsNavigation/Show/${name}`,
  stacks: { ClubsNavigation: { club_idx } },
});

export const screens: Screen[] = [
  { ...tab("Home", clubs.own), shows: "최근 정모 랭킹", guest: "same" },
  {
    ...tab("Home", clubs.lonely),
    variant: "lonely",
    shows: "현재 등록된 모임 일정이 없습니다.",
    guest: "same",
  },
  { ...tab("Games", clubs.own), shows: "전체", guest: "same" },
  {
    ...tab("Games", clubs.lonely),
    variant: "lonely",
    shows: "새로운 모임을 등록해주세요!",
    guest: "same",
  },
  { ...tab("Records", clubs.own), shows: "게임수", guest: { shows: "클럽 가입" } },
  {
    path: "ClubsNavigation/HonorsIndex",
    stacks: { ClubsNavigation: { club_idx: clubs.own } },
    params: { club_idx: clubs.own },
    shows: "전체",
    guest: "same",
  },
];
