import { z } from "zod";

import type { RecordsSummary } from "../../../src/features/records/types.ts";
import { id } from "../../fields.ts";
import { apiv2 } from "../../routes.ts";
import { recordsSummary } from "../figures.ts";
import { ownerOf } from "../owner.ts";

/** The average cards of any member; guests see them too. */
apiv2.get(
  "records/summary",
  { guest: true, query: z.object({ memberId: id }) },
  ({ query, member }): RecordsSummary => recordsSummary(ownerOf(query.memberId, member)),
);
