/*
 * Lists one kind of the member's posts under a row of board chips. The chosen board is state of
 * the list: a chip changes it, `useUsersPosts` is called again with the new board, and the rows or
 * a placeholder follow from the query's state. Since the chips are the list's header, they stay in
 * reach when there is nothing to show.
 */
import { FlashList } from "@shopify/flash-list";
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { BOARD_ID } from "@/core/boards";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { useUsersPosts } from "@/features/posts/queries";
import { Base } from "@/ui/Base";
import { Chip } from "@/ui/fields/Chip";
import { EmptyIcon } from "@/ui/icons/EmptyIcon";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { Loader } from "@/ui/loading/Loader";

import { PostCard } from "./PostCard";

interface PostListProps {
  type: Parameters<typeof useUsersPosts>[0]["type"];
  emptyText: string;
}

/** One tab of the member's posts, with a board filter of its own. */
export function PostList({ type, emptyText }: PostListProps) {
  // Undefined stands for every board, which is why the first chip starts out chosen.
  const [boardId, changeBoardId] = useState<number>();
  const list = useUsersPosts({ type, boardId });

  // The end can be reached again while a page is still loading, so a running fetch blocks another
  // one.
  function loadMore() {
    if (list.hasNextPage && !list.isFetching) void list.fetchNextPage();
  }

  // The order of the checks matters. A refetch is also a fetch, so it has to be tested first or
  // its loader would never show. The error comes after both, which hides an old failure during a
  // retry, and the empty text is left for a settled answer without rows.
  function renderPlaceholder() {
    if (list.isRefetching)
      return (
        <View style={classes("py-60 align-center")}>
          <Loader size={vw(60)} />
        </View>
      );
    if (list.isFetching) return null;
    if (list.isError)
      return <FailedNotice error={list.error} onRetry={() => void list.refetch()} />;
    return <EmptyPosts text={emptyText} />;
  }

  // During a refetch the list is given no rows, because the placeholder with the loader is drawn
  // only when the data is empty.
  return (
    <FlashList
      data={list.isRefetching ? [] : list.posts}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <PostCard post={item} />}
      ListHeaderComponent={<UsersPostsFilter boardId={boardId} changeBoardId={changeBoardId} />}
      ListEmptyComponent={renderPlaceholder()}
      contentContainerStyle={classes("pb-100")}
      onEndReached={loadMore}
      onEndReachedThreshold={0.5}
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
    />
  );
}

/**
 * The ids are turned into numbers because the chips compare them with `boardId` by `===`, where
 * "3" and 3 would differ.
 */
const boards = [
  { label: "전체", id: undefined },
  { label: "자유", id: Number(BOARD_ID.FREE) },
  { label: "이벤트", id: Number(BOARD_ID.EVENT) },
  { label: "중고장터", id: Number(BOARD_ID.MARKET) },
];

interface UsersPostsFilterProps {
  boardId: number | undefined;
  changeBoardId: (boardId: number | undefined) => void;
}

function UsersPostsFilter({ boardId, changeBoardId }: UsersPostsFilterProps) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={classes("px-30 pt-30 pb-16 gap-14")}
    >
      {boards.map(({ label, id }) => (
        <Chip
          key={label}
          label={label}
          isChosen={id === boardId}
          onPress={() => changeBoardId(id)}
        />
      ))}
    </ScrollView>
  );
}

function EmptyPosts({ text }: { text: string }) {
  return (
    <View style={classes("align-center pt-200 gap-30")}>
      <View style={classes("w-180 h-180 rounded-90 bg-slate50 flex-center")}>
        <EmptyIcon type="print" fill={palette["deep-blue"]} />
      </View>
      <Base size={30} isBold>
        {text}
      </Base>
    </View>
  );
}
