/*
 * Loads the blocked members and lists them as cards, each of which handles its own blocking and
 * releasing.
 */
import { FlashList } from "@shopify/flash-list";
import { useQuery } from "@tanstack/react-query";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ListNotice } from "@/ui/lists/ListNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";

import { BlockCard } from "./BlockCard";
import { blocksQuery } from "./queries";

/** The members who are blocked for one-to-one chats. */
export default function ChatsBlocks() {
  const { data: members, isLoadingError, error, refetch } = useQuery(blocksQuery());

  // True only when the first load failed. If a later refetch fails, the members already loaded
  // stay on screen.
  if (isLoadingError) return <FailedNotice error={error} onRetry={() => void refetch()} />;
  // An empty array is truthy, so a member who has blocked nobody gets past this to the list's
  // empty notice.
  if (!members) return <SlowLoading />;
  return (
    <FlashList
      data={members}
      keyExtractor={({ member_idx }) => member_idx}
      renderItem={({ item }) => <BlockCard block={item} />}
      ListHeaderComponent={
        <Base role="heading" size={28}>
          채팅차단
        </Base>
      }
      ListEmptyComponent={<ListNotice kind="empty">차단 회원이 없습니다.</ListNotice>}
      contentContainerStyle={classes("px-30 pt-20 pb-60")}
    />
  );
}
