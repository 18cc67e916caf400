import { seedLessons } from "./seeds/lessons.ts";

export const after = ["auth", "centers"];

export function seed(): void {
  seedLessons();
}
