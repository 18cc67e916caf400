/*
 * Lists the screens of a club game on which lanes, scores and members are arranged.
 */
import { clubs } from "../../server/clubs/demo.ts";
import { games } from "../../server/games/demo.ts";
import type { Screen } from "../support/screen.ts";

/**
 * Hands club and game to the stack, not to the screen itself. `as const` keeps "signIn" a literal
 * type, which would otherwise widen to `string`.
 */
const screen = (name: string, game_idx: number) => ({
  path: `GamesNavigation/${name}`,
  stacks: { GamesNavigation: { club_idx: clubs.own, game_idx } },
  guest: "signIn" as const,
});

export const screens: Screen[] = [
  { ...screen("Deploy", games.toAnswer), shows: "시드별 배치" },
  { ...screen("Record", games.yesterday), shows: "선수/레인변경" },
  { ...screen("EditWaitMember", games.toAnswer), shows: /마포핀왕/ },
  { ...screen("GameMemberCreate", games.toAnswer), shows: "저장하기" },
];
