import { z } from "zod";

import type { SaleStatusChange } from "../../../src/features/posts/market/types.ts";
import type {
  NewPost,
  PostChange,
  SavedPost,
  WritableClub,
} from "../../../src/features/posts/types.ts";
import type { Member } from "../../auth/members.ts";
import { pushKeywordAlerts } from "../../boards/keywordAlerts.ts";
import { levels } from "../../clubs/rules.ts";
import { push } from "../../core/pushes.ts";
import { anything, type Fields, flag, id, typed, whole } from "../../fields.ts";
import { activityCentersOf } from "../../mypage/locations.ts";
import { forbid, refuse } from "../../refusal.ts";
import { repeatedId } from "../../repeats.ts";
import { api } from "../../routes.ts";
import { all, one, update } from "../../store.ts";
import { type Board, boardIds, boardOf, requireWritable } from "../boards.ts";
import { postFields, savePhotos } from "../editing.ts";
import { ownPost, type Post, postOf, writePost } from "../posts.ts";

const MAX_PRICE = 999_999_999;

api("board/publicity/writeable", {}, ({ member }): { data: WritableClub[] } => ({
  data: all<WritableClub>`
    select cast(clubs.id as text) as club_idx, name as club_name
    from clubs join club_members on club_id = clubs.id
    where member_id = ${member.id} and level >= ${levels.manager} and clubs.deleted_at is null
    order by level desc, name`,
}));

/** The editor also sends the fields that its board doesn't use, in whatever state they are. */
const ifUsable = whole.optional().catch(undefined);

const editorForm = postFields.extend({
  tag: typed(500).nullish(),
  price: ifUsable,
  club_idx: ifUsable,
  center_idx: ifUsable,
  center_name: anything,
  locationCenterId: id.optional(),
  isNotificationCenter: flag.optional(),
});
type EditorForm = z.output<typeof editorForm>;

function checkedPrice(price: number | undefined): number {
  if (price && price <= MAX_PRICE) return price;
  return refuse("가격은 1원부터 999,999,999원까지 입력할 수 있습니다.");
}

function checkedRegion(centerId: number | undefined, member: Member): number | undefined {
  const isOwn = activityCentersOf(member.id).some((center) => center.centerId === centerId);
  return isOwn ? centerId : refuse("매물이 노출될 지역을 선택해주세요.");
}

const checkedCenter = (centerId: number | undefined) =>
  one<{ id: number }>`select id from centers where id = ${centerId} and requested_by is null`?.id ??
  refuse("볼링장을 선택해주세요.");

function boardColumns(board: Board, form: EditorForm): Partial<Post> {
  if (board.center_id) return { center_id: board.center_id };
  switch (board.id) {
    case boardIds.market:
      return { price: checkedPrice(form.price) };
    case boardIds.publicity:
      return { club_id: form.club_idx };
    case boardIds.event:
    case boardIds.competition:
      return { center_id: checkedCenter(form.center_idx) };
    default:
      return {};
  }
}

/** Checks the member's right, and takes from the form what its board keeps. */
function editableColumns(board: Board, form: EditorForm, member: Member) {
  if (board.club_id) refuse("클럽 게시판에서 작성해주세요.");
  requireWritable(board, member, form.club_idx);
  const tags = board.id === boardIds.reporter ? "" : (form.tag ?? "");
  return { title: form.title, content: form.content, tags, ...boardColumns(board, form) };
}

const centerLink = (post: Post) =>
  `tovrin://center/${post.center_id}/board/${post.board_id}/${post.id}`;

const wasNotified = (post: Post) => one`select 1 from pushes where link = ${centerLink(post)}`;

/** Tells the members of the clubs that are based at a center of a post on its board. */
function notifyResidentClubs(centerId: number, post: Post): void {
  const center = one<{ name: string }>`select name from centers where id = ${centerId}`;
  const members = all<{ member_id: number }>`
    select member_id from club_members join clubs on clubs.id = club_id
    where center_id = ${centerId} and level >= ${levels.associate} and clubs.deleted_at is null`;
  push({
    to: members.map(({ member_id }) => member_id),
    kind: "news",
    text: `[${center?.name}] ${post.title}`,
    link: centerLink(post),
    except: post.member_id,
  });
}

api(
  "board/insert",
  {
    body: z.object({
      ...editorForm.shape,
      board_idx: id,
      status: anything,
    } satisfies Fields<NewPost>),
  },
  ({ body, member }): { data: SavedPost } => {
    const board = boardOf(body.board_idx);
    const isMarket = board.id === boardIds.market;
    const post = {
      ...editableColumns(board, body, member),
      ...(isMarket && { sale: 0, region_center_id: checkedRegion(body.locationCenterId, member) }),
      board_id: board.id,
      member_id: member.id,
    };
    const repeated = repeatedId("post", post, body.boardFile);
    const postId = repeated ?? writePost(post);
    savePhotos(postId, body);
    if (isMarket && !repeated) pushKeywordAlerts(postOf(postId));
    // The second try may ask for the notification that the first did not.
    if (board.center_id && body.isNotificationCenter && !wasNotified(postOf(postId)))
      notifyResidentClubs(board.center_id, postOf(postId));
    return { data: { post_idx: String(postId) } };
  },
);

const change = z.discriminatedUnion("mode", [
  // The whole post comes back, of which only these fields can change.
  z.looseObject({
    ...editorForm.shape,
    mode: z.undefined().optional(),
    board_idx: anything,
    post_idx: id,
  } satisfies Fields<PostChange>),
  z.object({
    mode: z.literal("status"),
    board_idx: anything,
    boardname: anything,
    post_idx: id,
    status: whole.pipe(z.number().max(2)),
  } satisfies Fields<SaleStatusChange>),
]);

/** Changes a post, or only the sale status of a market post. A post stays on its board. */
api("board/update", { body: change }, ({ body, member }): { data: SavedPost } => {
  const post = ownPost(body.post_idx, member);
  const board = boardOf(post.board_id);

  if (body.mode === "status") {
    if (board.id !== boardIds.market) refuse("중고장터 게시물이 아닙니다.");
    update("posts", post.id, { sale: body.status });
  } else {
    if (post.is_blind) forbid("블라인드 처리된 게시물은 수정할 수 없습니다.");
    update("posts", post.id, editableColumns(board, body, member));
    savePhotos(post.id, body);
    if (board.center_id && body.isNotificationCenter)
      notifyResidentClubs(board.center_id, postOf(post.id));
  }
  return { data: { post_idx: String(post.id) } };
});
