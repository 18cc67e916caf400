import type { ClubHandicapSetting } from "@/features/clubs/types";
import type { GameMember } from "@/features/meetups/types";

import { handicapKinds } from "../scoreboard/handicapKinds";

type Marks = Record<(typeof handicapKinds)[number]["kind"], boolean>;

const kindsWith = (marks: Marks) => handicapKinds.filter(({ kind }) => marks[kind]);

/** The kinds of handicap that a club gives. */
export const clubKinds = (setting: ClubHandicapSetting) =>
  kindsWith({
    handicapFemale: setting.handy_female === "T",
    handicapPro: setting.handy_pro === "T",
    handicapDisabledPerson: setting.handy_disabled_person === "T",
    handicapSenior: setting.handy_senior === "T",
  });

/** The kinds that a bowler belongs to. A handicap of the bowler's own replaces them. */
export const bowlerKinds = (bowler: GameMember) =>
  Number(bowler.member_handi)
    ? []
    : kindsWith({
        handicapFemale: bowler.is_female === "T",
        handicapPro: bowler.player_type === "P",
        handicapDisabledPerson: bowler.is_disabled_person === "T",
        handicapSenior: bowler.is_senior === "T",
      });
