/*
 * Draws the two club parts of a centre page: the week's club games, with one tab for each day, and
 * the clubs that are based there. Schedule keeps just the position of the chosen day and looks its
 * games up again at each render, so a refreshed record shows at once. ResidentClubs has no state
 * and leaves the order of its cards to sortedClubs.
 */
import dayjs from "dayjs";
import { useState } from "react";
import { View } from "react-native";
import Animated from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import type { CardClub } from "@/ui/cards/club";
import { ClubCard } from "@/ui/cards/ClubCard";
import { Touch } from "@/ui/Touch";

import type { Center } from "../types";
import { sortedClubs } from "./page";

/**
 * Keyed by dayjs's day(), where 0 is Sunday and 6 is Saturday. Weekdays find nothing here and fall
 * back to gray200.
 */
const weekendColors: Record<number, string> = { 0: palette.red, 6: palette.blue };

/** The club games of the coming seven days. */
export function Schedule({ schedule }: Pick<Center, "schedule">) {
  // A position among the schedule's keys, not a date: when a refresh moves the days on, the same
  // tab stays chosen.
  const [activeIndex, setActiveIndex] = useState(0);
  // Object.values and the Object.keys below run in the same order, so one index serves both the
  // tabs and the games. A position without a day gives an empty list, and so the notice.
  const games = Object.values(schedule)[activeIndex] ?? [];

  // The animated view is keyed by the active index, so choosing another day mounts a new view and
  // the 250 ms fade runs again. Without the key it would run just once.
  return (
    <View style={classes("gap-24 mt-14")}>
      <Base size={34} isBold role="heading">
        클럽볼링일정
      </Base>
      <View role="tablist" style={classes("flex-row justify-between")}>
        {Object.keys(schedule).map((date, index) => {
          const day = dayjs(date);
          const isActive = index === activeIndex;
          // The active day is tested first, so a chosen Sunday is white on green and not red.
          const color = isActive ? palette.white : (weekendColors[day.day()] ?? palette.gray200);
          return (
            <Touch
              key={date}
              role="tab"
              aria-selected={isActive}
              onPress={() => setActiveIndex(index)}
              style={classes(`w-80 h-80 rounded-40 flex-center ${isActive ? "bg-green" : ""}`)}
            >
              <Base size={28} isBold color={color}>
                {day.format("DD")}
              </Base>
            </Touch>
          );
        })}
      </View>
      <View role="tabpanel" style={classes("p-30 rounded-20 bg-slate50")}>
        <Animated.View
          key={activeIndex}
          style={[
            classes("gap-16"),
            { animationName: { from: { opacity: 0 }, to: { opacity: 1 } }, animationDuration: 250 },
          ]}
        >
          {games.length === 0 && (
            <Base size={26} color={palette.gray200} style={classes("text-center")}>
              등록된 클럽 일정이 없습니다.
            </Base>
          )}
          {games.map(({ game_time, club_name }, index) => (
            <View key={index} style={classes("flex-row align-center gap-16")}>
              <View style={classes("w-12 h-12 rounded-6 bg-green")} />
              <Base size={26} isBold>
                {game_time}
              </Base>
              <Base size={26} wordBreak numberOfLines={1}>
                {club_name}
              </Base>
            </View>
          ))}
        </Animated.View>
      </View>
    </View>
  );
}

/**
 * The index test puts a border between cards but not above the first one.
 */
export function ResidentClubs({ clubs }: { clubs: CardClub[] }) {
  return (
    <View style={classes("mt-14")}>
      <Base size={34} isBold role="heading">
        상주클럽{" "}
        <Base size={34} isBold color={palette.red}>
          {clubs.length}
        </Base>
        개
      </Base>
      {sortedClubs(clubs).map((club, index) => (
        <ClubCard
          key={club.club_idx}
          club={club}
          style={index > 0 && classes("border-top-2 border-gray100")}
        />
      ))}
    </View>
  );
}
