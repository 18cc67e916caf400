import { View } from "react-native";

import { classes } from "@/core/styles";

import { useRecordsSummary } from "../queries";

interface AverageCardProps {
  /** The member whose page it is; nobody yet without one. */
  memberId: number | undefined;
  /** The card stands with its data. */
  onLoaded?: () => void;
}

export function AverageCard({ memberId, onLoaded }: AverageCardProps) {
  const { data } = useRecordsSummary(memberId);
  return (
    <View
      key={data ? "loaded" : "loading"}
      onLayout={data && onLoaded}
      style={classes("h-430 mx-30 rounded-20 bg-slate50")}
    />
  );
}
