/*
 * Lists the rows for a club game: open for answers, running and final, with its attendee forms.
 */
import { clubs } from "../../server/clubs/demo.ts";
import { games } from "../../server/games/demo.ts";
import type { Screen } from "../support/screen.ts";

/**
 * The const keeps "signIn" a literal type, since a plain string would not fit the row.
 */
const game = (club_idx: number, game_idx: number) => ({
  path: "GamesNavigation/Show",
  stacks: { GamesNavigation: { club_idx, game_idx } },
  guest: "signIn" as const,
});

/**
 * The last two rows set path after the spread and so replace the Show screen.
 */
export const screens: Screen[] = [
  { ...game(clubs.own, games.toAnswer), shows: /정기 모임/ },
  { ...game(clubs.managed, games.tonight), variant: "running", shows: /클럽원 다 함께/ },
  { ...game(clubs.own, games.yesterday), variant: "final", shows: "에버향상" },
  { ...game(clubs.own, games.toAnswer), path: "GamesNavigation/EditAttendee", shows: "마포핀왕" },
  { ...game(clubs.own, games.toAnswer), path: "GamesNavigation/UnauthCreate", shows: /생년월일/ },
];
