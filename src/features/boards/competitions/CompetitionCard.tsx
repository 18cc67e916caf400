/*
 * Shows one competition post as a row and decides where a tap on it leads.
 */
import type { StyleProp, ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import type { BoardPost } from "@/features/posts/types";
import type { PostCardBase } from "@/ui/cards/post";
import { PostCenter } from "@/ui/cards/PostCenter";
import { RegistrationMark } from "@/ui/cards/PostMarks";
import { PostRow } from "@/ui/cards/PostRow";

interface CompetitionCardProps extends PostCardBase {
  post: BoardPost;
  style?: StyleProp<ViewStyle>;
}

/** A post that announces a competition of the app opens that competition's page. */
export function CompetitionCard(card: CompetitionCardProps) {
  const { board_idx, post_idx, collabo } = card.post;

  function goToDetail() {
    // Without a competition id the post itself opens. The return keeps the second navigation from
    // running as well.
    if (!collabo?.competitionId) return navigate("PostsNavigation", { board_idx, post_idx });
    const params = { leagueId: collabo.competitionId, postId: post_idx };
    navigate("LeagueNavigation", { screen: "Show", params });
  }

  // A post without `collabo`, or one whose progress is "yet", gets no mark. "open" gives the open
  // mark, and other values give the mark with `isOpen` false.
  const label = collabo && collabo.progress !== "yet" && (
    <RegistrationMark isOpen={collabo.progress === "open"} />
  );

  return (
    <PostRow {...card} label={label} onPress={goToDetail}>
      <PostCenter post={card.post} />
    </PostRow>
  );
}
