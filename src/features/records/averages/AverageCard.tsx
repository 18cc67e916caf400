/*
 * Loads a member's records summary and deals it out to three cards in a carousel, with a handicap
 * switch below the club's card. The state the parts share lives here: the slide in view, whether
 * the handicap counts, and whether its explanation is open. A toggle in the row therefore travels
 * up to this component and down again into the club's card.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Carousel } from "@/ui/Carousel";

import { recordsSummaryQuery } from "../queries";
import type { RecordsSummary } from "../types";
import { AverageClub } from "./AverageClub";
import { AveragePractice } from "./AveragePractice";
import { AverageTotal } from "./AverageTotal";
import { HandicapModal } from "./HandicapModal";
import { HandicapRow } from "./HandicapRow";
import { Placeholder } from "./Placeholder";

interface AverageCardProps {
  memberId: number;
  /** Called once the cards are laid out with their data. */
  onLoaded?: () => void;
}

/** Who practises but plays in no club sees the practice first. */
function orderOf({ league, practice }: RecordsSummary) {
  // With 0 club games and 12 of practice, the practice leads. With none of either, the club does,
  // as it does whenever there are club games.
  return !league?.gameCount && practice?.gameCount
    ? (["practice", "club", "total"] as const)
    : (["club", "practice", "total"] as const);
}

/** A member's averages: of the clubs, of practice, and of all times. */
export function AverageCard({ memberId, onLoaded }: AverageCardProps) {
  const { data } = useQuery(recordsSummaryQuery(memberId));
  const [slide, setSlide] = useState(0);
  const [withHandicap, setWithHandicap] = useState(false);
  const [isExplained, setExplained] = useState(false);
  // Stands after all hooks, which must run in the same order on each render. Until the data is
  // there, `onLoaded` cannot be called, as the placeholder has no part in it.
  if (!data) return <Placeholder />;

  // `slide` is a position in this order and not a fixed card: with the practice first, the club is
  // slide 1. Ask `order[slide]` to learn which card is in view.
  const order = orderOf(data);
  const cards = {
    club: <AverageClub data={data.league} withHandicap={withHandicap} />,
    practice: <AveragePractice data={data.practice} />,
    total: <AverageTotal data={data.total} />,
  };
  // Any change remounts the cards, which restarts their animations.
  const animationKey = JSON.stringify([slide, withHandicap, isExplained, data]);

  return (
    <Animated.View
      entering={FadeIn.duration(300)}
      style={classes("mx-30 h-490")}
      onLayout={({ nativeEvent: { layout } }) => {
        // Layout can be reported more than once, so `onLoaded` has to bear repeated calls. A
        // height of 0 does not count as laid out.
        if (layout.height > 0) onLoaded?.();
      }}
    >
      <Carousel
        data={order}
        renderItem={({ item }) => <View key={animationKey}>{cards[item]}</View>}
        width={Math.round(vw(660))}
        containerStyle={classes("rounded-20 overflow-hidden")}
        paginationStyle={{ activeColor: palette.red, container: classes("mt-26") }}
        onBeforeSnapToItem={setSlide}
      />
      {order[slide] === "club" && (
        <HandicapRow
          withHandicap={withHandicap}
          onToggle={() => setWithHandicap(!withHandicap)}
          onExplain={() => setExplained(true)}
        />
      )}
      <HandicapModal isVisible={isExplained} close={() => setExplained(false)} />
    </Animated.View>
  );
}
