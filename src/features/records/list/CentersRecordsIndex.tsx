import { FlashList } from "@shopify/flash-list";
import { View } from "react-native";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { classes, vw } from "@/core/styles";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ListNotice } from "@/ui/lists/ListNotice";

import { CardsSkeleton } from "../CardsSkeleton";
import { CenterRecordCard } from "../member/CenterRecordCard";
import { useCentersPlayed } from "./queries";

/** Every centre where a member played. */
export default function CentersRecordsIndex({ route }: RootScreenProps<"CentersRecordsIndex">) {
  const {
    data: centers,
    isLoadingError,
    error,
    refetch,
  } = useCentersPlayed(Number(route.params.member_idx));

  if (isLoadingError) return <FailedNotice error={error} onRetry={() => void refetch()} />;
  if (!centers) return <CardsSkeleton height={380} />;
  return (
    <FlashList
      data={centers}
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
