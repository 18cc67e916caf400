/*
 * Gathers three drawing functions in one object, each by name.
 */
import { festival } from "./festivalDrawings.ts";
import { merchandise } from "./merchandise.ts";
import { product } from "./shop/productDrawing.ts";

export const drawings = { festival, merchandise, product };
