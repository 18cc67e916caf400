/*
 * Lists the rows for a club's members, as seen in the club and in its administration, and for the
 * form that adds someone by birth date.
 */
import { clubs } from "../../server/clubs/demo.ts";
import type { Screen } from "../support/screen.ts";

/**
 * The admin screens sit in a navigator inside the club's, and both are given the same club.
 */
const inClub = (club_idx: number) => ({
  ClubsNavigation: { club_idx },
  AdminNavigation: { club_idx },
});

export const screens: Screen[] = [
  {
    path: "ClubsNavigation/Show/Members",
    stacks: { ClubsNavigation: { club_idx: clubs.own } },
    shows: "하늘(김하늘)",
    guest: { shows: "클럽 회원만 확인 할 수 있습니다." },
  },
  {
    path: "ClubsNavigation/AdminNavigation/Admin/Members",
    stacks: inClub(clubs.own),
    shows: /가입대기 \d+명/,
    guest: { shows: "클럽원" },
  },
  {
    path: "ClubsNavigation/UnauthCreate",
    stacks: { ClubsNavigation: { club_idx: clubs.own } },
    params: { club_idx: clubs.own, redirect: "Show" },
    shows: "생년월일 8자리",
    guest: "same",
  },
];
