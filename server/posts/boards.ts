import { isOperator, type Member } from "../auth/members.ts";
import { membershipOf } from "../clubs/members.ts";
import { levels } from "../clubs/rules.ts";
import { forbid, refuse } from "../refusal.ts";
import { insert, one } from "../store.ts";

export const boardIds = {
  notice: 1,
  free: 2,
  video: 3,
  market: 4,
  faq: 5,
  publicity: 4861,
  event: 8902,
  reporter: 10772,
  competition: 30789,
} as const;

/** Boards of centers and clubs are counted from here. */
const firstOwnBoardId = 100_000;

export interface Board {
  id: number;
  name: string;
  type: string;
  club_id: number | null;
  center_id: number | null;
  read_level: number;
  write_level: number;
  comment_level: number;
  is_open: number;
}

export const boardOf = (id: number): Board =>
  one<Board>`select * from boards where id = ${id}` ??
  refuse("존재하지 않는 게시판입니다.", { status: 404 });

/** Opens a board of a center or a club, and returns its id. */
export function createBoard(board: Pick<Board, "name"> & Partial<Omit<Board, "id">>): number {
  const last = one<{ id: number | null }>`select max(id) as id from boards`?.id ?? 0;
  return insert("boards", { ...board, id: Math.max(last + 1, firstOwnBoardId) });
}

/** The id of a center's own board, which is opened when it is first needed. */
export const centerBoardId = (centerId: number): number =>
  one<{ id: number }>`select id from boards where center_id = ${centerId}`?.id ??
  createBoard({ name: "볼링장 게시판", center_id: centerId });

const levelIn = (clubId: number | null | undefined, member: Member | undefined) =>
  (clubId && membershipOf(clubId, member?.id)?.level) || levels.out;

const isActiveReporter = (member?: Member) => Boolean(member?.is_reporter) && !isOperator(member);

const managesCenter = (centerId: number, member: Member) =>
  Boolean(one`
    select 1 from center_staff
    where center_id = ${centerId} and member_id = ${member.id} and role = 'manager'`);

/** Lists are open to everybody, except those of a club. */
export function requireListable(board: Board, member: Member | undefined): void {
  if (board.club_id && levelIn(board.club_id, member) < board.read_level)
    forbid("접근 권한이 없습니다.");
}

/** Who may open a post and read its comments. */
export function requireReadable(board: Board, member: Member | undefined): void {
  requireListable(board, member);
  if (board.id === boardIds.reporter && !isActiveReporter(member)) forbid("접근 권한이 없습니다.");
}

export function requireUnbarred(member: Member): void {
  if (member.is_barred) forbid("글쓰기가 제한된 회원입니다.");
}

function mayWrite(board: Board, member: Member, clubId?: number | null): boolean {
  if (board.club_id) return levelIn(board.club_id, member) >= board.write_level;
  if (board.center_id) return managesCenter(board.center_id, member);
  switch (board.id) {
    case boardIds.notice:
    case boardIds.video:
    case boardIds.faq:
      return isOperator(member);
    case boardIds.reporter:
      return isActiveReporter(member);
    case boardIds.publicity:
      return levelIn(clubId, member) >= levels.manager;
    default:
      return true;
  }
}

/** Who may write a post; on the publicity board, about the club that is named. */
export function requireWritable(board: Board, member: Member, clubId?: number | null): void {
  requireUnbarred(member);
  if (board.id === boardIds.market && !member.is_identified)
    forbid("중고장터 이용을 위해\n1회의 본인인증 필요합니다.");
  if (!mayWrite(board, member, clubId)) forbid("글쓰기 권한이 없습니다.");
}

export function requireCommentable(board: Board, member: Member): void {
  requireReadable(board, member);
  requireUnbarred(member);
  const isBelowLevel = board.club_id && levelIn(board.club_id, member) < board.comment_level;
  if (board.id === boardIds.notice || isBelowLevel) forbid("댓글 쓰기 권한이 없습니다.");
}

/** Who may delete what others wrote: the operator, and a club's managers on its boards. */
export const isBoardAdmin = (board: Board, member: Member): boolean =>
  isOperator(member) || levelIn(board.club_id, member) >= levels.manager;
