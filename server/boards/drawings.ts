/*
 * Gathers drawings into one object by name, with video as its single entry.
 */
import { video } from "./videoDrawing.ts";

export const drawings = { video };
