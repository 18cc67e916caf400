/*
 * Loads a post by its board and post ids, hands it to the shared form for `board/update`, and
 * leaves for the post's page when the confirmation hides. The form appears only with a signed-in
 * member and loaded data; until then there is nothing, a loader or a retry notice. The form and
 * `UpdatedModal` share one ref, which lets the form work the modal.
 */
import { useQuery } from "@tanstack/react-query";
import { useRef } from "react";

import { returnTo } from "@/core/navigation/navigate";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { editedPostQuery } from "../queries";
import { DefaultBoardForm } from "../shared/DefaultBoardForm";
import { UpdatedModal } from "../shared/UpdatedModal";
import type { EditPostParams } from "../types";

interface EditProps {
  navigation: { setParams(params: { board_idx: string }): void };
  route: { name: string; params: EditPostParams };
}

/** Changes a post: the screen "Edit" of the post stack, and "PostsEdit" of a centre's stack. */
export default function Edit({ navigation, route }: EditProps) {
  const { board_idx, post_idx, board_type, center } = route.params;
  const user = useMemberGuard();
  const { data, isError, error, refetch } = useQuery(editedPostQuery({ board_idx, post_idx }));
  const updatedModal = useRef<SwitchingModalHandle>(null);

  // Passes `updated: true` along, so the page returned to can tell that it comes after an edit.
  function accept() {
    const params = { board_idx, post_idx, updated: true };
    // The same screen is mounted in two stacks, and only the route name tells which post page to
    // go back to.
    if (route.name === "PostsEdit") returnTo(["CentersNavigation", "PostsShow"], params);
    else returnTo(["PostsNavigation", "Show"], params);
  }

  // Stands below all the hooks, so that their order stays the same whether or not there is a
  // member.
  if (!user) return null;
  // Saving an empty form would overwrite the post.
  if (!data)
    return isError ? (
      <FailedNotice error={error} onRetry={() => void refetch()} />
    ) : (
      <SlowLoading />
    );

  return (
    <>
      <DefaultBoardForm
        key={post_idx}
        navigation={navigation}
        endpoint="board/update"
        board_idx={board_idx}
        board_type={board_type}
        center={center}
        data={data}
        updatedModal={updatedModal}
      />
      <UpdatedModal ref={updatedModal} onHide={accept} />
    </>
  );
}
