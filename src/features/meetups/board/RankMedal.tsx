/*
 * Draws two ribbons and a disc as SVG, then lays the rank over the disc as ordinary text in an
 * absolutely placed box.
 */
import { View } from "react-native";
import { Circle, Path, Svg } from "react-native-svg";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";

/**
 * Looked up by rank minus one, so the order matters.
 */
const metals = [
  { face: "#FFC93C", rim: "#E5A100" },
  { face: "#C3CCD8", rim: "#98A4B5" },
  { face: "#DE9B62", rim: "#B8733A" },
];

/** Gold, silver or bronze, for the ranks 1 to 3. */
export function RankMedal({ rank }: { rank: number }) {
  // Rank 1 reads index 0. A rank beyond 3 finds nothing, and the disc then gets no colours from
  // the list.
  const metal = metals[rank - 1];
  return (
    <View role="img" aria-label={`${rank}위`} style={classes("w-52 h-68")}>
      <Svg width={vw(52)} height={vw(68)} viewBox="0 0 52 68">
        <Path d="M6 0H21L32 24H17Z" fill={palette.blue} />
        <Path d="M31 0H46L35 24H20Z" fill={palette.red} />
        <Circle cx={26} cy={43} r={22} fill={metal?.face} stroke={metal?.rim} strokeWidth={4} />
      </Svg>
      <View style={classes("absolute left-0 right-0 bottom-0 h-50 flex-center")}>
        <Base isBold color={palette.navy}>
          {rank}
        </Base>
      </View>
    </View>
  );
}
