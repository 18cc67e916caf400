import type { ImageStyle, StyleProp } from "react-native";

import { asset, dummy } from "@/core/utils/images";
import type { BoardPost } from "@/features/posts/types";
import { Picture } from "@/ui/media/Picture";

/** The emblem of the club that a post presents, or a placeholder. */
export function ClubPicture({ post, style }: { post: BoardPost; style: StyleProp<ImageStyle> }) {
  // By post, as the list reuses its rows while it scrolls.
  const placeholder = dummy("club", Number(post.post_idx));
  const source = post.symbol ? asset(post.symbol, { w: 480 }) : undefined;
  return <Picture source={source} fallback={placeholder} style={style} />;
}
