import { View, type StyleProp, type ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import type { BoardPost } from "@/features/posts/types";
import { Base } from "@/ui/Base";
import type { PostCardBase } from "@/ui/cards/post";
import { PostCenter } from "@/ui/cards/PostCenter";
import { PostRow } from "@/ui/cards/PostRow";

interface CompetitionCardProps extends PostCardBase {
  post: BoardPost;
  style?: StyleProp<ViewStyle>;
}

/** A post that announces a competition of the app opens that competition's page. */
export function CompetitionCard(card: CompetitionCardProps) {
  const { board_idx, post_idx, collabo } = card.post;

  function goToDetail() {
    if (!collabo?.competitionId) return navigate("PostsNavigation", { board_idx, post_idx });
    const params = { leagueId: collabo.competitionId, postId: post_idx };
    navigate("LeagueNavigation", { screen: "Show", params });
  }

  const label = collabo && collabo.progress !== "yet" && (
    <Registration isOpen={collabo.progress === "open"} />
  );

  return (
    <PostRow {...card} label={label} onPress={goToDetail}>
      <PostCenter post={card.post} />
    </PostRow>
  );
}

function Registration({ isOpen }: { isOpen: boolean }) {
  return (
    <View style={classes(`h-40 px-14 rounded-20 flex-center ${isOpen ? "bg-red" : "bg-black"}`)}>
      <Base size={22} isBold color="white">
        {isOpen ? "모집중" : "마감"}
      </Base>
    </View>
  );
}
