import { messageOf } from "@/core/api/client";
import { useLeaveOnFailure } from "@/core/navigation/useLeaveOnFailure";
import type { BoardPost } from "@/features/posts/types";

/** Says why and goes back when a post could not be loaded or has been deleted. */
export function useLeaveWithoutPost(
  post: BoardPost | undefined,
  read: { isError: boolean; error: unknown },
): void {
  useLeaveOnFailure(
    read.isError || Boolean(post?.whodel),
    read.isError ? messageOf(read.error) : "삭제된 글 입니다.",
  );
}
