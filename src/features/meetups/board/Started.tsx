/*
 * Shows one tab of a started meetup, chosen by the status that the board derives from its active
 * tab: the day's table, the set-up of teams, or a game's banner or top three above its members.
 * The board is owned by the parent, and choices made here go back through its methods. Adding and
 * deleting run as mutations, and only their success changes the board's count of games. Three
 * dialogs stand by for the limit, the question before a deletion, and the refusal to delete a lone
 * game.
 */
import { type ReactNode, useRef, useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { Picker } from "@/ui/fields/Picker";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { Touch } from "@/ui/Touch";

import type { MeetupRecordRow } from "../types";
import { GameTabs } from "./GameTabs";
import { MemberList } from "./MemberList";
import { OrderButtons } from "./OrderButtons";
import { OverallTable } from "./OverallTable";
import { useAddGame, useRemoveGame } from "./queries";
import { type OverallOrder, sortedJoins, teamsOf } from "./rankings";
import { TopThree } from "./TopThree";
import type { Board, BoardGame } from "./useBoard";

interface StartedProps {
  clubId: number;
  gameId: number;
  board: Board;
  records: MeetupRecordRow[];
  attendeeCount: number;
  /** The viewer organises the meetup or attends it. */
  hasPermission: boolean;
}

/**
 * The text of the limit dialog names the same number, so the two must change together.
 */
const MOST_GAMES = 20;

/**
 * Each value is also the field of a row that sortedJoins reads, so it must remain a key of the
 * record.
 */
const overallOrders = [
  { value: "sum", label: "총핀순" },
  { value: "high", label: "단게임" },
] as const;

/**
 * Values are text for the picker and become numbers again in its onChange. Index 0 gives "1" with
 * the label for playing individually; index 1 gives "2" with "2팀".
 */
const teamCounts = Array.from({ length: 20 }, (_, index) => ({
  value: String(index + 1),
  label: index === 0 ? "개인전" : `${index + 1}팀`,
}));

/** The games of a started meetup, a tab each, and the table of the whole day. */
export function Started(props: StartedProps) {
  const { clubId, gameId, board, records, attendeeCount, hasPermission } = props;
  const { games, active, activeGame, status } = board;
  const [allOrderBy, setAllOrderBy] = useState<OverallOrder>("sum");
  // Kept here because TopThree unmounts on tabs of another status; the chosen page is still there
  // when it returns.
  const [rankingPage, setRankingPage] = useState(0);
  const limitModal = useRef<SwitchingModalHandle>(null);
  const removeModal = useRef<SwitchingModalHandle>(null);
  const loneGameModal = useRef<SwitchingModalHandle>(null);
  const adding = useAddGame(clubId, gameId);
  const removing = useRemoveGame(clubId, gameId);
  // Both actions depend on the current list of games, so one under way blocks the other as well.
  const isBusy = adding.isPending || removing.isPending;
  /** What the open dialog asks about: the board may be fetched again beneath it. */
  const [removal, setRemoval] = useState<{ game: BoardGame; shown: BoardGame[] }>();

  // Sends the total wanted, not an increment: with 3 games it asks for 4. On success the board
  // takes that count and fills in the new tab until the fetched detail lists the game.
  function addGame() {
    if (!hasPermission) return flash("권한이 없습니다.");
    if (isBusy) return;
    if (games.length >= MOST_GAMES) return limitModal.current?.setVisible(true);
    adding.mutate(games.length + 1, { onSuccess: (_, count) => board.setGameCount(count) });
  }

  // The game and the whole list are captured before the dialog opens, because useRemoveGame
  // compares both with the server's games to find the right one even if its number has changed.
  function openRemoveGameModal() {
    if (!hasPermission) return flash("권한이 없습니다.");
    if (isBusy) return;
    setRemoval(activeGame && { game: activeGame, shown: games });
    removeModal.current?.setVisible(true);
  }

  // The count is read from the current games, not from the captured list. With one left, this
  // dialog gives way to the refusal and nothing is sent.
  function removeGame() {
    if (games.length < 2) return removeModal.current?.switch(loneGameModal.current);
    removeModal.current?.setVisible(false);
    // Deleting game 2 of 3 leaves tab 2 active, now with the former third game; deleting game 3
    // moves to tab 2.
    if (removal) removing.mutate(removal, { onSuccess: () => board.removed(removal.game.number) });
  }

  // One element serves three statuses; they exclude each other, so it appears in one place at a
  // time.
  const removeButton = (
    <Touch hitSlop={vw(24)} style={classes("ml-auto")} onPress={openRemoveGameModal}>
      <Base color={palette.stone700} style={classes("text-underline")}>
        게임삭제
      </Base>
    </Touch>
  );

  // Only submitted games get a column in the day's table. With no games at all the status is
  // "record" but activeGame is undefined, so the banner appears without a member list.
  return (
    <View style={classes("bg-slate50 pb-30 gap-24")}>
      <GameTabs
        tabs={["all" as const, ...games.map(({ number }) => number)]}
        active={active}
        onChange={board.setActive}
      >
        <Touch
          aria-label="게임 추가"
          hitSlop={vw(10)}
          style={classes("w-72 h-72 ml-12 mr-30 rounded-36 flex-center border-2 border-blue")}
          onPress={addGame}
        >
          <SmallIcon type="plus" size={vw(30)} fill={palette.blue} />
        </Touch>
      </GameTabs>

      {status === "all" && (
        <>
          <Banner />
          <View style={classes("px-24")}>
            <OrderButtons orders={overallOrders} chosen={allOrderBy} onChange={setAllOrderBy} />
          </View>
          <OverallTable
            rows={sortedJoins(records, allOrderBy)}
            games={games.filter((game) => game.bIsSubmitted === "T")}
          />
        </>
      )}
      {status === "setting" && (
        <View style={classes("mx-24 p-28 pb-56 rounded-20 bg-white align-center gap-12")}>
          {removeButton}
          <Base size={48} isBold>{`Game ${activeGame?.number}`}</Base>
          <Base size={26} color={palette.blue}>{`참석인원 ${attendeeCount}명`}</Base>
          <Base size={28} style={classes("mt-24 mb-8")}>
            팀을 설정해주세요.
          </Base>
          <View style={classes("w-320")}>
            <Picker
              aria-label="팀 수"
              placeholder={null}
              fontSize={28}
              items={teamCounts}
              value={String(activeGame?.teamsCount)}
              style={{
                input: classes("h-88 px-28 rounded-16 border-2 border-gray"),
                iconContainer: classes("right-24"),
              }}
              onChange={(count) => board.choose({ teamsCount: Number(count) })}
            />
          </View>
        </View>
      )}
      {status === "record" && <Banner>{removeButton}</Banner>}
      {status === "edit" && (
        <TopThree teams={teamsOf(activeGame)} page={rankingPage} onChangePage={setRankingPage}>
          {removeButton}
        </TopThree>
      )}
      {activeGame && status !== "setting" && (
        <MemberList game={activeGame} onChangeOrder={(orderBy) => board.choose({ orderBy })} />
      )}

      <AcceptModal
        ref={limitModal}
        cancelable={false}
        withLogoMessage="20게임까지 등록할수 있습니다."
      />
      <AcceptModal ref={removeModal} theme={palette.red} accept={removeGame}>
        <View style={classes("align-center py-56 gap-8")}>
          <Base size={40} isBold>{`Game${removal?.game.number ?? active}`}</Base>
          <Base size={30} isBold>
            삭제하시겠습니까?
          </Base>
          <Base size={26} color={palette.stone700} style={classes("mt-16 text-center lh-38")}>
            {"삭제후에는 모든 게임정보의\n복구가 불가합니다."}
          </Base>
        </View>
      </AcceptModal>
      <AcceptModal
        ref={loneGameModal}
        cancelable={false}
        theme={palette.red}
        withLogoMessage={"게임이 한개만 있을시\n삭제가 불가합니다."}
      />
    </View>
  );
}

function Banner({ children }: { children?: ReactNode }) {
  return (
    <View style={classes("mx-24 h-80 px-28 flex-row align-center gap-12 rounded-20 bg-light-sky")}>
      <SmallIcon type="users" size={vw(28)} fill={palette.blue} />
      <Base color={palette.blue}>다 함께 기록을 입력 할 수 있습니다.</Base>
      {children}
    </View>
  );
}
