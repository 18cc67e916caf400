/*
 * Shows a block for each board of the club, with a row of three checks for each right. A right is
 * stored as one level, the lowest that has it, and the checks are derived from that number. A
 * press reports board, right and level through `onChange` to the query hook, whose boards are then
 * drawn again.
 */
import { ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { FailedNotice } from "@/ui/lists/FailedNotice";

import { LEVEL } from "../../shared/levels";
import type { Club } from "../../types";
import { CheckTrack } from "../CheckTrack";
import { type RightChange, useClubBoardsData } from "./queries";
import type { ClubBoardConfig } from "./types";

const RIGHTS = [
  { right: "able_read", title: "보기" },
  { right: "able_write", title: "글쓰기" },
  { right: "able_comment", title: "댓글" },
] as const;

/**
 * Runs from the highest level to the lowest, so that the lit checks form an unbroken run from the
 * left and the bars join them.
 */
const COLUMNS = [
  { level: LEVEL.manager, label: "운영진" },
  { level: LEVEL.regular, label: "정회원" },
  { level: LEVEL.associate, label: "준회원" },
];

/** Who may read, write and comment on each of the club's boards. */
export function Boards({ club }: { club: Club }) {
  // The notice appears only while there are no boards to show; a later failure leaves the list
  // standing.
  const { boards, isError, error, refetch, updateBoards } = useClubBoardsData(club.id);
  return (
    <ScrollView style={classes("flex bg-white")} contentContainerStyle={classes("px-40 pb-60")}>
      {!boards && isError && <FailedNotice error={error} onRetry={() => void refetch()} />}
      {boards?.map((board) => (
        <ClubBoardsConfig key={board.board_idx} board={board} onChange={updateBoards} />
      ))}
    </ScrollView>
  );
}

interface ConfigProps {
  board: ClubBoardConfig;
  onChange: (change: RightChange) => void;
}

function ClubBoardsConfig({ board, onChange }: ConfigProps) {
  const { board_idx, board_name, board_sub_type } = board;
  // The rights of these two kinds of board can be seen but not changed: the track is disabled and
  // its lit checks are grey.
  const isFixed = board_sub_type === "join" || board_sub_type === "manager";
  const litColor = isFixed ? palette.gray600 : palette.blue;

  return (
    <View style={classes("py-36 border-bottom-2 border-gray100")}>
      <Base size={30} isBold role="heading" style={classes("mb-12")}>
        {board_name}
      </Base>
      {RIGHTS.map(({ right, title }) => (
        <View key={right} style={classes("flex-row align-center")}>
          <Base size={26} style={classes("w-120")}>
            {title}
          </Base>
          <View style={classes("flex")}>
            <CheckTrack
              role="checkbox"
              disabled={isFixed}
              stops={COLUMNS.map(({ level, label }) => {
                // A right stored as `LEVEL.regular` lights the manager and regular columns and
                // leaves the associate one grey.
                const isLit = Number(board[right]) <= level;
                return {
                  label: `${board_name} ${title} ${label}`,
                  isChecked: isLit,
                  color: isLit ? litColor : palette.gray100,
                  barColor: isLit && !isFixed ? palette.blue : palette.gray400,
                  // Sends the pressed column's level as the new limit, not an on or off state:
                  // pressing the regular column while all three are lit asks for the associates to
                  // lose the right.
                  onPress: () => onChange({ board_idx, right, level }),
                };
              })}
            />
          </View>
        </View>
      ))}
      <View style={classes("flex-row ml-120")}>
        {COLUMNS.map(({ label }) => (
          <Base key={label} color={palette.gray200} style={classes("flex text-center")}>
            {label}
          </Base>
        ))}
      </View>
    </View>
  );
}
