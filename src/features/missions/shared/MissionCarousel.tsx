/*
 * Lays a mission's tags and a page counter over a carousel of its pictures. The carousel moves
 * `index`, which the counter reads, and the first picture to load takes away the skeleton. All of
 * the overlay lies in one view that ignores touches, so swipes still reach the carousel beneath
 * it.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { asset } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Carousel } from "@/ui/Carousel";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";
import { Picture } from "@/ui/media/Picture";

import type { MissionInfo, MissionProgress } from "../types";

/** The square pictures at the top of a mission's page, with its tags. */
export function MissionCarousel({ mission }: { mission: MissionInfo }) {
  const { top } = useSafeAreaInsets();
  // Counts from 0, and the counter adds 1: the first of three pictures shows "1 / 3".
  const [index, setIndex] = useState(0);
  // One flag serves all the pictures. It is never set back to true, so the skeleton does not
  // return when a later picture is still loading.
  const [isLoading, setLoading] = useState(true);
  const { images, type, progress, isAlert } = mission;
  // This return must stay below the hooks, because React needs the same hooks in the same order on
  // each render. Without pictures a blank strip takes their place, and neither tags nor counter
  // are drawn.
  if (!images?.length) return <View style={classes("h-200")} />;

  const width = vw(720);
  // Three conditions must hold together: a type that counts down, a mission that is not closed,
  // and `isAlert` set on the record.
  const hasSituation = (type === "quiz" || type === "solo") && progress !== "close" && isAlert;

  return (
    <View style={classes("w-720 h-720")}>
      <Carousel
        data={images}
        width={width}
        pagination={false}
        onBeforeSnapToItem={setIndex}
        renderItem={({ item }) => (
          <Picture
            source={asset(item.uri)}
            style={classes("w-720 h-720")}
            onLoad={() => setLoading(false)}
          />
        )}
      />
      <View pointerEvents="none" style={classes("absolute top-0 left-0 w-720 h-720")}>
        {isLoading && <SkeletonBlock width={width} height={width} />}
        <View style={[classes("absolute left-0 gap-16 align-flex-start"), { top: top + vw(110) }]}>
          <MissionStateLabel progress={progress} />
          {hasSituation && <MissionSituationLabel mission={mission} />}
        </View>
        <View
          style={[
            classes("absolute right-20 bottom-20 px-20 py-6 rounded-30"),
            { backgroundColor: "rgba(0, 0, 0, 0.3)" },
          ]}
        >
          <Base color={palette.white}>
            {index + 1} / {images.length}
          </Base>
        </View>
      </View>
    </View>
  );
}

/**
 * Rounded on the right only, since the tags sit flush with the left edge of the picture; 35 is
 * half the height of 70.
 */
const TAG = "h-70 flex-center rounded-top-right-35 rounded-bottom-right-35";

const states: Partial<Record<MissionProgress, { text: string; look: string }>> = {
  yet: { text: "예정", look: "bg-green" },
  new: { text: "신규", look: "bg-blue" },
  open: { text: "진행중", look: "bg-blue" },
  today: { text: "오늘종료", look: "bg-red" },
  close: { text: "종료", look: "bg-black" },
};

export function MissionStateLabel({ progress }: { progress?: MissionProgress }) {
  // A mission without `progress` counts as closed and gets the black tag. A value that the table
  // does not hold gives no tag at all.
  const state = states[progress ?? "close"];
  if (!state) return null;
  return (
    <View style={classes(`${TAG} w-150 ${state.look}`)}>
      <Base size={26} isBold color={palette.white}>
        {state.text}
      </Base>
    </View>
  );
}

/**
 * The carousel draws this for quiz and solo only, so whatever is not a quiz here is a solo
 * contest: it counts in 조 instead of 핀 and leaves out the call to hurry.
 */
function MissionSituationLabel({ mission }: { mission: MissionInfo }) {
  const isQuiz = mission.type === "quiz";
  return (
    <View style={[classes(`${TAG} px-30`), { backgroundColor: "rgba(0, 0, 0, 0.5)" }]}>
      <Base size={26} isBold color={palette.white}>
        {isQuiz && "서두르세요! "}
        <Base size={26} isBold color={palette.yellow}>
          {KrCurrency(mission.remaining)}
        </Base>
        {isQuiz ? "핀" : "조"} 남았습니다.
      </Base>
    </View>
  );
}
