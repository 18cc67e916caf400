/*
 * Draws the stateless building blocks of an entry: the entrant's picture, the place, and the
 * average over the total. The figures come from shownValues, so the handicap is included wherever
 * these parts are used.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { asset, picture } from "@/core/utils/images";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";

import { Crown } from "../shared/drawings";
import type { SoloEntry } from "../types";
import { shownValues } from "./rules";

/**
 * Without a path the source is undefined and the fallback picture is given alone. The crown is
 * positioned absolutely, so it does not move the picture, and it is hidden from screen readers as
 * decoration.
 */
export function Entrant({ path, isFirst }: { path?: string | null; isFirst?: boolean }) {
  return (
    <View>
      <Picture
        source={path ? asset(path, { w: 300 }) : undefined}
        fallback={picture()}
        style={classes("w-80 h-80 rounded-40")}
      />
      {isFirst && (
        <View
          aria-hidden
          style={[classes("absolute top-n18 left-n12"), { transform: [{ rotate: "-28deg" }] }]}
        >
          <Crown size={vw(42)} />
        </View>
      )}
    </View>
  );
}

/**
 * The rank may be text because callers format it first. A missing one reads "-위".
 */
export function Place({ rank, sequence }: { rank?: number | string; sequence: number }) {
  return (
    <View style={classes("nw-76 align-center")}>
      <Base size={28} isBold>
        {rank ?? "-"}위
      </Base>
      <Base size={22} color={palette.stone700}>
        {sequence}조
      </Base>
    </View>
  );
}

export function AverageAndTotal({ entry }: { entry: SoloEntry }) {
  const { average, total } = shownValues(entry);
  return (
    <View style={classes("nw-96 align-center")}>
      <Base size={30} isBold color={scoreColor(average)}>
        {average}
      </Base>
      <Base size={22} color={palette.stone700}>
        {total}
      </Base>
    </View>
  );
}
