import dayjs from "dayjs";

import { isToday } from "@/core/utils/format";

/** What the cards of every board read of a post. */
export interface CardPost {
  board_idx: string | number;
  post_idx: string | number;
  title: string;
  content?: string | null;
  /** Local time. */
  reg_date: string;
  is_blind?: string | null;
  /** The colour bought for the title. */
  highlight?: string | null;
  /** The e-mail of whoever deleted the post. */
  whodel?: string | null;
  email?: string;
  nick_name?: string;
  is_active?: string;
  file_path?: string | null;
  hit?: number | string | null;
  comment_count?: number | string | null;
}

/** Every post card takes these. The search word is marked in the title, in the content, or in both. */
export interface PostCardBase {
  post: CardPost;
  highlight?: string;
  highlightTitle?: boolean;
  highlightContent?: boolean;
}

export function isPostedToday({ reg_date }: Pick<CardPost, "reg_date">): boolean {
  return isToday(dayjs(reg_date).toDate());
}

export function getRegDate(post: CardPost): string {
  return dayjs(post.reg_date).format(isPostedToday(post) ? "HH:mm" : "YYYY. MM. DD");
}

/** An author's own deletion takes the post away; anybody else's leaves a note in its place. */
export function isDeletedByOther({ whodel, email }: CardPost): boolean {
  return Boolean(whodel) && whodel !== email;
}

export function deleteHTML(text: string): string {
  return text.replace(/<\/?[^>]+(>|$)/g, "").replaceAll("&nbsp;", " ");
}

interface Match {
  before: string;
  term: string;
  after: string;
}

/** The last place where `term` stands in `text`, letter for letter. */
export function findLast(text: string, term: string): Match | undefined {
  const start = term ? text.lastIndexOf(term) : -1;
  if (start < 0) return undefined;
  return { before: text.slice(0, start), term, after: text.slice(start + term.length) };
}

/** So much of the text before a match leaves the match in view on one line. */
const LEAD = 14;

/** The place of the content that a search has found. */
export function findInContent({ post, highlight = "", highlightContent }: PostCardBase) {
  if (!highlightContent) return undefined;
  const text = deleteHTML((post.content ?? "").replace(/\r?\n|<br\s*\/?>/gi, " "));
  const match = findLast(text, highlight);
  if (!match || match.before.length <= LEAD) return match;
  return { ...match, before: `…${match.before.slice(-LEAD)}` };
}
