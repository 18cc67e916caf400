import type { Friend } from "../../src/features/rankings/types.ts";
import { toFlag } from "../serializers.ts";
import { all, type Sql } from "../store.ts";

interface FriendRow {
  id: number;
  nick_name: string;
  name: string;
  picture: string;
  is_followable: number;
  /** Null when the viewer does not follow the member. */
  is_favorite: number | null;
}

/** The members who meet a condition on `members`, as a viewer's follow lists show them. */
export const friendsWhere = (viewerId: number, condition: Sql): Friend[] =>
  all<FriendRow>`
    select id, nick_name, name, picture, is_followable, follows.is_favorite
    from members left join follows on follows.member_id = ${viewerId} and follows.target_id = id
    where deleted_at is null and (${condition})
    order by follows.is_favorite is 1 desc, nick_name`.map((row) => ({
    member_idx: String(row.id),
    nick_name: row.nick_name,
    member_name: row.name,
    picture: row.picture,
    is_follow: toFlag(row.is_favorite !== null),
    is_favorite: toFlag(row.is_favorite),
    is_followable: toFlag(row.is_followable),
    is_me: toFlag(row.id === viewerId),
  }));
