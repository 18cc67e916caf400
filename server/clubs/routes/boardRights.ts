/*
 * Lets managers list the boards of their club and set the levels needed to read, write and
 * comment. Both routes get their boards through one function that checks the level first. The
 * client sends back the rows it was given, so the fields of the list and of the save match.
 */
import { z } from "zod";

import type {
  BoardRights,
  ClubBoardConfig,
} from "../../../src/features/clubs/admin/boards/types.ts";
import { anything, type Fields, id, whole } from "../../fields.ts";
import type { Board } from "../../posts/boards.ts";
import { refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { update } from "../../store.ts";
import { boardsOf } from "../boards.ts";
import { ofClub } from "../figures.ts";
import { requireLevel } from "../members.ts";
import { levels } from "../rules.ts";

/**
 * Throws for anybody below manager before a board is read, so callers need no check of their own.
 */
function managedBoards(clubId: number, memberId: number): Board[] {
  requireLevel(clubId, memberId, levels.manager);
  return boardsOf(clubId);
}

api(
  "board/config/club/list",
  { body: ofClub },
  ({ body, member }): { data: ClubBoardConfig[] } => ({
    data: managedBoards(body.club_idx, member.id).map((board) => ({
      board_idx: String(board.id),
      board_name: board.name,
      board_sub_type: board.type,
      able_read: String(board.read_level),
      able_write: String(board.write_level),
      able_comment: String(board.comment_level),
    })),
  }),
);

/**
 * Other levels are refused while the body is parsed, before any board is changed.
 */
const level = whole.pipe(z.literal([levels.associate, levels.regular, levels.manager]));
/**
 * Name and type have to be accepted because they come with each row, but the save ignores them.
 */
const rights = z.object({
  board_idx: id,
  board_name: anything,
  board_sub_type: anything,
  able_read: level,
  able_write: level,
  able_comment: level,
} satisfies Fields<ClubBoardConfig>);

api(
  "board/config/club/modify",
  { body: z.object({ club_idx: id, board: z.array(rights) } satisfies Fields<BoardRights>) },
  ({ body, member }) => {
    const boards = managedBoards(body.club_idx, member.id);
    for (const { board_idx, able_read, able_write, able_comment } of body.board) {
      // The search covers this club's boards only, so the id of another club's board ends in a
      // 404.
      const board =
        boards.find((own) => own.id === board_idx) ??
        refuse("존재하지 않는 게시판입니다.", { status: 404 });
      // They come back with every save, but their rights are fixed.
      if (board.type === "join" || board.type === "manager") continue;
      update("boards", board.id, {
        read_level: able_read,
        write_level: able_write,
        comment_level: able_comment,
      });
    }
  },
);
