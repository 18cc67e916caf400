/*
 * Draws the likes, the comment count and the share button under the game card. Each of the three
 * is its own component with its own hooks, so they run only when the game has a club to take the
 * id from. The counts come from the query cache, where a tap on the heart shows before the server
 * answers.
 */
import { useQuery } from "@tanstack/react-query";
import { useRef } from "react";
import { View } from "react-native";

import { haptics } from "@/core/haptics";
import { classes } from "@/core/styles";
import { toFlag } from "@/core/wire";
import type { GameSchedule } from "@/features/clubs/types";
import { LikeButton } from "@/features/posts/shared/LikeButton";
import { CommentCount, ShareIcon } from "@/features/posts/shared/Socials";
import { ShareModal, type ShareHandle } from "@/ui/share/ShareModal";

import { commentCountQuery } from "../comments/queries";
import { likesQuery, useToggleGameLike } from "./queries";
import { useSharedGame, type GameClub } from "./useSharedGame";

interface GameProps {
  game: GameSchedule;
  club: GameClub;
}

/** The row under the card. It stays empty for a game that comes without its club. */
export function GameSocials({ game }: { game: GameSchedule }) {
  const { club } = game;
  return (
    <View
      style={classes("flex-row align-center gap-80 px-30 py-34 border-bottom-2 border-gray100")}
    >
      {club ? (
        <>
          <GameLikeButton game={game} club={club} />
          <GameCommentCount game={game} club={club} />
          <GameShareButton game={game} club={club} />
        </>
      ) : null}
    </View>
  );
}

function GameLikeButton({ game, club }: GameProps) {
  const ids = { clubId: club.id, gameId: game.id };
  // The query has initial data, so `likes` is defined from the first render and the heart starts
  // empty with a count of 0.
  const { data: likes } = useQuery(likesQuery(ids));
  const toggle = useToggleGameLike(ids);

  function press() {
    void haptics.impact("light");
    // No value is passed: the hook reads the current state from the cache at the tap. Two quick
    // taps therefore ask for opposite things, even if no render came between them.
    toggle.mutate();
  }

  return (
    <LikeButton
      likeable={{ isLike: toFlag(likes.isLike), likeCount: likes.count }}
      onPress={press}
    />
  );
}

function GameCommentCount({ game, club }: GameProps) {
  const { data: count } = useQuery(commentCountQuery({ clubId: club.id, gameId: game.id }));
  return <CommentCount count={count} />;
}

function GameShareButton({ game, club }: GameProps) {
  const sheet = useRef<ShareHandle>(null);
  const page = useSharedGame(club, game);
  return (
    <>
      <ShareIcon onPress={() => sheet.current?.setVisible(true)} />
      <ShareModal ref={sheet} {...page} />
    </>
  );
}
