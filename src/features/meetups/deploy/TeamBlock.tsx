/*
 * Draws one team of the lineup: a head with its name and, against other teams, its handicap and
 * sums, then a drag list of its bowlers and a button to add more. It keeps no lineup state itself;
 * an edit goes up through `onChange` as a function from lineup to lineup that finds the team by
 * its name. An empty team shows a prompt to delete it instead of the list. Adding and deleting
 * just notify the parent, which opens the dialogs.
 */
import { Platform, Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { sumOf } from "@/core/utils/numbers";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";

import { BowlerName } from "../board/BowlerName";
import { TeamName } from "../board/TeamName";
import { averageOf } from "../shared/lineup/bowlers";
import { DragList } from "../shared/lineup/DragList";
import { numberOf, signed } from "../shared/RecordParser";
import { HandicapField } from "./HandicapField";
import { changeTeam, type Lineup, removeMember, setMemberHandicap, type Team } from "./lineup";

interface TeamBlockProps {
  team: Team;
  /** There are other teams, so that its handicap and sums mean something. */
  hasRivals: boolean;
  /**
   * Takes a change rather than a finished lineup, so that quick edits in several fields build on
   * one another instead of on the lineup of an older render.
   */
  onChange: (change: (lineup: Lineup) => Lineup) => void;
  onAdd: () => void;
  /**
   * Called from the prompt of an empty team; a filled one must first lose its bowlers.
   */
  onRemove: () => void;
}

/**
 * Groups the digits before the point in threes: 1234.56 becomes 1234.6 and then 1,234.6. Without
 * the \B, a value such as 812.0 would get a comma in front.
 */
const oneDecimal = (value: number) => value.toFixed(1).replace(/\B(?=(\d{3})+\.)/g, ",");

export function TeamBlock({ team, hasRivals, onChange, onAdd, onRemove }: TeamBlockProps) {
  const { teamName: name, teamMember: members } = team;
  // The given fields replace those of the team and the rest stay: a reorder hands over the whole
  // bowler list, a typed team handicap its bare text.
  const set = (fields: Partial<Team>) =>
    onChange((lineup) => changeTeam(lineup, name, () => fields));

  return (
    <View role="group" aria-label={name} style={classes("rounded-20 bg-white")}>
      <View style={classes("h-104 px-24 flex-row align-center border-bottom-2 border-slate100")}>
        <TeamName name={name} count={members.length} style={classes("f-1")} />
        {hasRivals && (
          <>
            <HandicapField
              kind="team"
              aria-label={`${name} 핸디`}
              keyboardType={Platform.OS === "android" ? "numeric" : "default"}
              defaultValue={team.teamHandi}
              onChange={(teamHandi) => set({ teamHandi })}
            />
            <Base size={26} isBold color={palette.green500} style={classes("w-150 text-center")}>
              {signed(sumOf(members.map((member) => numberOf(member.member_handi)))) || "0"}
            </Base>
            <Base size={26} isBold style={classes("w-110 text-right")}>
              {oneDecimal(sumOf(members.map(averageOf)))}
            </Base>
          </>
        )}
      </View>
      {members.length === 0 ? (
        <Pressable role="button" style={classes("py-44 px-24")} onPress={onRemove}>
          <Base color={palette.red} style={classes("text-center text-underline")}>
            {`${name}에 선수가 없습니다. 팀을 삭제하시겠습니까?`}
          </Base>
        </Pressable>
      ) : (
        <DragList
          bowlers={members}
          liftDelay={0}
          renderBowler={(bowler) => <BowlerName bowler={bowler} />}
          renderEnd={(bowler) => (
            <>
              <HandicapField
                kind="member"
                aria-label={`${bowler.club_nick_name} 핸디`}
                defaultValue={bowler.member_handi}
                onChange={(text) =>
                  onChange((lineup) => setMemberHandicap(lineup, name, bowler, text))
                }
              />
              <Base
                size={26}
                color={scoreColor(averageOf(bowler))}
                style={classes("w-110 text-right")}
              >
                {averageOf(bowler).toFixed(1)}
              </Base>
            </>
          )}
          onReorder={(teamMember) => set({ teamMember })}
          onRemove={(bowler) => onChange((lineup) => removeMember(lineup, name, bowler))}
        />
      )}
      <Pressable
        role="button"
        style={classes("h-92 flex-row flex-center gap-8 border-top-2 border-slate100")}
        onPress={onAdd}
      >
        <SmallIcon type="plus" size={vw(24)} fill={palette.blue} />
        <Base size={26} isBold color={palette.blue}>
          선수추가
        </Base>
      </Pressable>
    </View>
  );
}
