/*
 * Shows an event's post as a PostRow with its bowling centre under the title, and opens the post
 * when pressed.
 */
import type { StyleProp, ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";

import type { CardPost, PostCardBase } from "./post";
import { PostCenter, type PostPlace } from "./PostCenter";
import { PostRow } from "./PostRow";

export type EventPost = CardPost & PostPlace;

interface EventCardProps extends PostCardBase {
  post: EventPost;
  style?: StyleProp<ViewStyle>;
}

export function EventCard(card: EventCardProps) {
  const { board_idx, post_idx } = card.post;
  // onPress follows the spread, so nothing in card can replace it.
  return (
    <PostRow {...card} onPress={() => navigate("PostsNavigation", { board_idx, post_idx })}>
      <PostCenter post={card.post} />
    </PostRow>
  );
}
