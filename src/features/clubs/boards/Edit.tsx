/*
 * Loads a post of a club, fills the shared form with it and, after the save, shows a modal whose
 * closing returns to the post. The same query feeds the form and the guard that leaves when the
 * post cannot be loaded or is deleted.
 */
import { useQuery } from "@tanstack/react-query";
import { useRef } from "react";

import { returnTo } from "@/core/navigation/navigate";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { editedPostQuery } from "@/features/posts/queries";
import { UpdatedModal } from "@/features/posts/shared/UpdatedModal";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { ClubBoardForm } from "./ClubBoardForm";
import { useLeaveWithoutPost } from "./useLeaveWithoutPost";
import { usePostIds } from "./usePostIds";

/** Changes a post of a club. */
export default function Edit() {
  const ids = usePostIds();
  const user = useMemberGuard();
  // Waits for the user, so the query does not run before there is one.
  const query = useQuery({ ...editedPostQuery(ids), enabled: user !== undefined });
  const post = query.data;
  const updatedModal = useRef<SwitchingModalHandle>(null);
  useLeaveWithoutPost(post, query);

  // Show hands the updated flag on to usePost.
  const redirect = () =>
    returnTo(["ClubsNavigation", "BoardsNavigation", "Show"], { ...ids, updated: true });

  // Once the query has settled without a usable post, nothing is drawn, since useLeaveWithoutPost
  // takes care of leaving.
  if (!post || post.whodel) return query.isPending ? <SlowLoading /> : null;
  return (
    <>
      <ClubBoardForm
        club_idx={ids.club_idx}
        endpoint="board/club/update"
        data={post}
        callback={() => updatedModal.current?.setVisible(true)}
      />
      <UpdatedModal ref={updatedModal} onHide={redirect} />
    </>
  );
}
