import { z } from "zod";

import type { GameSchedule } from "../../../src/features/clubs/types.ts";
import type {
  ClubGameComment,
  GameCommentTotal,
} from "../../../src/features/games/comments/types.ts";
import type { GameLikes } from "../../../src/features/games/show/types.ts";
import { clubOf } from "../../clubs/figures.ts";
import { page } from "../../fields.ts";
import { type Comment, commentsIn, countComments, pictureOf } from "../../posts/comments.ts";
import { likesOf } from "../../posts/likes.ts";
import { apiv2 } from "../../routes.ts";
import { breaks, person, toIsoTime } from "../../serializers.ts";
import { one } from "../../store.ts";
import { type Game, requireGame } from "../games.ts";

apiv2.get("clubs/:clubId/games/:gameId", {}, ({ params, member }): GameSchedule => {
  const { game, isOwner } = requireGame(params, member.id);
  const club = clubOf(game.club_id);
  const center = one<{ name: string }>`select name from centers where id = ${game.center_id}`;
  const seated = one`select 1 from game_entries where game_id = ${game.id} and lane is not null`;
  return {
    id: game.id,
    clubId: club.id,
    club: { id: club.id, clubName: club.name, symbol: club.symbol },
    title: game.title,
    gameDate: game.played_on,
    gameTime: game.start_time,
    centerName: center?.name ?? "",
    gameNumber: game.game_count,
    limitMember: game.member_limit,
    fee: game.fee,
    content: game.content,
    handiSocreType: game.include ?? "N",
    isOwner,
    isLaneComplete: Boolean(seated) || game.state === "final",
    isFinish: game.state === "final",
    isRemindPush: Boolean(game.is_reminded),
  };
});

apiv2.get("clubs/:clubId/games/:gameId/likes", {}, ({ params, member }): GameLikes => {
  const { count, isLiked } = likesOf("game", requireGame(params, member.id).game.id, member.id);
  return { count, isLike: isLiked };
});

/** A comment's author by the nickname in the club. */
const authorName = (commentId: number, clubId: number) =>
  one<{ name: string }>`
    select coalesce(
      (select nick_name from club_members where club_id = ${clubId} and member_id = members.id),
      nick_name) as name
    from comments join members on members.id = comments.member_id
    where comments.id = ${commentId}`?.name ?? "";

function deletionMemo({ deleted_at, deleted_by, member_id }: Comment): string {
  if (!deleted_at) return "";
  return deleted_by === member_id
    ? "작성자에 의해 삭제되었습니다"
    : "관리자에 의해 삭제되었습니다.";
}

function gameComment(comment: Comment, game: Game, viewerId: number): ClubGameComment {
  const author = person(comment.member_id, viewerId);
  const picture = pictureOf(comment.id);
  return {
    id: comment.id,
    gameId: game.id,
    user: { id: comment.member_id, picture: author.picture, block: author.is_blocked === "T" },
    nickName: authorName(comment.id, game.club_id),
    memberName: author.member_name,
    parentNickName: comment.parent_id ? authorName(comment.parent_id, game.club_id) : undefined,
    content: breaks(comment.content),
    images: picture ? [{ id: picture.id, filePath: picture.path }] : [],
    createdAt: toIsoTime(comment.written_at) ?? "",
    isDel: comment.deleted_at !== null,
    delMemo: deletionMemo(comment),
  };
}

apiv2.get(
  "clubs/:clubId/games/:gameId/comments",
  { query: z.object({ page }) },
  ({ params, query, member }): ClubGameComment[] => {
    const { game } = requireGame(params, member.id);
    return commentsIn({ game_id: game.id }, query.page).map((comment) =>
      gameComment(comment, game, member.id),
    );
  },
);

apiv2.get(
  "clubs/:clubId/games/:gameId/comments/count",
  {},
  ({ params, member }): GameCommentTotal =>
    countComments({ game_id: requireGame(params, member.id).game.id }),
);
