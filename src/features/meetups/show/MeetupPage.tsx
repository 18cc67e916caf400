/*
 * Lays out one meetup as a single scrolling comment thread whose header carries the meetup itself,
 * so the head, the stage's content, the likes and the comments move together. The caller supplies
 * what changes with the stage: `children` goes into that header between the head and the likes,
 * and `buttons` floats over the list. Two refs join parts that do not contain each other: the
 * share buttons at the top reach the share modal through `Socials`, and the to-top button reaches
 * the list through `CommentThread`. The club and game numbers come from the stack, not from props.
 */
import { useNavigation } from "@react-navigation/native";
import { useRef, type ReactNode } from "react";
import { View } from "react-native";

import { useStackId } from "@/core/navigation/stackIds";
import { classes, vw } from "@/core/styles";
import { useClub } from "@/features/clubs/queries";
import { clubSharePicture } from "@/features/clubs/shared/clubSharePicture";
import type { ClubInfo } from "@/features/clubs/types";
import { CommentThread, type CommentThreadHandle } from "@/features/posts/shared/CommentThread";
import { Socials, type SocialsHandle } from "@/features/posts/shared/Socials";
import { meetupComments, useComments } from "@/features/posts/shared/useComments";
import { AboveKeyboard } from "@/ui/AboveKeyboard";
import { NewTab } from "@/ui/headers/NewTab";
import { Fading } from "@/ui/lists/Fading";
import { ToTopListOffsetButton } from "@/ui/lists/ToTopListOffsetButton";
import { useScrollActions } from "@/ui/lists/useScrollActions";
import { ShareLogo } from "@/ui/share/logos";
import { Touch } from "@/ui/Touch";

import { gameIds } from "../queries";
import type { MeetupDetail } from "../types";
import { MeetupHead } from "./MeetupHead";
import { MeetupMenu } from "./MeetupMenu";
import { useToggleLike } from "./queries";

interface MeetupPageProps {
  game: MeetupDetail;
  club: ClubInfo;
  /** They float over the page. */
  buttons: ReactNode;
  /** The attendance, or the game board. */
  children: ReactNode;
}

/** What a meetup shows at every stage: its head, likes, comments and sharing. */
export function MeetupPage({ game, club, buttons, children }: MeetupPageProps) {
  const clubId = useStackId("clubId");
  const gameId = useStackId("gameId");
  // One object serves two ends: its `club_idx` and `game_idx` name the comment thread, and the
  // whole of it becomes `redirectParams` of the shared link, so both point at the same meetup.
  const ids = gameIds(clubId, gameId);
  const navigation = useNavigation();
  const thread = useRef<CommentThreadHandle>(null);
  // Null until `Socials` has mounted inside the list header, and `shareModal` may be missing too.
  // The optional chaining in both share handlers makes an early press do nothing.
  const socials = useRef<SocialsHandle>(null);
  const scroll = useScrollActions();
  // Takes the wanted state, not a flip: with `is_like` at "T" a press sends false, with any other
  // value true.
  const like = useToggleLike(clubId, gameId);
  const comments = useComments(meetupComments(ids.club_idx, ids.game_idx));
  // Undefined while the club is not known, or where it has no `my` record; the viewer then gets no
  // moderator flag in the thread.
  const isManager = useClub(clubId).club?.my?.isManager;

  // For a viewer who is not the owner, `menu` is false and nothing is drawn in its place. A
  // comment count of 0 makes `visibleComment` false as well.
  const content = (
    <View>
      <MeetupHead schedule={game.aGameSchedule} menu={game.is_owner === "T" && <MeetupMenu />} />
      {children}
      <Socials
        ref={socials}
        likeable={{ isLike: game.like.is_like, likeCount: game.like.count }}
        toggleLike={() => like.mutate(game.like.is_like !== "T")}
        commentsCount={comments.commentsCount}
        visibleComment={Boolean(comments.commentsCount)}
        shareable={{
          title: club.club_name,
          description: game.aGameSchedule.title,
          imageURL: clubSharePicture(club.symbol),
          redirect: "club/meetup/detail",
          redirectParams: ids,
        }}
      />
    </View>
  );

  // `scroll.onScroll` and `scroll.createButton` come from one hook: the list reports its movement
  // to the first, and the second decides whether the floating row is shown. The to-top button is
  // positioned absolutely within that row, so it does not push `buttons` off centre.
  return (
    <>
      <NewTab
        navigation={navigation}
        share={() => socials.current?.shareModal?.setVisible(true)}
        right={
          <Touch
            aria-label="카카오톡으로 공유"
            hitSlop={vw(12)}
            style={classes("mr-30")}
            onPress={() => socials.current?.shareModal?.shareByKakao()}
          >
            <ShareLogo service="kakao" size={70} />
          </Touch>
        }
      />
      <AboveKeyboard>
        <CommentThread
          ref={thread}
          comments={comments}
          header={content}
          isModerator={isManager}
          visibleReporterBadge={false}
          isReportable={false}
          bottomSpace={150}
          onScroll={scroll.onScroll}
        >
          <Fading
            shown={scroll.createButton}
            style={classes("absolute left-0 right-0 bottom-30 h-90 flex-row justify-center gap-16")}
          >
            {buttons}
            <View style={classes("absolute right-30")}>
              <ToTopListOffsetButton
                useShadow
                toTopFlatListOffset={() => thread.current?.scrollToTop()}
              />
            </View>
          </Fading>
        </CommentThread>
      </AboveKeyboard>
    </>
  );
}
