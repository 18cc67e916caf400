/*
 * Draws one mission as a touchable row and keeps its view count live. While it is mounted the card
 * watches its mission through `useMissionSocket`, and a views message goes into the store rather
 * than into local state, so the new number reaches the card only through its `mission` prop. A
 * press goes through `asMember` and then hands the whole record to the mission's page, which can
 * draw from it before its own query has answered.
 */
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useMemberAction } from "@/core/session/useMemberAction";
import { updateMission } from "@/core/store/slices/missions";
import { useAppDispatch } from "@/core/store/store";
import { classes, vw } from "@/core/styles";
import { isToday } from "@/core/utils/format";
import { asset } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import type { MissionInfo, MissionType } from "../types";
import { periodText, SIGN_IN_FOR_MISSIONS, typeLabels } from "./labels";
import { useMissionSocket } from "./useMissionSocket";

interface MissionCardProps {
  mission: MissionInfo;
  /** In the tab's section the card fills the width; on the list the cards form an inset panel. */
  mainlist?: boolean;
  /**
   * Has an effect only without `mainlist`: it rounds and pads the top of the panel, as `isLast`
   * does the bottom. A card that is alone in the list needs both.
   */
  isFirst?: boolean;
  isLast?: boolean;
}

/**
 * A type without an entry gives undefined, which leaves the colour of the label to `Base`.
 */
const labelColors: Partial<Record<MissionType, string>> = {
  draw: palette.green,
  vote: palette.blue,
};

export function MissionCard({ mission, mainlist, isFirst, isLast }: MissionCardProps) {
  const dispatch = useAppDispatch();
  const asMember = useMemberAction(SIGN_IN_FOR_MISSIONS);
  // The id test drops a message about another mission. `updateMission` gets a full record, so the
  // new count is spread over the current one; the hook reads its listeners at the time of the
  // message, which makes `mission` here that of the latest render.
  useMissionSocket(mission.id, {
    onViews: ({ id, views }) => {
      if (id === mission.id) dispatch(updateMission({ ...mission, views }));
    },
  });

  const thumbnail = mission.images?.[0];
  // Only null and undefined fall through `??`, so a draw with 0 entries shows 0 and does not go on
  // to the vote. Without a draw, a vote with 12 entries shows 12; a mission with neither shows 0.
  const entries = mission.draw?.applyCount ?? mission.vote?.applyCount ?? 0;

  return (
    <ScaleButton
      scale={0.99}
      style={[
        classes("flex-row align-center gap-24 px-24 py-20 bg-white"),
        !mainlist && [
          classes("mx-28"),
          isFirst && classes("pt-30 rounded-top-left-40 rounded-top-right-40"),
          isLast && classes("pb-30 mb-100 rounded-bottom-left-40 rounded-bottom-right-40"),
        ],
      ]}
      onPress={() => asMember(() => navigate("MissionShow", { mission }))}
    >
      {thumbnail && (
        <Picture
          source={asset(thumbnail.uri, { w: 480 })}
          style={classes("w-160 h-160 rounded-24")}
        />
      )}
      <View style={classes("flex gap-4")}>
        <View style={classes("flex-row align-center justify-between")}>
          <Base size={26} color={labelColors[mission.type]}>
            {typeLabels[mission.type]?.card}
          </Base>
          {isToday(new Date(mission.endedAt)) && <EndsTodayBadge />}
        </View>
        <Base size={30} isBold numberOfLines={1}>
          {mission.title}
        </Base>
        <Base size={22} color={palette.stone700} numberOfLines={1}>
          {periodText(mission)}
        </Base>
        <View style={classes("flex-row gap-24")}>
          <Counter icon="eye" count={mission.views} />
          <Counter icon="users" count={entries} />
        </View>
      </View>
    </ScaleButton>
  );
}

/**
 * The radius of 18 is half the height of 36, which makes both ends of the badge round.
 */
function EndsTodayBadge() {
  return (
    <View style={classes("flex-row align-center gap-6 h-36 px-12 rounded-18 bg-light-pink")}>
      <SmallIcon type="clock" size={vw(22)} fill={palette.red} />
      <Base size={20} isBold color={palette.red}>
        오늘종료
      </Base>
    </View>
  );
}

/**
 * The number turns red from 100 on: 99 is black, 100 is red.
 */
function Counter({ icon, count }: { icon: "eye" | "users"; count: number }) {
  return (
    <View style={classes("flex-row align-center gap-8")}>
      <SmallIcon type={icon} size={vw(26)} fill={palette.gray700} />
      <Base size={22} color={count >= 100 ? palette.red : palette.black}>
        {count}
      </Base>
    </View>
  );
}
