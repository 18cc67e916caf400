/*
 * Seeds lessons before registrations, because a registration refers to a lesson's product.
 */
import { seedLessons } from "./seeds/lessons.ts";
import { seedRegistrations } from "./seeds/registrations.ts";

export const after = ["auth", "centers", "leagues"];

export function seed(): void {
  seedLessons();
  seedRegistrations();
}
