import { BOARD_ID } from "@/core/boards";
import type { AuthUser } from "@/core/session/types";
import { isActiveReporter } from "@/core/utils/people";

type Viewer = Partial<Pick<AuthUser, "email" | "nick_name" | "is_active" | "is_identified">>;

/** Why a viewer is turned away from the posts of a board, if they are. */
export function refusalFor(boardId: string, viewer: Viewer | undefined, hasMarket: boolean) {
  if (boardId === BOARD_ID.REPORTER && !isActiveReporter(viewer)) return "접근 권한이 없습니다.";
  if (boardId === BOARD_ID.MARKET && hasMarket && viewer?.is_identified !== "T")
    return "중고장터 이용을 위해\n1회의 본인인증 필요합니다.";
  return undefined;
}

export const tagsOf = (tag?: string | null): string[] => tag?.match(/\S+/g) ?? [];
