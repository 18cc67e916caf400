/*
 * Supplies the extras for competitions: ad marks beside the center's card, and floating buttons
 * for the ad offer and the league registration. `mayAdvertise` decides on both ad pieces, so they
 * appear for the same author and post.
 */
import { View } from "react-native";

import { BOARD_ID } from "@/core/boards";
import { classes } from "@/core/styles";
import { LeagueRegist } from "@/features/leagues/shared/LeagueRegist";
import { PushAdMarks, PushAdOffer } from "@/features/leagues/shared/PushAdOffer";

import type { BoardPost } from "../types";
import type { Extra, ExtraProps } from "./extras";

/**
 * A `center_idx` of 0 counts as no center, just as it does for the card in `PostArticle`.
 */
const mayAdvertise = (post: BoardPost, isAuthor: boolean) =>
  isAuthor && post.board_idx === BOARD_ID.COMPETITION && Boolean(post.centerInfo?.center_idx);

export const competitionExtras: Extra[] = [
  { place: "besideCenter", isFor: mayAdvertise, Component: AdMarks },
  // A post of any board may announce a competition; only the server knows.
  { place: "floating", isFor: () => true, Component: CompetitionButtons },
];

function AdMarks({ post }: ExtraProps) {
  return <PushAdMarks postId={post.post_idx} />;
}

/** One above the other, as an author may have both. */
function CompetitionButtons({ post, isAuthor, isNew, isScrolling, floatingButtons }: ExtraProps) {
  const { post_idx, title, centerInfo } = post;
  // With "box-none" the wrapper lets touches between the buttons through to the list. `centerInfo`
  // is tested again beside `mayAdvertise` because a plain boolean result doesn't narrow its type.
  return (
    <View
      pointerEvents="box-none"
      style={classes("position-absolute left-0 right-0 bottom-40 align-center gap-20")}
    >
      {centerInfo && mayAdvertise(post, isAuthor) && (
        <PushAdOffer
          isNew={isNew}
          center={centerInfo}
          title={title}
          postId={post_idx}
          shown={floatingButtons}
        />
      )}
      <LeagueRegist postId={post_idx} isScrolling={isScrolling} />
    </View>
  );
}
