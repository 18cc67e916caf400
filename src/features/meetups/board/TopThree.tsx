/*
 * Shows the leading three bowlers of a game and, on a second page, the leading three teams. The
 * parent holds the page number: pressing a tab only moves the carousel, the carousel reports the
 * move through onChangePage, and the new page prop then highlights the tab. Ranks and order come
 * from the ranking helpers, so the lists here only cut and draw.
 */
import { type ReactNode, useRef } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { Carousel, type CarouselHandle } from "@/ui/Carousel";
import { MarkBadge } from "@/ui/fields/ScoreField";
import { Touch } from "@/ui/Touch";

import { keyOf } from "../shared/lineup/bowlers";
import { BowlerName } from "./BowlerName";
import { markOf } from "./marks";
import { handiScore, type NamedTeam, rankedMembers, rankedTeams, totalSum } from "./rankings";
import { RankMedal } from "./RankMedal";

interface TopThreeProps {
  teams: NamedTeam[];
  /** 0 the bowlers, 1 the teams. */
  page: number;
  onChangePage: (page: number) => void;
  /** Stands at the right of the tabs. */
  children: ReactNode;
}

/** The best bowlers of a game and, where it has teams, the best teams. */
export function TopThree({ teams, page, onChangePage, children }: TopThreeProps) {
  const carousel = useRef<CarouselHandle>(null);
  // A single team has nobody to be ranked against, so its page is left out.
  const titles = teams.length > 1 ? ["개인순위", "팀순위"] : ["개인순위"];
  // The parent may still hold page 1 from a game with teams; with one title this gives 0, and the
  // parent's value stays untouched.
  const shown = Math.min(page, titles.length - 1);

  // Keyed by the number of titles, the carousel is mounted afresh at the shown page when the team
  // page appears or goes.
  return (
    <View>
      <View style={classes("flex-row align-center px-30 mb-20 gap-32")}>
        {titles.map((title, index) => (
          <Touch
            key={title}
            role="tab"
            aria-selected={index === shown}
            hitSlop={vw(14)}
            style={classes(
              `py-10 border-bottom-4 ${index === shown ? "border-black" : "border-transparent"}`,
            )}
            onPress={() => carousel.current?.snapToItem(index)}
          >
            <Base
              size={28}
              isBold={index === shown}
              color={index === shown ? palette.black : palette.stone700}
            >
              {title}
            </Base>
          </Touch>
        ))}
        {children}
      </View>
      <Carousel
        key={titles.length}
        ref={carousel}
        data={titles}
        width={vw(720)}
        firstItem={shown}
        paginationStyle={{ activeColor: palette.red }}
        onBeforeSnapToItem={onChangePage}
        renderItem={({ item, index }) => (
          <View
            role="list"
            aria-label={item}
            style={classes("f-1 mx-24 py-10 rounded-20 bg-white")}
          >
            {index === 0 ? <BestMembers teams={teams} /> : <BestTeams teams={teams} />}
          </View>
        )}
      />
    </View>
  );
}

/**
 * Cutting after the sort keeps each rank within 3, so a medal colour is found; of four bowlers
 * tied for first, the last by name is dropped. Order uses uncapped points: 295 with 10 stands
 * before 300, though both read 300. A result of 0 leaves the figure blank.
 */
function BestMembers({ teams }: { teams: NamedTeam[] }) {
  return rankedMembers(teams, true)
    .slice(0, 3)
    .map((member) => {
      const mark = markOf(member);
      return (
        <Place key={keyOf(member)} rank={member.rank}>
          <BowlerName bowler={member} />
          <View style={classes("py-8 pr-26")}>
            <Base size={36} isBold color={scoreColor(handiScore(member))}>
              {handiScore(member) || ""}
            </Base>
            {mark && <MarkBadge mark={mark} />}
          </View>
        </Place>
      );
    });
}

/**
 * Totals include the team's own handicap and may pass 300. Totals of 200, 200 and 199 get ranks 1,
 * 1 and 3.
 */
function BestTeams({ teams }: { teams: NamedTeam[] }) {
  return rankedTeams(teams)
    .slice(0, 3)
    .map((team) => (
      <Place key={team.name} rank={team.rank}>
        <Base size={30} isBold style={classes("flex")}>
          {team.name}
        </Base>
        <Base size={36} isBold style={classes("pr-26")}>
          {totalSum(team) || ""}
        </Base>
      </Place>
    ));
}

function Place({ rank, children }: { rank: number; children: ReactNode }) {
  return (
    <View role="listitem" style={classes("h-100 flex-row align-center px-28 gap-20")}>
      <RankMedal rank={rank} />
      {children}
    </View>
  );
}
