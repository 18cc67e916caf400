import { type Board, createBoard } from "../posts/boards.ts";
import { all } from "../store.ts";
import { levels } from "./rules.ts";

const { associate, manager } = levels;

/** The boards that every club has, with the lowest levels that may read and write at first. */
const firstBoards = [
  { type: "free", name: "자유게시판", read_level: associate, write_level: associate },
  { type: "notice", name: "공지게시판", read_level: associate, write_level: manager },
  { type: "join", name: "가입인사 게시판", read_level: associate, write_level: associate },
  { type: "manager", name: "운영진 게시판", read_level: manager, write_level: manager },
];

/** Opens the boards of a new club. */
export function openClubBoards(clubId: number): void {
  for (const board of firstBoards)
    createBoard({ ...board, club_id: clubId, comment_level: board.read_level });
}

export const boardsOf = (clubId: number): Board[] =>
  all<Board>`select * from boards where club_id = ${clubId} order by id`;
