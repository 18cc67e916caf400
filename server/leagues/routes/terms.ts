/*
 * Serves the terms text of one competition, to guests as well as members.
 */
import type { LeagueTerms } from "../../../src/features/leagues/types.ts";
import { apiv2 } from "../../routes.ts";
import { requireLeague } from "../leagues.ts";

apiv2.get("leagues/:id/terms", { guest: true }, ({ params }): LeagueTerms => ({
  contents: requireLeague(params.id).terms,
}));
