/*
 * Sweeps the selected screens as the rows say, leaving out those meant for guests.
 */
import { selectScreens } from "../support/screenTable.ts";
import { sweep } from "../support/sweep.ts";

sweep(selectScreens().filter((row) => row.as !== "guest"));
