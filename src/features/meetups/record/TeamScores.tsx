/*
 * Shows one team of a game with a score field for each of its bowlers. The rows hold no state:
 * each shows the stored result with the entry laid over it, and writes a change back through
 * `setEntries` into the map that the parent owns. What concerns editing passes through the team
 * untouched to its rows.
 */
import type { Dispatch, SetStateAction } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScoreField, type ScoreMark } from "@/ui/fields/ScoreField";

import { BowlerName } from "../board/BowlerName";
import { markOf } from "../board/marks";
import type { NamedTeam } from "../board/rankings";
import { TeamName } from "../board/TeamName";
import { signed } from "../shared/RecordParser";
import { type Edit, editResult, resultOf } from "../shared/scoreEdits";
import type { MeetupGame, TeamMember } from "../types";
import { type Entries, entryKey, type Result, toggleMark } from "./entries";

interface Editing {
  editable: boolean;
  /** While it is set, a tap marks a bowler and nothing is typed. */
  editedMark: ScoreMark | undefined;
  /**
   * Gets updater functions from the rows, so it has to be a state setter and not a plain callback
   * for a value.
   */
  setEntries: Dispatch<SetStateAction<Entries>>;
}

interface TeamScoresProps extends Editing {
  game: MeetupGame;
  team: NamedTeam;
  entries: Entries;
}

export function TeamScores({ game, team, entries, ...editing }: TeamScoresProps) {
  return (
    <View role="group" aria-label={team.name} style={classes("rounded-20 bg-white pb-8")}>
      <View style={classes("h-88 px-24 flex-row align-center gap-12")}>
        <TeamName name={team.name} count={team.joins.length} />
        <Base size={26} isBold color={palette.green500}>
          {signed(team.teamHandi)}
        </Base>
        <Base size={22} color={palette.red} style={classes("ml-auto")}>
          핸디 미포함 점수를 입력해주세요!
        </Base>
      </View>
      {team.joins.map((member) => {
        // Holds both the game and the bowler, as in "2 12" for bowler entry 12 of game 2. As the
        // React key it also gives a row of its own to the same bowler in another game.
        const id = entryKey(game, member);
        return <Row {...editing} key={id} id={id} member={member} entered={entries[id]} />;
      })}
    </View>
  );
}

interface RowProps extends Editing {
  id: string;
  member: TeamMember;
  /**
   * Undefined until something has been entered for this bowler; the stored result then shows
   * alone.
   */
  entered: Edit<Result> | undefined;
}

function Row({ id, member, entered, editable, editedMark, setEntries }: RowProps) {
  const result = resultOf<Result>(member, entered);
  // The change is applied to the latest entries and not to those of this render, so quick changes
  // in several rows don't overwrite each other.
  const enter = (change: Result) =>
    setEntries((entries) => editResult<Result>(entries, id, member, change));

  // A score of null or the number 0 shows as an empty field, 187 as "187". Tapping a mark that is
  // off sets it and clears the other; tapping it again clears both.
  return (
    <View style={classes("h-120 px-24 flex-row align-center gap-16 border-top-2 border-slate50")}>
      <BowlerName bowler={member} />
      <Base size={26} color={palette.green500} style={classes("mr-12")}>
        {signed(member.member_handi)}
      </Base>
      <View style={classes("p-2 rounded-18 bg-gray")}>
        <ScoreField
          label={`${member.club_nick_name} 점수`}
          value={String(result.score || "")}
          mark={markOf(result)}
          editable={editable}
          editedMark={editedMark}
          style={classes("w-180 h-90")}
          onChange={(score) => enter({ score })}
          onToggleMark={(mark) => enter(toggleMark(result, mark))}
        />
      </View>
    </View>
  );
}
