/*
 * Shows a member's first centres in a carousel, under a heading that opens the full list. Both
 * read the same query, so for the same member they share one cached answer.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Carousel } from "@/ui/Carousel";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import { myCentersQuery } from "../queries";
import { CenterRecordCard } from "./CenterRecordCard";

/**
 * Limits only what is drawn: the query loads the centres without this limit, and the first five
 * are taken in the order of the answer.
 */
const SHOWN_CENTERS = 5;

/** A member's averages at the first few centres; nothing without any. */
export function CenterRecords({ memberId }: { memberId: number }) {
  // The empty default also covers loading and failure, so the section shows neither a skeleton nor
  // an error and appears once there is a centre.
  const { data: centers = [] } = useQuery(myCentersQuery(memberId));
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
        data={centers.slice(0, SHOWN_CENTERS)}
        width={vw(660)}
        renderItem={({ item }) => <CenterRecordCard center={item} />}
      />
    </View>
  );
}
