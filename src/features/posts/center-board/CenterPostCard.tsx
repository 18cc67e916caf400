import { TouchableOpacity, View, type StyleProp, type ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";
import { palette } from "@/core/palette";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { asset } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { isDeletedByOther, type PostCardBase } from "@/ui/cards/post";
import { PostExcerpt } from "@/ui/cards/PostExcerpt";
import { CommentBubble, DeletedPost, NewMark, NoticeMark } from "@/ui/cards/PostMarks";
import { SmallByline } from "@/ui/cards/PostRow";
import { PostTitle } from "@/ui/cards/PostTitle";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { Picture } from "@/ui/media/Picture";

import { SIGN_IN_TO_READ } from "../shared/FreeCard";
import type { BoardPost } from "../types";

interface CenterPostCardProps extends PostCardBase {
  post: BoardPost;
  style?: StyleProp<ViewStyle>;
}

/** A row of a center's own board. */
export function CenterPostCard({ post, style, ...search }: CenterPostCardProps) {
  const asMember = useMemberAction(SIGN_IN_TO_READ);
  const centerId = useStackId("centerId");
  if (isDeletedByOther(post)) return <DeletedPost style={[classes("py-30"), style]} />;

  function onPressPost() {
    const { board_idx, post_idx } = post;
    const center_idx = post.center_idx || centerId;
    asMember(() =>
      navigate(["CentersNavigation", "PostsShow"], { board_idx, post_idx, center_idx }),
    );
  }

  return (
    <TouchableOpacity role="button" style={[classes("py-16"), style]} onPress={onPressPost}>
      <View style={classes("flex-row align-center")}>
        {Boolean(post.file_path) && post.is_blind !== "T" && (
          <Picture
            source={asset(post.file_path, { w: 480 })}
            style={classes("w-120 h-120 rounded-20 mr-20")}
          />
        )}
        <View style={classes("flex gap-6")}>
          <View style={classes("flex-row")}>
            {post.is_notice === "T" && <NoticeMark style={classes("mt-2")} />}
            <Base size={28} wordBreak numberOfLines={2} style={classes("flex lh-40")}>
              <PostTitle post={post} {...search} />
            </Base>
          </View>
          <SmallByline post={post}>
            <NewMark post={post} />
          </SmallByline>
          <View style={classes("flex-row gap-16")}>
            <Count icon="eye" of={post.hit} muchFrom={100} />
            <Count icon="heart" of={post.like_count} muchFrom={10} />
          </View>
        </View>
        <CommentBubble post={post} />
      </View>
      <PostExcerpt post={post} {...search} style={classes("mt-10")} />
    </TouchableOpacity>
  );
}

interface CountProps {
  icon: "eye" | "heart";
  of: number | undefined;
  muchFrom: number;
}

function Count({ icon, of: count, muchFrom }: CountProps) {
  return (
    <View style={classes("flex-row align-center gap-7")}>
      <SmallIcon type={icon} size={16} fill={palette.gray200} />
      <Base size={24} color={Number(count) >= muchFrom ? palette.red : palette.gray200}>
        {KrCurrency(count)}
      </Base>
    </View>
  );
}
