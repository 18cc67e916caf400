import { useQuery } from "@tanstack/react-query";
import { ScrollView } from "react-native";

import { type ApiBody, apiClient } from "@/core/api/client";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ListNotice } from "@/ui/lists/ListNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";

import { BlockCard, type BlockedMember } from "./BlockCard";

/** Whom the user blocks. Who is unblocked here stays in the list until it opens anew. */
export default function ChatsBlocks() {
  const blocks = useQuery({
    queryKey: ["chats", "blocks"],
    queryFn: async () => (await apiClient.post<ApiBody<BlockedMember[]>>("chat/blocklist")).data,
    gcTime: 0,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });

  if (blocks.isPending) return <SlowLoading />;
  return (
    <ScrollView contentContainerStyle={classes("px-30 pt-20 pb-60")}>
      <Base role="heading" size={28}>
        채팅차단
      </Base>
      {blocks.data?.map((block) => (
        <BlockCard key={block.member_idx} block={block} />
      ))}
      {blocks.data?.length === 0 && <ListNotice kind="empty">차단 회원이 없습니다.</ListNotice>}
      {blocks.isError && (
        <FailedNotice error={blocks.error} onRetry={() => void blocks.refetch()} />
      )}
    </ScrollView>
  );
}
