/*
 * Draws one post of a center's board with its title part, view and like counts and an excerpt, and
 * opens the post when pressed. Anybody may see the card, but opening goes through the member
 * check. The search properties are passed on untouched to both the title part and the excerpt.
 */
import { TouchableOpacity, View, type StyleProp, type ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";
import { palette } from "@/core/palette";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { CompactPost } from "@/ui/cards/CompactPost";
import { isDeletedByOther, type PostCardBase } from "@/ui/cards/post";
import { PostExcerpt } from "@/ui/cards/PostExcerpt";
import { DeletedPost } from "@/ui/cards/PostMarks";
import { SmallIcon } from "@/ui/icons/SmallIcon";

import { SIGN_IN_TO_READ } from "../shared/FreeCard";
import type { BoardPost } from "../types";

interface CenterPostCardProps extends PostCardBase {
  post: BoardPost;
  style?: StyleProp<ViewStyle>;
}

/** A row of a center's own board. */
export function CenterPostCard({ post, style, ...search }: CenterPostCardProps) {
  // Both hooks stand above the early return for deleted posts, because React needs the same hooks
  // in the same order on each render.
  const asMember = useMemberAction(SIGN_IN_TO_READ);
  const centerId = useStackId("centerId");
  if (isDeletedByOther(post)) return <DeletedPost style={[classes("py-30"), style]} />;

  function onPressPost() {
    const { board_idx, post_idx } = post;
    // A post with an empty, zero or missing center_idx is opened under the center whose stack the
    // card stands in.
    const center_idx = post.center_idx || centerId;
    // The path goes through the navigator of centers to its PostsShow screen, which takes all
    // three ids.
    asMember(() =>
      navigate(["CentersNavigation", "PostsShow"], { board_idx, post_idx, center_idx }),
    );
  }

  return (
    <TouchableOpacity role="button" style={[classes("py-16"), style]} onPress={onPressPost}>
      <CompactPost post={post} isNotice={post.is_notice === "T"} {...search}>
        <View style={classes("flex-row gap-16")}>
          <Count icon="eye" of={post.hit} muchFrom={100} />
          <Count icon="heart" of={post.like_count} muchFrom={10} />
        </View>
      </CompactPost>
      <PostExcerpt post={post} {...search} style={classes("mt-10")} />
    </TouchableOpacity>
  );
}

interface CountProps {
  icon: "eye" | "heart";
  of: number | undefined;
  muchFrom: number;
}

/**
 * The threshold itself counts as much: with muchFrom 10, a count of 9 is gray and 10 is red. A
 * missing count becomes NaN, which compares as false, and so stays gray.
 */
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
