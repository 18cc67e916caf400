/*
 * Fills the demo missions in a fixed order: seedMissions goes first, because the later seeds look
 * up or select the rows it inserts.
 */
import { seedDraws } from "./seeds/draws.ts";
import { seedMissions } from "./seeds/missions.ts";
import { seedQuiz } from "./seeds/quiz.ts";
import { seedSolo } from "./seeds/solo.ts";
import { seedVotes } from "./seeds/votes.ts";

export const after = ["auth", "clubs", "records", "rewards"];

export function seed(): void {
  seedMissions();
  seedSolo();
  seedQuiz();
  seedVotes();
  seedDraws();
}
