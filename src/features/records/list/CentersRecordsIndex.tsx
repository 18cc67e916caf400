/*
 * Lists the centres where a member has games, one card for each. The member's id comes from the
 * route and is parsed for the query, whose answer is filtered before it is drawn. Failure, loading
 * and an empty list each have a view of their own.
 */
import { FlashList } from "@shopify/flash-list";
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { classes, vw } from "@/core/styles";
import { parseId } from "@/core/wire";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ListNotice } from "@/ui/lists/ListNotice";

import { CardsSkeleton } from "../CardsSkeleton";
import { CenterRecordCard } from "../member/CenterRecordCard";
import { myCentersQuery } from "../queries";
import { hasGames } from "./filter";

/** Every centre where a member played. */
export default function CentersRecordsIndex({ route }: RootScreenProps<"CentersRecordsIndex">) {
  const memberId = parseId(route.params.member_idx);
  const {
    data: centers,
    isLoading,
    isLoadingError,
    error,
    refetch,
  } = useQuery(myCentersQuery(memberId));

  // Only a failed first load replaces the page. When a later refetch fails, isLoadingError stays
  // false and the list already loaded remains.
  if (isLoadingError) return <FailedNotice error={error} onRetry={() => void refetch()} />;
  if (isLoading) return <CardsSkeleton height={380} />;
  // A centre with the counts 0, 0 and 0 is dropped, while 0, 2 and 0 keeps it.
  return (
    <FlashList
      data={centers?.filter(hasGames)}
      keyExtractor={({ center_idx }) => String(center_idx)}
      renderItem={({ item }) => <CenterRecordCard center={item} />}
      ItemSeparatorComponent={Space}
      ListEmptyComponent={<ListNotice kind="empty">아직 볼링장 기록이 없습니다.</ListNotice>}
      scrollIndicatorInsets={{ right: 1 }}
      contentContainerStyle={{ paddingHorizontal: vw(30), paddingBottom: vw(30) }}
    />
  );
}

const Space = () => <View style={classes("h-20")} />;
