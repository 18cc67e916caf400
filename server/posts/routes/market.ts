import { randomInt } from "node:crypto";

import { z } from "zod";

import type {
  Benefit,
  HighlightOrder,
  HighlightPrice,
} from "../../../src/features/posts/market/types.ts";
import { now } from "../../clock.ts";
import { isCounted } from "../../clubs/members.ts";
import { levels } from "../../clubs/rules.ts";
import { setting } from "../../core/settings.ts";
import { type Fields, id } from "../../fields.ts";
import { forbid, refuse } from "../../refusal.ts";
import { spendPins } from "../../rewards/pins.ts";
import { apiv2 } from "../../routes.ts";
import { one, update } from "../../store.ts";
import { boardIds } from "../boards.ts";
import { highlightColours, wholeMonths } from "../market/rules.ts";
import { ownPost, type Post, postOf } from "../posts.ts";

/** In pins. */
const highlightPrice = setting("highlight-price", 50);

const asOffer = (post: Post): Post =>
  post.board_id === boardIds.market ? post : refuse("중고장터 게시물이 아닙니다.");

/** Of several clubs, the largest counts. */
apiv2.get("markets/author/benefit", { query: z.object({ id }) }, ({ query }): Benefit => {
  const { member_id } = asOffer(postOf(query.id));
  const seller = one<{ joined_at: string }>`select joined_at from members where id = ${member_id}`;
  const largest = one<{ heads: number }>`
    select count(*) as heads from club_members
    where ${isCounted} and club_id in (
      select club_id from club_members join clubs on clubs.id = club_id
      where member_id = ${member_id} and level >= ${levels.associate} and deleted_at is null)
    group by club_id order by heads desc`;
  return {
    clubMemberCount: largest?.heads ?? 0,
    fromMonths: seller ? wholeMonths(seller.joined_at, now()) : 0,
  };
});

apiv2.get(
  "posts/paid",
  { query: z.object({ name: z.literal("highlight") }) },
  (): HighlightPrice => ({ needBluepin: highlightPrice.read() }),
);

const order = z.object({ postId: id } satisfies Fields<HighlightOrder>);

apiv2.post("posts/highlight", { body: order }, ({ body, member }) => {
  const post = asOffer(ownPost(body.postId, member));
  if (post.highlight) refuse("이미 형광펜이 적용된 글입니다.", { status: 409 });
  if (post.is_blind) forbid("블라인드 처리된 게시물입니다.");
  spendPins(member.id, {
    price: highlightPrice.read(),
    title: "형광펜 제목긋기",
    once: `highlight:${post.id}`,
  });
  update("posts", post.id, { highlight: highlightColours[randomInt(highlightColours.length)] });
});
