/*
 * Lets a club's managers set its handicap rules, its average policy and the own handicap or
 * average of one member. The schemas bound the values first, then each handler checks the manager
 * level in the club that the request names, and only then writes. The two routes about a member go
 * through requireManaged, which also ties the member's row to that club.
 */
import { z } from "zod";

import type {
  BaseAverageUpdate,
  HandicapLimit,
  HandicapSwitch,
  InclusionUpdate,
  OwnAverage,
  OwnHandicap,
  SeniorLimit,
  SeniorStartAge,
} from "../../../src/features/clubs/admin/policy/types.ts";
import type { ClubMemberId } from "../../../src/features/clubs/types.ts";
import { anything, type Fields, flag, id, whole } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { api, apiv2 } from "../../routes.ts";
import { one, update } from "../../store.ts";
import { isCounted, requireLevel } from "../members.ts";
import { levels } from "../rules.ts";

/**
 * Both bounds are included: between(-20, 0) takes -20 and refuses -21. It is optional because a
 * change may carry the number without the switch, or the reverse.
 */
const between = (least: number, most: number) => z.int().min(least).max(most).optional();
const active = flag.optional();

/**
 * Kind is generic so that the literal keeps its one name as a type. With a plain string, the
 * switch in handicapColumns could not tell which fields a change has.
 */
const capped = <Kind extends HandicapLimit["type"]>(kind: Kind, least: number, most: number) =>
  z.object({
    type: z.literal(kind),
    active,
    limit: between(least, most),
  } satisfies Fields<HandicapSwitch & HandicapLimit>);

/**
 * The pro handicap is the one that takes points away, so its range lies below zero.
 */
const handicapChange = z.discriminatedUnion("type", [
  capped("handicapTotal", 0, 30),
  capped("handicapFemale", 0, 20),
  capped("handicapPro", -20, 0),
  capped("handicapDisabledPerson", 0, 20),
  z.object({
    type: z.literal("handicapSenior"),
    active,
    seniorStartAge: between(50, 80),
    maxSeniorScore: between(0, 20),
  } satisfies Fields<HandicapSwitch & SeniorStartAge & SeniorLimit>),
]);

/**
 * A field that was not sent becomes an undefined column. The settings tests count on such a column
 * keeping its stored value: they send a limit of 15 first and the switch alone afterwards.
 */
function handicapColumns(change: z.infer<typeof handicapChange>) {
  switch (change.type) {
    case "handicapTotal":
      return { has_total: change.active, total_max: change.limit };
    case "handicapFemale":
      return { has_female: change.active, female_points: change.limit };
    case "handicapPro":
      return { has_pro: change.active, pro_points: change.limit };
    case "handicapDisabledPerson":
      return { has_disabled: change.active, disabled_points: change.limit };
    case "handicapSenior":
      return {
        has_senior: change.active,
        senior_age: change.seniorStartAge,
        senior_max: change.maxSeniorScore,
      };
  }
}

apiv2.patch("clubs/:clubId/handicaps", { body: handicapChange }, ({ params, body, member }) => {
  requireLevel(params.clubId, member.id, levels.manager);
  update("clubs", params.clubId, handicapColumns(body));
});

/** The app sends the rest of the setting back as it once read it: taking that could undo a change. */
const inclusion = z.object({
  club_idx: id,
  include: z.enum(["F", "T", "FM"]),
  handy_female: anything,
  handy_pro: anything,
  handy_disabled_person: anything,
  handy_senior: anything,
} satisfies Fields<InclusionUpdate>);

api("club/admin/handicap/modify", { body: inclusion }, ({ body, member }) => {
  requireLevel(body.club_idx, member.id, levels.manager);
  update("clubs", body.club_idx, { include: body.include });
});

const averagePolicy = z.object({
  club_idx: id,
  defalut_avr_date: z.enum(["r1", "r3", "r6", "l1", "lq", "lh"]),
  default_avr_game: whole.pipe(z.number().min(1).max(40)),
} satisfies Fields<BaseAverageUpdate>);

api("club/admin/avr/update", { body: averagePolicy }, ({ body, member }) => {
  requireLevel(body.club_idx, member.id, levels.manager);
  update("clubs", body.club_idx, {
    avr_period: body.defalut_avr_date,
    avr_games: body.default_avr_game,
  });
});

const target = { club_idx: id, clubmb_idx: id };

function requireManaged(
  { club_idx, clubmb_idx }: Record<keyof ClubMemberId, number>,
  managerId: number,
): void {
  requireLevel(club_idx, managerId, levels.manager);
  // The level was checked for club_idx only, so the row has to be in that same club. Without the
  // club condition, a manager of one club could change a member of another.
  const found = one`
    select 1 from club_members where id = ${clubmb_idx} and club_id = ${club_idx} and ${isCounted}`;
  if (!found) refuse("회원을 찾을 수 없습니다.", { status: 404 });
}

/**
 * Empty text passes and clears the value. "-5" and "99" pass too, while "-" and "100" do not.
 */
const ownHandicap = z.string().regex(/^(-?\d{1,2})?$/, "유효하지 않은 핸디 값입니다.");

api(
  "club/admin/member/handicap",
  { body: z.object({ ...target, member_handi: ownHandicap } satisfies Fields<OwnHandicap>) },
  ({ body, member }) => {
    requireManaged(body, member.id);
    // Number("") is 0, and 0 becomes null, so an empty text and "0" are both stored as no
    // handicap.
    update("club_members", body.clubmb_idx, { handicap: Number(body.member_handi) || null });
  },
);

/**
 * The pattern lets "18.5.5" through, but Number makes it NaN, and NaN <= 300 is false, so it is
 * refused. A minus sign fails the pattern, which is why no lower bound is tested.
 */
const ownAverage = z
  .string()
  .refine((text) => /^[\d.]*$/.test(text) && Number(text) <= 300, "유효하지 않은 에버 값입니다.");

api(
  "club/admin/member/average",
  { body: z.object({ ...target, member_aver: ownAverage } satisfies Fields<OwnAverage>) },
  ({ body, member }) => {
    requireManaged(body, member.id);
    update("club_members", body.clubmb_idx, { average: Number(body.member_aver) || null });
  },
);
