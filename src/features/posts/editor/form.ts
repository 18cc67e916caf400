import { BOARD_ID } from "@/core/boards";
import { KrCurrency } from "@/core/utils/format";
import type { Id } from "@/core/wire";

import { CONTENT_MISSING, TITLE_MISSING } from "../shared/postForm";
import type { BoardPost, NewPost } from "../types";

const SALE_TEMPLATE = `
▶ 거래 물품 :
▶ 사용 기간 :
▶ 거래 지역 / 방식 :
▶ 연락처 :

▶ 시리얼넘버 : (사진으로 대체 가능)
▶ 지공 방식 :


* 필수 거래양식을 지키지 않는 글은 운영자에 의해 삭제될 수 있습니다.
* 거래가격에 무료나눔을 요청할 경우 운영자에 의해 삭제될 수 있습니다.
* 중고볼 거래시, 지공 방식은 왼손 / 오른손 / 덤리스 등으로 표현해주세요~`;

const boardNames = new Map<string, string>([
  [BOARD_ID.FREE, "자유게시판"],
  [BOARD_ID.EVENT, "이벤트게시판"],
  [BOARD_ID.PUBLICITY, "클럽홍보"],
  [BOARD_ID.MARKET, "중고장터"],
  [BOARD_ID.COMPETITION, "대회게시판"],
  [BOARD_ID.REPORTER, "리포터게시판"],
]);

export const boardName = (board: string) => boardNames.get(board) ?? "";

export const boardChoices = (isReporter: boolean) =>
  [...boardNames.keys()].filter((board) => isReporter || board !== BOARD_ID.REPORTER);

export const needsCenter = (board: string) =>
  board === BOARD_ID.EVENT || board === BOARD_ID.COMPETITION;

export interface PostValues {
  board_idx: string;
  title: string;
  content: string;
  tag?: string;
  /** With thousands commas. */
  price?: string;
  club_idx?: string;
  center_idx?: string;
  center_name?: string;
}

/** Digits alone, without leading zeros, in groups of three. */
export function formatPrice(typed: string): string {
  const digits = typed.replace(/\D/g, "").replace(/^0+/, "");
  return digits && KrCurrency(digits);
}

export const newPost = (board_idx: string): PostValues => ({
  board_idx,
  title: "",
  content: board_idx === BOARD_ID.MARKET ? SALE_TEMPLATE : "",
});

/** Another board starts afresh, but for price and tags. */
export const onBoard = (values: PostValues, board_idx: string): PostValues => ({
  ...values,
  ...newPost(board_idx),
  club_idx: "",
  center_idx: "",
  center_name: "",
});

/** Servers send ids and prices as text or as numbers, and 0 or nothing where there is none. */
const textOf = (value: Id | null | undefined) => String(value || "");

/** A post as it was loaded, or as it is sent. */
type PostFields = Pick<NewPost, "title" | "center_idx"> &
  Partial<Pick<BoardPost, Exclude<keyof PostValues, "center_idx"> | "centerInfo">>;

export const valuesOf = (post: PostFields): PostValues => ({
  board_idx: textOf(post.board_idx),
  title: post.title,
  content: post.content ?? "",
  tag: post.tag ?? "",
  price: formatPrice(textOf(post.price)),
  club_idx: textOf(post.club_idx),
  center_idx: textOf(post.center_idx || post.centerInfo?.center_idx),
  center_name: post.center_name || post.centerInfo?.center_name || "",
});

/** Whether two agree in all that the editor can change but the photos. Servers trim texts. */
export function isSame(one: PostFields, other: PostFields): boolean {
  const textOf = (post: PostFields) =>
    Object.values(valuesOf(post))
      .map((value: string) => value.trim())
      .join();
  return textOf(one) === textOf(other);
}

type PostErrors = Partial<Record<keyof PostValues, string>>;

export function errorsOf(values: PostValues, photoCount: number): PostErrors {
  const { board_idx, content } = values;
  const isMarket = board_idx === BOARD_ID.MARKET;
  const hasText = content !== "" && !(isMarket && content === SALE_TEMPLATE);
  const errors: PostErrors = {};
  if (!values.title) errors.title = TITLE_MISSING;
  if (!hasText && photoCount === 0) errors.content = CONTENT_MISSING;
  if (isMarket && !values.price) errors.price = "가격을 입력해주세요.";
  if (needsCenter(board_idx) && !values.center_idx) errors.center_idx = "볼링장을 선택해주세요.";
  if (board_idx === BOARD_ID.PUBLICITY && !values.club_idx)
    errors.club_idx = "클럽을 선택해주세요.";
  return errors;
}

/** A save request without the photos. An edit sends the loaded post back, except its sale status. */
export function requestOf(
  values: PostValues,
  post: BoardPost | undefined,
  extras: { isNotificationCenter?: boolean; locationCenterId?: Id },
) {
  const isMarket = values.board_idx === BOARD_ID.MARKET;
  return {
    ...post?.centerInfo,
    ...post,
    ...values,
    status: post ? undefined : 0,
    price: isMarket ? values.price?.replaceAll(",", "") : values.price,
    ...extras,
  };
}
