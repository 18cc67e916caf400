import type { Flag, Id } from "../../core/wire.ts";
import type { PhotoFile } from "../../ui/media/photoFile.ts";
import type { CenterSummary } from "../centers/types.ts";

/** Whoever wrote a post or a comment. */
interface Writer {
  member_idx: string;
  email: string;
  nick_name: string;
  member_name: string;
  picture?: string | null;
  club_nick_name?: string | null;
  /** Is an active reporter. */
  is_active?: Flag;
  is_chat_blocked?: Flag | null;
  is_blocked?: Flag | null;
}

export interface BoardFile {
  file_idx: Id;
  file_path: string;
  org_file_name?: string | null;
}

/** A post. Lists and the post's own page each send only the fields that they show. */
export interface BoardPost extends Writer {
  board_idx: string;
  post_idx: string;
  title: string;
  /** HTML or plain text; on the video board the address of the player. */
  content?: string | null;
  /** Local time. */
  reg_date: string;
  hit: number;
  is_blind?: Flag;
  is_notice?: Flag;

  /** The market's price in won, and its status: 0 on sale, 1 reserved, 2 sold. */
  price?: number | string | null;
  status?: number | string | null;
  /** The color bought for the title. */
  highlight?: string | null;
  sido?: string | null;
  gugun?: string | null;
  dong?: string | null;
  center_idx?: string | null;
  center_name?: string | null;

  // In lists.
  like_count?: number;
  comment_count?: number;
  file_path?: string | null;
  /** The e-mail of whoever deleted the post. */
  whodel?: string | null;
  /** Of a video: the whole address of its picture, and who published it. */
  thumbnails?: string | null;
  channel_name?: string | null;
  /** The competition that the post announces. Its registration is "yet" to open, "open", or closed. */
  collabo?: { competitionId?: Id | null; progress?: string | null } | null;

  // On the post's own page.
  isLike?: Flag;
  likeCount?: number | string;
  is_report?: Flag;
  boardFile?: BoardFile[] | null;
  /** Separated by blanks or line breaks. */
  tag?: string | null;
  centerInfo?: CenterSummary | null;

  // The club that the post presents.
  club_idx?: string | null;
  club_name?: string | null;
  symbol?: string | null;
  /** Is an official club. */
  is_offi?: Flag | null;
  category?: { item_value: string }[] | null;
  member_count?: number | string | null;
  club_avr?: number | string | null;
  club_game_count?: number | string | null;
}

export interface PostIds {
  board_idx: Id;
  post_idx: Id;
}

/** A post of a club's board names its club, and is read by a path of its own. */
export interface PostAddress extends PostIds {
  club_idx?: Id;
}

export interface PostRemoval extends PostAddress {
  is_show: "F";
}

export interface PostLike {
  post_idx: Id;
}

export interface PostAnswer {
  data: BoardPost;
  /** Who asked; a guest has no e-mail. */
  params?: { email?: string } | null;
}

/** A club whose publicity the member may write. */
export interface WritableClub {
  club_idx: Id;
  club_name: string;
}

/** A new post. Text boxes and pickers that its board does not show may be empty. */
export interface NewPost {
  board_idx: string;
  title: string;
  content: string;
  tag?: string | null;
  /** Digits. */
  price?: string;
  /** On sale. */
  status?: number;
  club_idx?: string | null;
  center_idx?: Id | null;
  center_name?: string | null;
  /** The activity centre around which a market post is shown. */
  locationCenterId?: Id;
  /** Tells the clubs of the centre. */
  isNotificationCenter?: boolean;
  /** All photos of the form, and the paths of those that no stored post has. */
  file: PhotoFile[];
  boardFile: string[];
  /** The ids of the stored photos that were removed, and the same joined by commas. */
  deleteFiles: number[];
  delFile: string;
}

/** A changed post. Whatever else it came with is sent back, too, but for its sale status. */
export interface PostChange extends Omit<NewPost, "status"> {
  post_idx: Id;
  /** Only a change of the sale status has one. */
  mode?: undefined;
}

export interface SavedPost {
  post_idx: Id;
}

/** The centre that a post is about, as a route or the centre picker hands it in. */
export interface EditorCenter {
  center_idx: Id;
  center_name?: string | null;
}

/** The parameters of the route on which a new post is written. */
export interface NewPostParams {
  board_idx: Id;
  /** "center" for a centre's own board. */
  board_type?: string;
  center?: EditorCenter;
  /** The activity centre around which a market post is shown. */
  locationCenterId?: Id;
}

/** The parameters of the routes on which a post is changed. */
export interface EditPostParams extends Omit<NewPostParams, "locationCenterId"> {
  post_idx: Id;
}

export type Endpoint = "board/insert" | "board/update";

export interface LikeAnswer {
  data: { isLike: Flag; likeCount: number | string };
}

export interface BoardComment extends Writer {
  comment_idx: Id;
  /** The comment that this reply answers. */
  parent_idx?: Id | null;
  /** "reply" for a reply. */
  comment_type?: string | null;
  /** Line breaks are "<br>". */
  content: string;
  image?: string | null;
  file_idx?: Id | null;
  parent_nick_name?: string | null;
  is_del?: Flag;
  /** The e-mail of whoever deleted it. */
  whodel?: string | null;
  /** What stands in place of a deleted comment, where the server words it. */
  delMemo?: string | null;
  replyCount?: number | string | null;
  reg_date: string;
}

export interface CommentPage {
  data?: BoardComment[] | null;
  /** How many comments there are in all. */
  length?: number | string | null;
}

/** Names a game or a meetup, whose comments go the same way as those of a post. */
export interface GameThread {
  club_idx: Id;
  game_idx: Id;
}

export type CommentsRequest<Thread> = Thread & { page: number };

export type NewComment<Thread> = Thread & {
  content: string;
  /** Path on the image host. */
  image?: string;
};

export type NewReply<Thread> = NewComment<Thread> & {
  /** The comment that is answered. */
  comment_idx: Id;
};

export type CommentEdit<Thread> = Thread & {
  content: string;
  /** "" removes the picture. */
  image?: string;
  comment_idx: Id;
  file_idx?: Id;
  parent_idx?: Id;
  /** The stored picture that is removed. */
  delFile?: Id;
};

export type CommentRemoval<Thread = unknown> = Thread & { comment_idx: Id; is_del: "T" };

export type ReportReason =
  | "불법정보 및 홍보성"
  | "음란성, 선정성"
  | "욕설 및 혐오성"
  | "개인정보노출"
  | "중복 내용(도배)"
  | "기타";

export interface Report extends PostIds {
  /** Absent where the post itself is reported. */
  comment_idx?: Id;
  gubun: ReportReason;
  contents: string;
}

/** A post that the member wrote, commented on or liked. */
export interface UserPostItem {
  id: number;
  boardId: number;
  title: string;
  files?: { filePath: string }[] | null;
  center?: { id: number; centerName: string; sido: string; gugun: string } | null;
  nickName: string;
  regDate: string;
  hit: number;
  commentCount: number;
}
