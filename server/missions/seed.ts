import { seedMissions } from "./seeds/missions.ts";
import { seedVotes } from "./seeds/votes.ts";

export const after = ["auth", "clubs", "records", "rewards"];

export function seed(): void {
  seedMissions();
  seedVotes();
}
