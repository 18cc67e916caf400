import type { Id } from "@/core/wire";

import type { PickedCenter } from "../types";

type ReturnIds = Partial<
  Record<"club_idx" | "game_idx" | "board_idx" | "post_idx" | "pgr_seq", Id | null>
>;

interface Target {
  /** From the root stack down to the form. */
  path: readonly string[];
  needs?: readonly (keyof ReturnIds)[];
}

const targets = {
  GamesCreate: { path: ["GamesCreate"], needs: ["club_idx"] },
  GamesEdit: { path: ["GamesNavigation", "Edit"], needs: ["club_idx", "game_idx"] },
  MeetupCreate: { path: ["MeetupCreate"], needs: ["club_idx"] },
  MeetupNavigation: { path: ["MeetupNavigation", "Edit"], needs: ["club_idx", "game_idx"] },
  ClubsCreate: { path: ["ClubsCreate"] },
  Admin: { path: ["ClubsNavigation", "AdminNavigation", "Admin"], needs: ["club_idx"] },
  PracticesCreate: { path: ["PracticesCreate"] },
  PracticesEdit: { path: ["PracticesEdit"], needs: ["pgr_seq"] },
  PostsCreate: { path: ["PostsCreate"], needs: ["board_idx"] },
  PostsNavigation: { path: ["PostsNavigation", "Edit"], needs: ["board_idx", "post_idx"] },
  CentersAppliesIndex: { path: ["CentersAppliesIndex"] },
  ReportersApply: { path: ["ReportersApply"] },
  UserLocationEdit: { path: ["UserLocationEdit"] },
} satisfies Record<string, Target>;

/** The form that the centre picker returns to. */
export interface CenterTo {
  navigate: keyof typeof targets;
  /** The ids of the form's screen. */
  params?: ReturnIds;
  /** The form can't keep a requested centre, so the picker doesn't offer the request. */
  noCreate?: boolean;
}

/**
 * The route that takes a picked centre; nothing when there is no such form or an id of it is missing.
 * A requested centre has no page to open instead, so it returns without the ids too.
 */
export function returnRoute(centerTo: CenterTo | undefined, center: PickedCenter) {
  if (!centerTo || !Object.hasOwn(targets, centerTo.navigate)) return undefined;
  const { path, needs = [] }: Target = targets[centerTo.navigate];
  const ids = needs.map((name) => [name, centerTo.params?.[name]] as const).filter(([, id]) => id);
  if (ids.length < needs.length && !("area1" in center)) return undefined;
  return { path, params: { ...Object.fromEntries(ids), center } };
}
