/*
 * Turns stored competitions into the shapes that the app reads. Stored JSON is parsed, times
 * become ISO texts and the numeric flag of a final becomes a boolean. Posts reach their
 * competition through leagueOfPost, and collaboOf adds to it the stage that progressOf reads from
 * the clock.
 */
import type { League, LeagueGroupItem } from "../../src/features/leagues/types.ts";
import type { BoardPost } from "../../src/features/posts/types.ts";
import { listedCenter } from "../centers/staff.ts";
import { now } from "../clock.ts";
import { toIsoTime } from "../serializers.ts";
import { one } from "../store.ts";
import { groupsOf, type LeagueRow } from "./leagues.ts";

export function leagueRecord(league: LeagueRow): League {
  const center = listedCenter(league.center_id);
  return {
    id: league.id,
    title: league.title,
    image: league.image,
    center: { name: center.name, address: `${center.addr1} ${center.addr2}`.trim() },
    tags: JSON.parse(league.tags) as League["tags"],
    price: league.price,
    handicaps: JSON.parse(league.handicaps) as League["handicaps"],
    lanePattern: JSON.parse(league.lane_pattern ?? "null") as League["lanePattern"],
    prizes: JSON.parse(league.prizes) as League["prizes"],
    preRegistStartAt: toIsoTime(league.pre_from_at),
    preRegistEndAt: toIsoTime(league.pre_to_at),
  };
}

/** A competition's groups as everybody may see them. */
export const groupItemsOf = (leagueId: number): LeagueGroupItem[] =>
  groupsOf(leagueId).map((group) => ({
    id: group.id,
    title: group.title,
    startedAt: toIsoTime(group.starts_at) ?? "",
    members: { current: group.taken, limit: group.places },
    message: group.message,
    isFinal: Boolean(group.is_final),
  }));

/** Where registration stands. */
export function progressOf({ opens_at, closes_at }: LeagueRow): "yet" | "open" | "close" {
  // The opening moment counts as open and the closing moment as closed, the same limit at which
  // groups end on the registration form.
  if (now() < opens_at) return "yet";
  return now() < closes_at ? "open" : "close";
}

export const leagueOfPost = (postId: number) =>
  one<LeagueRow>`select * from leagues where post_id = ${postId}`;

/** What ties a row of the competition board to its competition. */
export function collaboOf(postId: number): BoardPost["collabo"] {
  // A post without a competition gives null, so ordinary posts on the board pass through here too.
  const league = leagueOfPost(postId);
  return league ? { competitionId: league.id, progress: progressOf(league) } : null;
}
