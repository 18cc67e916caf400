/*
 * Puts the game page together: the card is the header of the comment list, and the action buttons
 * float over it. The ids come from the stack and feed the game query, the comments and the buttons
 * alike. Scrolling reports to `useFloatingFooter`, whose `footer` value drives the floating
 * buttons. Pulling down refreshes the game together with its scoreboard and ranks.
 */
import { useIsFocused } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useRef } from "react";

import { failureOf } from "@/core/api/client";
import { useStackId } from "@/core/navigation/stackIds";
import { classes } from "@/core/styles";
import { useClub } from "@/features/clubs/queries";
import { CommentThread, type CommentThreadHandle } from "@/features/posts/shared/CommentThread";
import { AboveKeyboard } from "@/ui/AboveKeyboard";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { FloatingFooter } from "@/ui/lists/FloatingFooter";
import { RefreshControl } from "@/ui/lists/RefreshControl";
import { SLOW_REFRESH } from "@/ui/lists/useRefreshing";
import { useFloatingFooter } from "@/ui/lists/useScrollActions";
import { SlowLoading } from "@/ui/loading/SlowLoading";

import { invalidateGameComments } from "../comments/queries";
import { useGameComments } from "../comments/useGameComments";
import { gameQuery } from "../queries";
import { ClubGame } from "./ClubGame";
import { FloatingButtons } from "./FloatingButtons";
import { refreshGame } from "./queries";

/**
 * Defined outside the component, so the thread receives the same object in each render.
 */
const formManner = { editLabel: "수정", editedMessage: "등록되었습니다.", hasOneMode: true };

/** The page of a regular game: its card, and the comments under it. */
export function Show() {
  const ids = { clubId: useStackId("clubId"), gameId: useStackId("gameId") };
  // False until the club has loaded, so a manager's buttons and moderation rights appear a moment
  // after the page may already be shown.
  const isManager = useClub(ids.clubId).club?.my?.isManager ?? false;
  const { data: game, isError, error, refetch } = useQuery(gameQuery(ids.clubId, ids.gameId));
  const comments = useGameComments(ids);
  const thread = useRef<CommentThreadHandle>(null);
  const { footer, onScroll } = useFloatingFooter();

  // A game that was deleted meanwhile is still in the cache.
  const isGone = useIsFocused() && isError && failureOf(error).statusCode === 404;
  // A 404 replaces even a cached game, but only while this screen has the focus. Another error
  // gets here only with nothing to show; after a failed refresh the loaded page stays.
  // `useIsFocused()` must stay first in its condition, since a hook behind `&&` would be skipped
  // in some renders.
  if (isGone || (isError && !game))
    return <FailedNotice error={error} onRetry={() => void refetch()} />;
  if (!game) return <SlowLoading />;

  // The ref is read when the button is pressed, not while rendering, so `scrollToTop` finds the
  // thread mounted by then.
  return (
    <AboveKeyboard>
      <CommentThread
        ref={thread}
        comments={comments}
        header={<ClubGame game={game} />}
        isModerator={isManager}
        isReportable={false}
        formManner={formManner}
        reportComment={() => invalidateGameComments(ids)}
        bottomSpace={150}
        onEndReachedThreshold={0.8}
        onScroll={onScroll}
        refreshControl={
          <RefreshControl onRefresh={() => refreshGame(ids)} minRefreshTime={SLOW_REFRESH} />
        }
      >
        <FloatingFooter shown={footer} style={classes("bottom-60")}>
          <FloatingButtons
            {...ids}
            game={game}
            isManager={isManager}
            scrollToTop={() => thread.current?.scrollToTop()}
          />
        </FloatingFooter>
      </CommentThread>
    </AboveKeyboard>
  );
}
