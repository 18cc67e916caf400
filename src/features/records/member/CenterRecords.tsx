import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Carousel } from "@/ui/Carousel";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import { useFirstCenters } from "../queries";
import { CenterRecordCard } from "./CenterRecordCard";

/** Where a member plays, and how: nothing at all for somebody who has not played yet. */
export function CenterRecords({ memberId }: { memberId: number | undefined }) {
  const { data: centers = [] } = useFirstCenters(memberId);
  if (centers.length === 0) return null;
  return (
    <View style={classes("px-30 mb-50")}>
      <ScaleButton
        scale={0.98}
        style={classes("flex-row align-center justify-space-between h-90")}
        onPress={() => navigate("CentersRecordsIndex", { member_idx: String(memberId) })}
      >
        <Base size={34} isBold>
          볼링장별 나의 기록
        </Base>
        <SmallIcon type="arrow-right" fill={palette.black} />
      </ScaleButton>
      <Carousel
        data={centers}
        width={vw(660)}
        renderItem={({ item }) => <CenterRecordCard center={item} />}
      />
    </View>
  );
}
