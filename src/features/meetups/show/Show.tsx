/*
 * Loads a meetup and decides which of its two stages to show: attendance before the start, the
 * game board after it. `Show` waits for three queries (detail, club, started) and handles the
 * route parameters that other screens leave behind, then hands plain data to `Meetup`. `Meetup`
 * adds the scores and the board state, and fills the two slots of `MeetupPage` from one condition,
 * so content and floating buttons change stage together. The server's started flag or a press of
 * the start button here is enough to bring up the board.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { useEffect, useRef, useState } from "react";

import { useStackId } from "@/core/navigation/stackIds";
import { useLeaveOnFailedRead } from "@/core/navigation/useLeaveOnFailure";
import { clubInfoQuery } from "@/features/clubs/queries";
import type { ClubInfo } from "@/features/clubs/types";
import { NewTab } from "@/ui/headers/NewTab";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { Started } from "../board/Started";
import { useBoard } from "../board/useBoard";
import { gameDetailQuery, meetupStartedQuery } from "../queries";
import type { MeetupStackRoutes } from "../routes";
import { answeredWith, includesViewer } from "../shared/attendance";
import { FloatingPill } from "../shared/FloatingPill";
import type { MeetupDetail } from "../types";
import { Attend } from "./Attend";
import { BoardButtons } from "./BoardButtons";
import { MeetupPage } from "./MeetupPage";
import { meetupRecordsQuery, refreshMeetup } from "./queries";

export function Show({ route, navigation }: StackScreenProps<MeetupStackRoutes, "Show">) {
  const clubId = useStackId("clubId");
  const gameId = useStackId("gameId");
  const detail = useQuery(gameDetailQuery(clubId, gameId));
  const club = useQuery(clubInfoQuery(clubId));
  const started = useQuery(meetupStartedQuery(clubId, gameId));
  useLeaveOnFailedRead(detail, club, started);

  // Each of the three flags means that something was changed on another screen, and one is enough
  // for a single reload.
  const { game_seq, deployed, recorded, updated } = route.params;
  const hasChanged = deployed || recorded || updated;
  // Reloads first, then lowers the flags. Lowering them makes `hasChanged` false, so the rerun
  // returns at once; left raised, they would hide the next change, as the effect runs only when
  // the value differs.
  useEffect(() => {
    if (!hasChanged) return;
    refreshMeetup(clubId, gameId);
    navigation.setParams({ deployed: false, recorded: false, updated: false });
  }, [hasChanged, clubId, gameId, navigation]);

  // The board has taken the tab. Cleared, so that a later return with the same number counts too.
  const isShown = detail.data && club.data && started.data !== undefined;
  // `started.data` is compared with undefined because false is a proper answer: the meetup has not
  // begun. `game_seq` may be dropped only once `Meetup` is rendered with it; cleared during
  // loading, it would never reach the board.
  const hasTakenTab = Boolean(isShown && game_seq);
  useEffect(() => {
    if (hasTakenTab) navigation.setParams({ game_seq: undefined });
  }, [hasTakenTab, navigation]);

  // Tests the data, not the query status, so a background reload keeps the page and the state
  // inside `Meetup` mounted.
  if (isShown) {
    return (
      <Meetup game={detail.data} club={club.data} isStarted={started.data} game_seq={game_seq} />
    );
  }
  return (
    <>
      <NewTab navigation={navigation} />
      <SlowLoading />
    </>
  );
}

interface MeetupProps {
  game: MeetupDetail;
  club: ClubInfo;
  /** Teams have been saved. */
  isStarted: boolean;
  game_seq?: string;
}

/**
 * Mounted only with all data at hand, so its hooks need no loading case for the meetup or the
 * club.
 */
function Meetup({ game, club, isStarted, game_seq }: MeetupProps) {
  const clubId = useStackId("clubId");
  const gameId = useStackId("gameId");
  const { game_date } = game.aGameSchedule;
  const records = useQuery(meetupRecordsQuery(clubId, gameId, game_date));
  const board = useBoard(game, game_seq);
  // Opens the board on this device without a request. It lasts as long as this component is
  // mounted; after that `isStarted` decides alone.
  const [isStartedHere, setIsStartedHere] = useState(false);
  const noAttendees = useRef<SwitchingModalHandle>(null);
  // Members whose answer is "T". The list serves three ends: the permission, the check before the
  // start and the attendee count of the board.
  const joins = answeredWith(game.club_member_list, "T");
  // The owner qualifies even without attending; everybody else must be among those who answered
  // "T".
  const hasPermission = game.is_owner === "T" || includesViewer(joins);
  const showsBoard = isStarted || isStartedHere;

  // With nobody attending, the stage stays as it is and the modal says why. One attendee is enough
  // to go on.
  function start() {
    if (joins.length) setIsStartedHere(true);
    else noAttendees.current?.setVisible(true);
  }

  // Until the scores arrive, the board gets an empty list. A failed load is told of only while
  // `board.status` is "all", and the notice offers a retry of the scores alone.
  return (
    <>
      <MeetupPage
        game={game}
        club={club}
        buttons={
          showsBoard ? (
            <BoardButtons board={board} gameDate={game_date} hasPermission={hasPermission} />
          ) : (
            hasPermission && <FloatingPill text="게임시작" onPress={start} />
          )
        }
      >
        {showsBoard ? (
          <Started
            {...{ clubId, gameId, board, hasPermission }}
            records={records.data ?? []}
            attendeeCount={joins.length}
          />
        ) : (
          <Attend game={game} />
        )}
        {records.isError && board.status === "all" && (
          <FailedNotice error={records.error} onRetry={() => void records.refetch()} />
        )}
      </MeetupPage>
      <AcceptModal ref={noAttendees} cancelable={false} withLogoMessage="참석인원이 없습니다." />
    </>
  );
}
