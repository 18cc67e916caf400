import dayjs from "dayjs";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Touch } from "@/ui/Touch";

import { RefreshMark } from "./drawings";

/** Above a list of counts: the time they are from, and the button that fetches them again. */
export function AsOfStamp({ time, onRefresh }: { time: Date; onRefresh: () => void }) {
  return (
    <View style={classes("flex-row align-center justify-flex-end gap-14 h-80")}>
      <Base color={palette.red}>{dayjs(time).format("YYYY-MM-DD HH:mm:ss")} 기준</Base>
      <Touch aria-label="새로고침" hitSlop={vw(24)} onPress={onRefresh}>
        <RefreshMark color={palette.dark100} />
      </Touch>
    </View>
  );
}
