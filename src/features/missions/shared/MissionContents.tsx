/*
 * Picks the wording of the box by the type of mission and keeps one thing in state, whether the
 * guide is unfolded. A change of `joined` sets that state anew, and presses on the heading flip it
 * in between. The guide is mounted only while it is open, as HTML or as text with links, depending
 * on `isHTML`.
 */
import { useState, type ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { isHTML, KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { BrowserLinker } from "@/ui/content/BrowserLinker";
import { Html } from "@/ui/content/Html";

import type { MissionInfo } from "../types";
import { PinMark } from "./drawings";
import { FoldHeading } from "./FoldHeading";
import { limitText, periodText, typeLabels } from "./labels";

interface MissionContentsProps {
  mission: MissionInfo;
  /** At the end of the box. */
  children?: ReactNode;
}

/** The box under a mission's pictures: period, cost, limit and guide. It brings its own margins. */
export function MissionContents({ mission, children }: MissionContentsProps) {
  const { type, joined, description } = mission;
  // Only an explicit false opens the guide at the start; while `joined` is undefined it stays
  // folded.
  const [isOpen, setOpen] = useState(joined === false);
  const [lastJoined, setLastJoined] = useState(joined);
  // Setting state during render makes React render again at once, before the old state can be
  // seen. `lastJoined` has to follow in the same branch, or the condition would stay true and the
  // render would loop. From undefined to false the guide opens, from false to true it folds, and
  // from true to undefined it stays as it was.
  if (joined !== lastJoined) {
    setLastJoined(joined);
    if (typeof joined === "boolean") setOpen(!joined);
  }
  // Stands after the hooks so that their order does not change once the record has an id.
  if (!mission.id) return null;

  const isQuiz = type === "quiz";
  const isVote = type === "vote" || type === "club";
  // A quiz shows the pins that remain, under 잔여; the other types show what one entry costs, under
  // 회당.
  const pins = isQuiz ? mission.remaining : mission.needBluepin;

  return (
    <View style={classes("mx-28 mt-30 px-30 rounded-40 bg-white")}>
      <View style={classes("flex-row align-center justify-between gap-12 h-110")}>
        <Base size={36} isBold color={palette.blue}>
          {typeLabels[type]?.box}
        </Base>
        <Base size={26} color={palette.stone700} numberOfLines={1} wordBreak>
          {periodText(mission)}
        </Base>
      </View>
      <View
        style={classes(
          "flex-row align-center gap-14 h-100 border-top-2 border-bottom-2 border-gray100",
        )}
      >
        <PinMark />
        <Base size={28} style={classes("mr-auto")}>
          {isQuiz ? "잔여 " : "회당 "}
          <Base size={28} isBold>
            {isVote ? pins : KrCurrency(pins)}개
          </Base>
        </Base>
        <Base size={28}>{limitText(mission)}</Base>
      </View>
      <FoldHeading title="상세안내" isOpen={isOpen} onPress={() => setOpen(!isOpen)} />
      {isOpen && (
        <View style={classes("pb-40")}>
          {isHTML(description) ? (
            <Html source={{ html: description }} contentWidth={vw(604)} />
          ) : (
            <BrowserLinker value={description} fontSize={26} style={classes("lh-40")} />
          )}
        </View>
      )}
      {children}
    </View>
  );
}
