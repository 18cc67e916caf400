/*
 * Serves one club's handicap settings in two shapes. Both handlers load the club with clubOf, then
 * demand at least associate level, and only then copy columns into an answer; neither writes
 * anything. The apiv2 route gives booleans plus the limits and ages as stored, while the api route
 * wraps its answer in data, with the id as a string and flags made by toFlag.
 */
import type { ClubHandicapSetting, HandicapPolicy } from "../../../src/features/clubs/types.ts";
import { api, apiv2 } from "../../routes.ts";
import { toFlag } from "../../serializers.ts";
import { clubOf, ofClub } from "../figures.ts";
import { requireLevel } from "../members.ts";
import { levels } from "../rules.ts";

/** Every member may read it: the scoreboard's legend shows it. */
apiv2.get("clubs/:clubId/handicaps", {}, ({ params, member }): HandicapPolicy => {
  const club = clubOf(params.clubId);
  requireLevel(club.id, member.id, levels.associate);
  return {
    clubId: club.id,
    handicapTotal: Boolean(club.has_total),
    handicapFemale: Boolean(club.has_female),
    handicapPro: Boolean(club.has_pro),
    handicapDisabledPerson: Boolean(club.has_disabled),
    handicapSenior: Boolean(club.has_senior),
    rules: {
      totalLimit: club.total_max,
      femaleLimit: club.female_points,
      proLimit: club.pro_points,
      disabledPersonLimit: club.disabled_points,
      seniorStartAge: club.senior_age,
      maxSeniorScore: club.senior_max,
    },
    include: club.include,
  };
});

/** Every member may read it too: whoever enters a game's scores needs it. */
api(
  "club/admin/handicap/setting",
  { body: ofClub },
  ({ body, member }): { data: ClubHandicapSetting } => {
    const club = clubOf(body.club_idx);
    requireLevel(club.id, member.id, levels.associate);
    // Neither the total handicap nor any limit is part of this shape; a caller that needs those
    // numbers has to read the other route.
    const data = {
      club_idx: String(club.id),
      include: club.include,
      handy_female: toFlag(club.has_female),
      handy_pro: toFlag(club.has_pro),
      handy_disabled_person: toFlag(club.has_disabled),
      handy_senior: toFlag(club.has_senior),
    };
    return { data };
  },
);
