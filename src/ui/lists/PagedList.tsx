import { FlashList, type FlashListProps, type FlashListRef } from "@shopify/flash-list";
import type { ReactElement, Ref } from "react";
import { View } from "react-native";

import { classes, vw } from "@/core/styles";

import { Loader } from "../loading/Loader";
import { FailedNotice } from "./FailedNotice";
import { ListNotice } from "./ListNotice";
import { ListSkeleton } from "./ListSkeleton";
import { RefreshControl } from "./RefreshControl";
import { RetryButton } from "./RetryButton";
import type { InfiniteList } from "./useInfiniteList";
import type { Refresh } from "./useRefreshing";

type OwnProps =
  | "data"
  | "keyExtractor"
  | "ListEmptyComponent"
  | "onEndReached"
  | "onRefresh"
  | "refreshControl"
  | "refreshing";

/** What is needed of a list; one that lives in the store can offer it, too. */
type DrawnList<Row> = Omit<InfiniteList<Row>, "total" | "reset" | "change" | "onScroll">;

interface PagedListProps<Row> extends Omit<FlashListProps<Row>, OwnProps> {
  list: DrawnList<Row>;
  /** A sentence for a list without rows, or something drawn in its place. */
  empty: string | ReactElement;
  /** In place of the rows while the first page is on its way. */
  skeleton?: ReactElement;
  /** What a pull loads; without it, the list alone. */
  onRefresh?: () => Promise<unknown>;
  /** False for a list that has no pull to refresh. */
  refreshable?: boolean;
  minRefreshTime?: Refresh["minRefreshTime"];
  ref?: Ref<FlashListRef<Row>>;
}

/** Draws a `useInfiniteList` in all its states. */
export function PagedList<Row>({
  list,
  empty,
  skeleton,
  onRefresh,
  refreshable = true,
  minRefreshTime,
  ListFooterComponent,
  ...flashList
}: PagedListProps<Row>) {
  function renderPlaceholder() {
    if (list.state === "loading") return skeleton ?? <ListSkeleton />;
    if (list.state === "failed") return <FailedNotice error={list.error} onRetry={list.pull} />;
    if (list.state === "empty")
      return typeof empty === "string" ? <ListNotice kind="empty">{empty}</ListNotice> : empty;
    return null;
  }

  return (
    <FlashList
      onEndReachedThreshold={1}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      // Otherwise rows that a refresh adds at the top would stay scrolled out of view.
      maintainVisibleContentPosition={{ disabled: true }}
      {...flashList}
      data={list.rows}
      keyExtractor={(row) => String(list.idOf(row))}
      onEndReached={list.next === "done" ? undefined : list.pull}
      refreshControl={
        refreshable ? (
          <RefreshControl onRefresh={onRefresh ?? list.refresh} minRefreshTime={minRefreshTime} />
        ) : undefined
      }
      ListEmptyComponent={renderPlaceholder()}
      ListFooterComponent={
        <>
          {list.state === "filled" && <NextPage list={list} />}
          {renderFooter(ListFooterComponent)}
        </>
      }
    />
  );
}

/** Under the last row, clear of floating buttons: that more is coming, or that it did not come. */
function NextPage<Row>({ list }: { list: DrawnList<Row> }) {
  return (
    <View style={classes("h-240 pt-30 align-center")}>
      {list.next === "loading" && <Loader size={vw(60)} />}
      {list.next === "failed" && <RetryButton onPress={list.pull} />}
    </View>
  );
}

function renderFooter(Footer: FlashListProps<unknown>["ListFooterComponent"]) {
  return typeof Footer === "function" ? <Footer /> : Footer;
}
