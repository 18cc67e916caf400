import type { Flag } from "../../src/core/wire.ts";
import type { BoardPost } from "../../src/features/posts/types.ts";
import { photosOf } from "../core/photos.ts";
import { centerRow } from "../centers/serializers.ts";
import { clubRow } from "../clubs/serializers.ts";
import { collaboOf } from "../leagues/serializers.ts";
import { breaks, person, toFlag, visibleEmail } from "../serializers.ts";
import { one, sql } from "../store.ts";
import { boardIds } from "./boards.ts";
import { likesOf } from "./likes.ts";
import type { Post } from "./posts.ts";

/** Pieces for queries on `posts`, to order or choose by. */
export const likeCount = sql`(
  select count(*) from likes where kind = 'post' and target_id = posts.id)`;
export const commentCount = sql`(
  select count(*) from comments where post_id = posts.id and comments.deleted_at is null)`;

interface Surroundings {
  like_count: number;
  comment_count: number;
  center_name: string | null;
  club_name: string | null;
  symbol: string | null;
  is_offi: Flag;
  sido: string | null;
  gugun: string | null;
  dong: string | null;
}

/** A post's region is that of its center or club; a market post without one takes the seller's home. */
const surroundingsOf = (postId: number) => one<Surroundings>`
  select ${likeCount} as like_count, ${commentCount} as comment_count,
    centers.name as center_name, clubs.name as club_name,
    clubs.symbol, iif(clubs.is_official, 'T', 'F') as is_offi,
    coalesce(centers.sido, sellers.sido) as sido, coalesce(centers.gugun, sellers.gugun) as gugun,
    coalesce(centers.dong, sellers.dong) as dong
  from posts
    left join clubs on clubs.id = posts.club_id
    left join centers on centers.id = coalesce(region_center_id, posts.center_id, clubs.center_id)
    left join members as sellers on sellers.id = member_id and board_id = ${boardIds.market}
  where posts.id = ${postId}`;

/**
 * A post as a row of any list. Counts are looked up for the rows of the page alone:
 *
 *     paged<Post>(sql`select * from posts where …`, page).map((post) => postRow(post, member?.id))
 */
export function postRow(post: Post, viewerId?: number): BoardPost {
  // A deleted post leaves only a note in its list, and a blinded one shows no photos.
  const isDeleted = Boolean(post.deleted_at);
  const photos = isDeleted || post.is_blind ? [] : photosOf("post", post.id);
  return {
    ...person(post.member_id, viewerId),
    ...surroundingsOf(post.id),
    board_idx: String(post.board_id),
    post_idx: String(post.id),
    title: isDeleted ? "" : post.title,
    content: isDeleted ? "" : breaks(post.content),
    reg_date: post.written_at,
    hit: post.hits,
    is_blind: toFlag(post.is_blind),
    is_notice: toFlag(post.is_notice),
    whodel: post.deleted_by ? visibleEmail(post.deleted_by, viewerId) : null,
    file_path: photos[0]?.file_path ?? null,
    boardFile: photos,
    center_idx: post.center_id ? String(post.center_id) : null,
    club_idx: post.club_id ? String(post.club_id) : null,
    price: post.price,
    status: post.sale,
    highlight: post.highlight,
    thumbnails: post.thumbnail,
    channel_name: post.channel,
    collabo: post.board_id === boardIds.competition ? collaboOf(post.id) : undefined,
  };
}

/** A post as its own page and its editor read it. */
export function postDetail(post: Post, viewerId?: number): BoardPost {
  const likes = likesOf("post", post.id, viewerId);
  const report = one`select 1 from reports where post_id = ${post.id} and comment_id is null`;
  return {
    ...postRow(post, viewerId),
    ...(post.club_id ? clubRow(post.club_id) : {}),
    tag: post.tags,
    isLike: toFlag(likes.isLiked),
    likeCount: likes.count,
    is_report: toFlag(Boolean(report)),
    centerInfo: post.center_id ? centerRow(post.center_id) : null,
  };
}
