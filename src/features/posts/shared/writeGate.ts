import type { AuthUser } from "@/core/session/types";
import { useMemberAction } from "@/core/session/useMemberAction";
import { flash } from "@/core/utils/flash";

export const JOIN_FIRST = "토브린 가입 후 이용해주세요.";
export const BARRED_FROM_WRITING = "토브린운영자에 의해 글쓰기 권한이 제한되었습니다.";

/**
 * For write buttons: `onPress={() => asWriter(() => navigate("PostsCreate", …))}`. A guest is sent to
 * sign in and a barred member gets a toast. The market also refuses members who are not certified.
 */
export function useWriteGate({ isMarket = false } = {}): (write: (user: AuthUser) => void) => void {
  const asMember = useMemberAction(JOIN_FIRST);
  return function asWriter(write) {
    asMember((user) => {
      if (user.is_block === "T") flash(BARRED_FROM_WRITING);
      else if (isMarket && user.is_identified !== "T")
        flash("중고장터 이용을 위해\n1회의 본인인증 필요합니다.");
      else write(user);
    });
  };
}
