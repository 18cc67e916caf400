/** Loaded before anything else by the processes of a run of tests. */
import { clockShift, shiftDate } from "./testTime.ts";

shiftDate(clockShift);
