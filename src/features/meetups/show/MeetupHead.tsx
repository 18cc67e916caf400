/*
 * Shows a meetup's title, time and place, with the organiser and the description folded away until
 * the row of the place is pressed. The only state is whether that part is folded; everything else
 * is derived from the schedule on each render. The menu comes from the parent and is merely placed
 * beside the title, so this component needn't know who may use it.
 */
import dayjs from "dayjs";
import { useState, type ReactNode } from "react";
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Collapsible } from "@/ui/Collapsible";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { ring } from "@/ui/icons/shapes";
import { SmallIcon } from "@/ui/icons/SmallIcon";

import { GameBadge } from "../shared/GameBadge";
import type { ScheduleRecord } from "../types";

/**
 * The pin's outline is a stroke and the dot in it an area, both on the grid of 20 by 20 that Glyph
 * sets.
 */
const place: Shape[] = [
  { line: "M10 18.5C6 14.4 3.5 11.3 3.5 8A6.5 6.5 0 0 1 16.5 8C16.5 11.3 14 14.4 10 18.5Z" },
  { area: ring(10, 8, 2.2) },
];
/**
 * The arrow tells what a press will do: down while folded, up while open.
 */
const down: Shape[] = [{ area: "M2 6H18L10 16Z" }];
const up: Shape[] = [{ area: "M2 15H18L10 5Z" }];

/**
 * Matches the size and colour of the SmallIcon in the other rows, so that the icons line up.
 */
function Glyph({ shapes }: { shapes: Shape[] }) {
  return (
    <Drawing
      shapes={shapes}
      grid={[20, 20]}
      width={vw(26)}
      height={vw(26)}
      color={palette.gray200}
    />
  );
}

/** What, when and where; the organiser and the details fold out. */
export function MeetupHead({ schedule, menu }: { schedule: ScheduleRecord; menu: ReactNode }) {
  const [isCollapsed, setIsCollapsed] = useState(true);
  // "19:30" gives "19" and "30", and seconds would be dropped. A time without a colon leaves the
  // minute undefined, and then the day is shown alone.
  const [hour, minute] = schedule.game_time.split(":");
  // The "dd" is the short weekday in the current dayjs locale.
  const day = dayjs(schedule.game_date).format("YYYY. MM. DD(dd)");

  return (
    <View style={classes("px-30 pt-30 pb-18")}>
      <View style={classes("flex-row align-center gap-16 mb-18")}>
        <GameBadge kind="벙개" />
        <Base role="heading" size={34} isBold numberOfLines={2} style={classes("flex")}>
          {schedule.title}
        </Base>
        {menu}
      </View>
      <View style={classes("h-56 flex-row align-center gap-14")}>
        <SmallIcon type="clock" size={vw(26)} fill={palette.gray200} />
        <Base size={28}>{minute ? `${day} ${hour}시${minute}분` : day}</Base>
      </View>
      <Pressable
        role="button"
        aria-expanded={!isCollapsed}
        style={classes("nh-72 flex-row align-center gap-14")}
        onPress={() => setIsCollapsed(!isCollapsed)}
      >
        <Glyph shapes={place} />
        <Base size={28} style={classes("flex")}>
          {schedule.center_name}
        </Base>
        <View style={classes("w-48 align-center")}>
          <Glyph shapes={isCollapsed ? down : up} />
        </View>
      </Pressable>
      <Collapsible collapsed={isCollapsed}>
        <View style={classes("h-56 flex-row align-center gap-14")}>
          <SmallIcon type="user" size={vw(26)} fill={palette.gray200} />
          <Base size={28} isBold>
            {schedule.club_nick_name}
          </Base>
        </View>
        {schedule.content ? (
          <Base size={26} color={palette.gray200} style={classes("pl-40 pb-12 lh-40")}>
            {schedule.content}
          </Base>
        ) : null}
      </Collapsible>
    </View>
  );
}
