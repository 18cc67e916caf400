import type { SummaryPeriod } from "../../../src/features/records/types.ts";
import { today } from "../../clock.ts";
import { apiv2 } from "../../routes.ts";
import { diaryYears } from "../rules.ts";

/** Which year the record diary covers, and when it comes out. */
apiv2.get("records/datetime", { guest: true }, (): SummaryPeriod => diaryYears(today()));
