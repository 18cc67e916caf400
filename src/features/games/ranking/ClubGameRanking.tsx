/*
 * Shows the ranking banner of a game, whose content depends on `isFinish`. For a finished game the
 * summary decides which ranking pages exist and whose names stand under them. The tabs and the
 * carousel share one chosen view: a tab only tells the carousel to move, and the carousel reports
 * the page it is about to settle on, which then lights up the tab. Each page loads its own rows.
 */
import { useQuery } from "@tanstack/react-query";
import { LinearGradient } from "expo-linear-gradient";
import { useRef, useState } from "react";
import { useWindowDimensions, View } from "react-native";

import light from "@/assets/animations/light.json";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import type { GameSchedule } from "@/features/clubs/types";
import { Animation } from "@/ui/Animation";
import { Base } from "@/ui/Base";
import { Carousel, type CarouselHandle } from "@/ui/Carousel";
import { Touch } from "@/ui/Touch";

import type { GameIds } from "../types";
import { ClubGameRankingItems } from "./ClubGameRankingItems";
import { rankSummaryQuery } from "./queries";
import type { GameRankType } from "./types";

/**
 * Typed as a `Record`, so a new rank type doesn't compile until it has a label.
 */
const labels: Record<GameRankType, string> = { sum: "총핀", ocha: "에버향상", one: "단게임" };

/** The podium of a final game; before that, the invitation to enter scores. */
export function ClubGameRanking({ game }: { game: GameSchedule }) {
  const ids = { clubId: game.clubId, gameId: game.id };
  const { data: summary } = useQuery(rankSummaryQuery(ids));

  // Until the summary has arrived there are two views, "sum" and "one"; "ocha" is put between them
  // once `ochaHigh` is known to be true. The name lists stay hidden until then as well.
  return (
    <LinearGradient colors={[palette.blue, palette.green]} start={[0, 0]} end={[1, 1]}>
      {game.isFinish ? (
        <View style={classes("pb-30 gap-20")}>
          <Podium {...ids} views={summary?.ochaHigh ? ["sum", "ocha", "one"] : ["sum", "one"]} />
          <Feat mark="A" label="올커버" color={palette.blue} names={summary?.allCoverNames} />
          <Feat mark="P" label="퍼펙트" color={palette.green} names={summary?.perfectNames} />
        </View>
      ) : (
        <View style={classes("h-100 flex-center")}>
          <Base size={26} isBold color={palette.white}>
            클럽원 다 함께 기록을 입력을 할 수 있습니다.
          </Base>
        </View>
      )}
    </LinearGradient>
  );
}

function Podium({ views, ...ids }: GameIds & { views: GameRankType[] }) {
  const { width } = useWindowDimensions();
  const carousel = useRef<CarouselHandle>(null);
  // The view is remembered by name, not by position, because positions shift when "ocha" appears:
  // "one" is index 1 of two views but index 2 of three.
  const [chosen, setChosen] = useState<GameRankType>("sum");
  // A chosen view that is no longer in `views` gives -1, which is raised to 0, the first page.
  const current = Math.max(views.indexOf(chosen), 0);

  return (
    <View>
      <View role="tablist" style={classes("flex-row px-14")}>
        {views.map((view, index) => (
          <Touch
            key={view}
            role="tab"
            aria-selected={index === current}
            style={classes(`h-92 px-20 justify-center ${index === current ? "" : "opacity-0.5"}`)}
            onPress={() => carousel.current?.snapToItem(index)}
          >
            <Base size={26} isBold color={palette.white}>
              {labels[view]}
            </Base>
          </Touch>
        ))}
      </View>
      <Carousel
        // When a view comes or goes, the one that was chosen stays in front.
        key={views.length}
        ref={carousel}
        data={views}
        firstItem={current}
        width={width}
        useScrollView
        renderItem={({ item }) => <ClubGameRankingItems {...ids} type={item} />}
        onBeforeSnapToItem={(index) => setChosen(views[index] ?? "sum")}
      />
    </View>
  );
}

interface FeatProps {
  mark: string;
  /**
   * Read out by screen readers in place of the letter in the circle; it isn't drawn.
   */
  label: string;
  color: string;
  names?: string[] | null;
}

/**
 * Draws nothing while the names are loading, when they are null and when the list is empty, so no
 * lone badge is left behind.
 */
function Feat({ mark, label, color, names }: FeatProps) {
  if (!names?.length) return null;
  // The 70 by 70 animation is centred on the 34 by 40 box by its negative offsets: (34 - 70) / 2 =
  // -18 across and (40 - 70) / 2 = -15 down. It comes before the white circle so that the circle
  // is painted over it.
  return (
    <View style={classes("flex-row align-flex-start gap-22 px-40")}>
      <View accessible role="img" aria-label={label} style={classes("w-34 h-40 justify-center")}>
        <Animation
          source={light}
          speed={0.5}
          style={classes("absolute left-n18 top-n15 w-70 h-70")}
        />
        <View style={classes("w-34 h-34 rounded-17 flex-center bg-white")}>
          <Base size={25} isBold color={color} style={classes("lh-32")}>
            {mark}
          </Base>
        </View>
      </View>
      <Base size={26} isBold wordBreak color={palette.white} style={classes("lh-40")}>
        {names.join(", ")}
      </Base>
    </View>
  );
}
