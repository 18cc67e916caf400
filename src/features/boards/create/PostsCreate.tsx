/*
 * Lets a member who is not barred write a new post, and sends a barred one back with a message.
 */
import { useEffect, useEffectEvent } from "react";

import { goBackOrHome } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { flash } from "@/core/utils/flash";
import { DefaultBoardForm } from "@/features/posts/shared/DefaultBoardForm";
import { BARRED_FROM_WRITING, JOIN_FIRST } from "@/features/posts/shared/writeGate";

/** Every new post is written here, by a member who may write. */
export default function PostsCreate({ navigation, route }: RootScreenProps<"PostsCreate">) {
  const user = useMemberGuard(JOIN_FIRST);

  const turnAwayIfBarred = useEffectEvent(() => {
    if (user?.is_block !== "T") return;
    flash(BARRED_FROM_WRITING);
    goBackOrHome();
  });
  // Depends on the member's id, not on the user object, so a refreshed record of the same member
  // does not repeat the message.
  useEffect(() => turnAwayIfBarred(), [user?.member_idx]);

  // Anything but "F", a missing user included, renders nothing, so the form does not appear before
  // a barred member is sent back.
  if (user?.is_block !== "F") return null;
  return <DefaultBoardForm {...route.params} navigation={navigation} endpoint="board/insert" />;
}
