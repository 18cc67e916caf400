/*
 * Lays out a game's bowlers as cards, either one card for everybody or one for each team. The game
 * carries the chosen order, and the buttons only report a new one through `onChangeOrder`, so the
 * caller must pass the game back changed. Teams, ranks and totals come from the ranking helpers;
 * this code picks which of them to apply and draws the result.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { keyOf } from "../shared/lineup/bowlers";
import { signed } from "../shared/RecordParser";
import type { TeamMember } from "../types";
import { JoinCard } from "./JoinCard";
import { OrderButtons } from "./OrderButtons";
import {
  type NamedTeam,
  type Ranked,
  rankedMembers,
  rankedTeams,
  teamsOf,
  totalAver,
  totalHandi,
  totalSum,
} from "./rankings";
import { TeamName } from "./TeamName";
import type { BoardGame } from "./useBoard";

interface MemberListProps {
  game: BoardGame;
  onChangeOrder: (orderBy: BoardGame["orderBy"]) => void;
}

/**
 * The individual order must stay first, because a game with a single team keeps only the first
 * entry.
 */
const orders = [
  { value: "individual", label: "개인별" },
  { value: "team", label: "팀별" },
] as const;

/** The bowlers of a game, all in one list or team by team. */
export function MemberList({ game, onChangeOrder }: MemberListProps) {
  // One grouping feeds both views, so the individual list and the team cards hold the same
  // bowlers.
  const teams = teamsOf(game);
  // Decides whether teams are ranked. Before submission the team cards keep the order of
  // `teamsOf`; afterwards they follow `rankedTeams`. The flag also goes to the ranking of the
  // individual list, whereas the members inside a team card are given false in both cases.
  const isSubmitted = game.bIsSubmitted === "T";
  return (
    <View style={classes("px-24 gap-20")}>
      <OrderButtons
        orders={teams.length > 1 ? orders : orders.slice(0, 1)}
        chosen={game.orderBy}
        onChange={onChangeOrder}
      />
      {game.orderBy === "individual" ? (
        <Card label="개인별" members={rankedMembers(teams, isSubmitted)} />
      ) : (
        (isSubmitted ? rankedTeams(teams) : teams).map((team) => (
          <Card key={team.name} label={team.name} members={rankedMembers([team], false)}>
            <TeamHeader team={team} />
          </Card>
        ))
      )}
    </View>
  );
}

interface CardProps {
  /**
   * Read out as the name of the list; for team cards the same team name is also the key, so names
   * must differ within a game.
   */
  label: string;
  /**
   * Already in display order, with `rank` as the number shown; the card does not sort.
   */
  members: Ranked<TeamMember>[];
  children?: ReactNode;
}

/**
 * The header comes before the rows, and only rows after the first get a top border, so no line
 * doubles with the header's bottom border.
 */
function Card({ label, members, children }: CardProps) {
  return (
    <View role="list" aria-label={label} style={classes("rounded-20 bg-white")}>
      {children}
      {members.map((member, index) => (
        <JoinCard
          key={keyOf(member)}
          number={member.rank}
          join={member}
          style={index > 0 && classes("border-top-2 border-slate50")}
        />
      ))}
    </View>
  );
}

/** Its figures stand above the columns of `JoinCard`. */
function TeamHeader({ team }: { team: NamedTeam }) {
  // An average or total of 0 leaves its cell blank, but the cell keeps its width so that the
  // columns stay aligned. The team's own handicap stands apart from the sum of its members'
  // handicaps, in blue before the green one.
  const average = totalAver(team);
  return (
    <View
      style={classes(
        "h-88 flex-row align-center pl-28 pr-16 gap-12 border-bottom-2 border-slate100",
      )}
    >
      <TeamName name={team.name} count={team.joins.length} style={classes("f-1")} />
      <Base isBold color={palette.blue}>
        {signed(team.teamHandi)}
      </Base>
      <Base isBold color={palette.green500} style={classes("w-64 text-center")}>
        {signed(totalHandi(team))}
      </Base>
      <Base isBold color={palette.stone700} style={classes("w-90 text-center")}>
        {average ? average.toFixed(1) : ""}
      </Base>
      <Base size={30} isBold style={classes("w-124 text-center")}>
        {totalSum(team) || ""}
      </Base>
    </View>
  );
}
