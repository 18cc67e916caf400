/*
 * Gathers the goods, poster and snapshot drawings in one object, by name.
 */
import { goods } from "./market/drawings.ts";
import { poster, snapshot } from "./seeds/snapshots.ts";

export const drawings = { goods, poster, snapshot };
