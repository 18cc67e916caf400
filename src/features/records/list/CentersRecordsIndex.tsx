import { FlashList } from "@shopify/flash-list";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { classes, vw } from "@/core/styles";
import { ListNotice } from "@/ui/lists/ListNotice";

import { CenterRecordCard } from "../member/CenterRecordCard";
import { CardsSkeleton } from "./CardsSkeleton";
import { useCentersPlayed } from "./queries";

/** Every centre where a member played. */
export default function CentersRecordsIndex({ route }: RootScreenProps<"CentersRecordsIndex">) {
  const { data: centers, error, refetch } = useCentersPlayed(Number(route.params.member_idx));

  if (!centers && error)
    return (
      <ListNotice kind="failed" onRetry={() => void refetch()}>
        {messageOf(error) ?? "불러오지 못했습니다."}
      </ListNotice>
    );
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
