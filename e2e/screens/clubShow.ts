/*
 * Lists the rows for the members tab as outsiders see it: someone who never applied, signed in as
 * the operator, and an applicant whose request is waiting.
 */
import { people } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import type { Screen } from "../support/screen.ts";

export const screens: Screen[] = [
  {
    path: "ClubsNavigation/Show/Members",
    variant: "stranger",
    stacks: { ClubsNavigation: { club_idx: clubs.own } },
    as: people.operator,
    shows: "지금 바로 클럽에 가입해보세요!",
    guest: "same",
  },
  {
    path: "ClubsNavigation/Show/Members",
    variant: "applicant",
    stacks: { ClubsNavigation: { club_idx: clubs.applied } },
    shows: "가입대기",
    guest: { shows: "지금 바로 클럽에 가입해보세요!" },
  },
];
