/*
 * Lists a competition's groups as rows that open the "Join" screen for the group pressed.
 * useLiveGroups supplies the list and redraws it when the server sends a different one. A row
 * shows the start, the title and the places taken out of the limit, with the server's message, if
 * there is one, in a red bubble.
 */
import dayjs from "dayjs";
import { View } from "react-native";

import { now } from "@/core/clock";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Triangle } from "@/ui/icons/Triangle";
import { ScaleButton } from "@/ui/ScaleButton";

import type { LeagueGroupItem } from "../types";
import { startsSoon } from "./rules";
import { useLiveGroups } from "./useLiveGroups";

export function LeagueGroups({ leagueId, title }: { leagueId: number; title: string }) {
  const groups = useLiveGroups(leagueId);
  // Covers null, a list the server hides, and the empty array, which also stands for the time
  // before the first answer. Neither leaves an empty card.
  if (!groups?.length) return null;
  return (
    <View style={classes("bg-white rounded-40 p-30 gap-24")}>
      {groups.map((group) => (
        <ScaleButton
          key={group.id}
          scale={0.98}
          onPress={() =>
            navigate(["LeagueNavigation", "Join"], { leagueId, title, groupId: group.id })
          }
        >
          <LeagueGroup group={group} />
        </ScaleButton>
      ))}
    </View>
  );
}

function LeagueGroup({ group }: { group: LeagueGroupItem }) {
  const start = dayjs(group.startedAt);
  // Less than 30 minutes ahead counts as soon: a group of 10:00 has the other colour at 09:30:01,
  // but not at 09:30:00 or from 10:00:00 on. The clock is read while drawing, so the colour
  // changes only with the next redraw.
  const tile = startsSoon(group.startedAt, now()) ? "bg-puple50" : "bg-slate50";
  return (
    <View style={classes("flex-row align-center gap-24 h-120")}>
      <View style={classes(`w-120 h-120 rounded-30 flex-center ${tile}`)}>
        <Base size={32} isBold>
          {start.format("HH:mm")}
        </Base>
      </View>
      <View style={classes("flex gap-4")}>
        <Base size={28} color={palette.stone700}>
          {start.format("M.D(dd)")}
        </Base>
        <Base size={32} isBold numberOfLines={1}>
          {group.title}
        </Base>
      </View>
      <Base size={28} color={palette.blue}>
        <Base size={28} isBold color={palette.blue}>
          {group.members.current}
        </Base>
        /{group.members.limit}
      </Base>
      {group.message ? <WarningTooltip message={group.message} /> : null}
    </View>
  );
}

/**
 * Positioned absolutely, so a row is equally high with or without a message. The negative margin
 * pulls the triangle 2 up into the bubble, which leaves no gap between them.
 */
function WarningTooltip({ message }: { message: string }) {
  return (
    <View style={classes("absolute top-n35 right-n20 xw-480 align-flex-end")}>
      <View style={classes("bg-red rounded-30 px-24 py-10")}>
        <Base color={palette.white} numberOfLines={1}>
          {message}
        </Base>
      </View>
      <View style={classes("mr-40 mt-n2")}>
        <Triangle points="down" color={palette.red} />
      </View>
    </View>
  );
}
