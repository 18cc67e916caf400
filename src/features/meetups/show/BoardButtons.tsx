/*
 * Chooses the floating buttons by the board's status: none for all games together, one that sets
 * up the teams, two once scores can be recorded, and one for correcting them. Each leads to a
 * screen for the board's active game.
 */
import dayjs from "dayjs";

import { now } from "@/core/clock";
import { navigate } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";
import { flash } from "@/core/utils/flash";

import type { Board } from "../board/useBoard";
import { gameIds } from "../queries";
import { FloatingPill } from "../shared/FloatingPill";

interface BoardButtonsProps {
  board: Board;
  /** "YYYY-MM-DD" */
  gameDate: string;
  /**
   * Guards the way to the teams only; the scores depend on the date instead.
   */
  hasPermission: boolean;
}

/** The ways to the teams and the scores of the game that the board shows. */
export function BoardButtons({ board, gameDate, hasPermission }: BoardButtonsProps) {
  const ids = gameIds(useStackId("clubId"), useStackId("gameId"));
  const game = { ...ids, game_seq: String(board.active) };

  // A first setup passes the number of teams, a later one the edit flag. Without permission the
  // button still shows, and pressing it explains why nothing opens.
  function deploy(how: { teams_count: string } | { edit: true }) {
    if (hasPermission) navigate(["MeetupNavigation", "Deploy"], { ...game, ...how });
    else flash("권한이 없습니다.");
  }

  // Opens from just after midnight at the start of the game's day, whatever the hour of the game.
  function record() {
    if (dayjs(now()).isAfter(dayjs(gameDate).startOf("day")))
      navigate(["MeetupNavigation", "Record"], game);
    else flash("모임날부터 점수등록을 할 수 있습니다.");
  }

  const teams_count = String(board.activeGame?.teamsCount ?? 1);
  switch (board.status) {
    case "all":
      return null;
    case "setting":
      return (
        <FloatingPill
          text="세팅하기"
          from="green"
          to="blue"
          onPress={() => deploy({ teams_count })}
        />
      );
    case "record":
      return (
        <>
          <FloatingPill
            text="재설정"
            from="green"
            to="blue"
            onPress={() => deploy({ edit: true })}
          />
          <FloatingPill text="기록하기" onPress={record} />
        </>
      );
    case "edit":
      return <FloatingPill text="기록수정하기" onPress={record} />;
  }
}
