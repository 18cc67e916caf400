import { View } from "react-native";
import Animated from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Drawing } from "@/ui/icons/Drawing";

import { cardArtwork } from "./artwork";
import { FADE_MS } from "./cardShow";

interface CardProps {
  /** 0 is the base card, 1 to 9 are the pictures. */
  card: number;
  /** In design units. */
  width?: number;
}

export function Card({ card, width = 208 }: CardProps) {
  const artwork = cardArtwork[card];
  return (
    <View style={[classes("shadow3"), { borderRadius: vw(width / 10) }]}>
      <View
        style={{
          overflow: "hidden",
          borderRadius: vw(width / 10),
          backgroundColor: artwork?.ground,
        }}
      >
        <Drawing
          shapes={artwork?.shapes}
          grid={[208, 287]}
          stroke={3}
          width={vw(width)}
          height={vw((width * 287) / 208)}
          color={palette.white}
        />
      </View>
    </View>
  );
}

/** While hidden it turns on its edge and fades out, so that it can come back as another card. */
export function TurningCard({ isHidden, ...card }: CardProps & { isHidden: boolean }) {
  return (
    <Animated.View
      style={{
        opacity: isHidden ? 0 : 1,
        transform: [{ perspective: 600 }, { rotateY: isHidden ? "90deg" : "0deg" }],
        transitionProperty: ["opacity", "transform"],
        transitionDuration: FADE_MS,
        transitionTimingFunction: "linear",
      }}
    >
      <Card {...card} />
    </Animated.View>
  );
}
