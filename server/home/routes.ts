/*
 * Answers what the home tab asks for: short lists of recent posts, pin balances and results that a
 * member has yet to see. The post lists are open to guests and all go through `latestPosts`. The
 * results form a loop: "home/push" reports one without changing it, and it comes back on each call
 * until "home/exec/push" marks it as shown.
 */
import { z } from "zod";

import type {
  HomeAnswer,
  HomePushNotice,
  PinBalances,
  ShownNotice,
} from "../../src/features/home/types.ts";
import type { BoardPost } from "../../src/features/posts/types.ts";
import { markShown } from "../core/pushes.ts";
import { type Fields, id } from "../fields.ts";
import { boardIds } from "../posts/boards.ts";
import type { Post } from "../posts/posts.ts";
import { postRow } from "../posts/serializers.ts";
import { refuse } from "../refusal.ts";
import { pinsOf } from "../rewards/pins.ts";
import { api, apiv2 } from "../routes.ts";
import { toFlag } from "../serializers.ts";
import { all, one } from "../store.ts";

/** The home tab's cards leave no note for a deleted or blinded post, so it gets none. */
function latestPosts(boardId: number, count: number, viewerId?: number): BoardPost[] {
  // Deleted and blinded posts are left out before the limit applies, so older posts fill their
  // places. The id settles the order of posts written at the same time.
  const posts = all<Post>`
    select * from posts where board_id = ${boardId} and deleted_at is null and not is_blind
    order by written_at desc, id desc limit ${count}`;
  return posts.map((post) => postRow(post, viewerId));
}

api("home/main", { guest: true }, ({ member }): HomeAnswer => ({
  data: { freeBoard: latestPosts(boardIds.free, 4, member?.id) },
}));

/**
 * Path, board and the greatest number of posts to send.
 */
const sections = [
  ["posts/competition/home", boardIds.competition, 5],
  ["posts/events/home", boardIds.event, 3],
  ["posts/publicity/home", boardIds.publicity, 5],
  ["posts/notice/home", boardIds.notice, 3],
] as const;

for (const [path, boardId, count] of sections)
  apiv2.get(path, { guest: true }, ({ member }): BoardPost[] =>
    latestPosts(boardId, count, member?.id),
  );

apiv2.get("bluepin/balances/detail", {}, ({ member }): PinBalances => {
  const { total, paid } = pinsOf(member.id);
  // The two parts add up to the total: with 500 pins of which 200 are paid, they are 200 and 300.
  return { balance: paid, rewardBalance: total - paid };
});

/**
 * A row of `pushes` with the name of the club or center that `ref_id` points to; `kind` tells
 * which of the two it is.
 */
interface Result {
  id: number;
  kind: string;
  ref_id: number;
  name: string;
}

/** The oldest result of each kind that the member has not been shown. */
api("home/push", {}, ({ member }): HomePushNotice => {
  // `ref_id` has a meaning only together with `kind`, so clubs and centers need a query each. The
  // lowest id comes first, which makes it the oldest.
  const club = one<Result>`
    select pushes.id, pushes.kind, ref_id, name from pushes join clubs on clubs.id = ref_id
    where pushes.member_id = ${member.id} and pushes.kind in ('club-yes', 'club-no')
      and shown_at is null
    order by pushes.id`;
  const center = one<Result>`
    select pushes.id, pushes.kind, ref_id, name from pushes join centers on centers.id = ref_id
    where pushes.member_id = ${member.id} and pushes.kind in ('center-yes', 'center-hold')
      and shown_at is null
    order by pushes.id`;
  // Without a waiting result the field is undefined and drops out of the JSON.
  return {
    data: club && {
      pm_idx: String(club.id),
      result: club.kind === "club-yes",
      club_idx: String(club.ref_id),
      club_name: club.name,
    },
    center_data: center && {
      pm_idx: String(center.id),
      auth_result: toFlag(center.kind === "center-yes"),
      center_idx: String(center.ref_id),
      center_name: center.name,
    },
  };
});

const shownNotice = z.object({ pm_idx: id } satisfies Fields<ShownNotice>);

api("home/exec/push", { body: shownNotice }, ({ body, member }) => {
  // The member is part of the condition, so another member's notice gets the same 404 as one that
  // does not exist.
  if (!one`select 1 from pushes where id = ${body.pm_idx} and member_id = ${member.id}`)
    return refuse("알림을 찾을 수 없습니다.", { status: 404 });
  markShown(body.pm_idx);
});
