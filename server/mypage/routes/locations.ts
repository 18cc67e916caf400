/*
 * Reads and saves a member's residence and centers, and searches neighbourhoods by keyword. The
 * client can pick an address from the search and send its three parts back as the residence, which
 * is checked against the same `regions` table. Reading and searching are open to guests; saving is
 * not.
 */
import { z } from "zod";

import type { UserLocationData } from "../../../src/core/store/types.ts";
import type {
  ResidenceAddress,
  UserLocationRequest,
} from "../../../src/features/mypage/locations/types.ts";
import { type Fields, id } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { all, one, update } from "../../store.ts";
import { type Region, searchRegions } from "../addresses.ts";
import { activityCentersOf, saveActivityCenters } from "../locations.ts";

/** Where a member lives and bowls; guests ask too. */
apiv2.get("members/locations", { guest: true }, ({ member }): UserLocationData => {
  // A guest has no member, so all three parts are undefined and the residence becomes an empty
  // object, as for a member without a `sido`.
  const { sido, gugun, dong } = member ?? {};
  return {
    residence: sido ? { sido, gugun: gugun ?? "", dong: dong ?? "" } : {},
    // An empty list would make the boards ask a guest to choose centers.
    center: member && activityCentersOf(member.id),
  };
});

const setting = z.object({
  residence: z.object({ sido: z.string(), gugun: z.string(), dong: z.string() }),
  center: z
    .array(z.object({ centerId: id }))
    .min(1)
    .max(3),
} satisfies Fields<UserLocationRequest>);

apiv2.post("members/locations", { body: setting }, ({ body, member }) => {
  const { sido, gugun, dong } = body.residence;
  // The three names must occur together in one region; names that exist only in different regions
  // are refused.
  if (!one`select 1 from regions where sido = ${sido} and gugun = ${gugun} and dong = ${dong}`)
    return refuse("거주지역을 다시 선택해주세요.");

  // Every center is checked before anything is written, so one unknown id among valid ones leaves
  // the old setting whole. Repeated ids are kept, and the order sent becomes the order stored.
  const centerIds = body.center.map(({ centerId }) => centerId);
  for (const centerId of centerIds)
    if (!one`select 1 from centers where id = ${centerId} and requested_by is null`)
      return refuse("볼링장을 다시 선택해주세요.");

  update("members", member.id, body.residence);
  saveActivityCenters(member.id, centerIds);
});

apiv2.get(
  "members/locations/address",
  { guest: true, query: z.object({ keyword: z.string().max(200).default("") }) },
  ({ query }): ResidenceAddress[] => {
    // The left join keeps regions without a center, whose `streets` become an empty string instead
    // of null. Otherwise the addresses of a region's centers are joined into one text for the
    // search.
    const regions = all<Region>`
      select sido, gugun, dong, coalesce(group_concat(addr1, ' '), '') as streets
      from regions left join centers using (sido, gugun, dong)
      group by regions.id`;
    return searchRegions(regions, query.keyword).map(({ sido, gugun, dong }) => ({
      address: `${sido} ${gugun} ${dong}`,
      sido,
      gugun,
      dong,
    }));
  },
);
