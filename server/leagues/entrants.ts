import type { LeagueFinalState } from "../../src/features/leagues/groups/types.ts";
import { all, one, type Sql } from "../store.ts";
import type { RegistrationRow } from "./leagues.ts";

/** An entry with its registration and its member. */
export interface Entrant extends Omit<RegistrationRow, "conditions"> {
  reg_id: number;
  group_id: number;
  is_side: number;
  final: LeagueFinalState;
  name: string;
  gender: string;
  birth: string;
  phone: string;
  picture: string;
}

/** In the order of entering. Whoever has an entry in the final itself has paid for it. */
export const entrantsWhere = (leagueId: number, condition: Sql) => all<Entrant>`
  select * from (
    select entries.id, reg_id, group_id, is_side, iif(is_final, 'confirm', final) as final,
      regs.league_id, member_id, regs.average, regs.is_disabled, regs.is_pro,
      name, gender, birth, phone, picture
    from league_entries entries
      join league_groups on league_groups.id = group_id
      join league_regs regs on regs.id = reg_id
      join members on members.id = member_id
    where regs.league_id = ${leagueId})
  where ${condition} order by id`;

export const isOrganiser = (leagueId: number, memberId?: number) =>
  Boolean(
    one`select 1 from league_staff where league_id = ${leagueId} and member_id = ${memberId}`,
  );
