/*
 * Shows one row of a club's post list and opens the post on a tap. The row from the server is
 * reshaped into the card form that CompactPost and isDeletedByOther take, and that form decides
 * between the usual card and the notice of a post removed by the club's staff.
 */
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { CompactPost } from "@/ui/cards/CompactPost";
import { type CardPost, isDeletedByOther } from "@/ui/cards/post";
import { DeletedPost } from "@/ui/cards/PostMarks";
import { pressedRow } from "@/ui/cards/PostRow";
import { ScaleButton } from "@/ui/ScaleButton";

import type { ClubPostRow } from "./types";

export function ClubPostCard({ clubId, post }: { clubId: number; post: ClubPostRow }) {
  const ids = { board_idx: String(post.boardId), post_idx: String(post.id) };
  // The renamed fields repeat the row's values under the names that the card reads. Only the first
  // file's path is passed on, and a post without files has none.
  const card: CardPost = {
    ...post,
    ...ids,
    nick_name: post.nickName,
    reg_date: post.regDate,
    comment_count: post.commentCount,
    file_path: post.files?.[0]?.filePath,
  };
  const isRemoved = isDeletedByOther(card);
  // Deleted, but not in the sense of isDeletedByOther; such a row keeps its card and loses the
  // border.
  const isWithdrawn = Boolean(post.whodel) && !isRemoved;

  function open() {
    if (!post.isAccess) return flash("권한이 없습니다.");
    navigate(["ClubsNavigation", "BoardsNavigation"], { club_idx: String(clubId), ...ids });
  }

  return (
    <View style={!isWithdrawn && classes("border-bottom-2 border-gray400")}>
      {isRemoved ? (
        <DeletedPost by="클럽 운영진" style={classes("py-40")} />
      ) : (
        <ScaleButton scale={0.96} pressedStyle={pressedRow} style={classes("py-26")} onPress={open}>
          <CompactPost post={card} isNotice={post.isNotice}>
            <Base color={palette.gray200}>{`조회 ${KrCurrency(post.hit)}`}</Base>
          </CompactPost>
        </ScaleButton>
      )}
    </View>
  );
}
