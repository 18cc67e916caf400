/*
 * Sweeps the selected screens as a guest; `as` follows the spread and so replaces the row's own
 * value.
 */
import { selectScreens } from "../support/screenTable.ts";
import { sweep } from "../support/sweep.ts";

sweep(selectScreens().map((row) => ({ ...row, as: "guest" })));
