/*
 * Loads the lineup of one game, either its saved teams or a fresh proposal, and lets the user edit
 * it. The outer component turns the route params into a query, and FormSource hands the result to
 * Teams, which copies it into state. Team blocks and dialogs then change that one lineup, and the
 * teams are sent once submit has passed its checks. One team name in state tells the add and
 * remove dialogs which team they act on.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { useRef, useState } from "react";

import { returnTo } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";
import { useLeaveOnFailedRead } from "@/core/navigation/useLeaveOnFailure";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { parseId } from "@/core/wire";
import { FormPage } from "@/ui/fields/FormPage";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { SaveBar } from "../shared/SaveBar";
import { gameIds } from "../queries";
import type { MeetupStackRoutes } from "../routes";
import { FormSource } from "../shared/FormSource";
import { AddMemberModal } from "../shared/lineup/AddMemberModal";
import { useSavedPlaces } from "../shared/lineup/useSavedPlaces";
import type { MeetupGame } from "../types";
import { addMembers, applyGuests, type Lineup, removeTeam, type Team, teamPlaces } from "./lineup";
import { type GamePlace, lineupQuery, useSaveTeams } from "./queries";
import { TeamBlock } from "./TeamBlock";

/** Sets up the teams of one game of a meetup. */
export default function Deploy({ route }: StackScreenProps<MeetupStackRoutes, "Deploy">) {
  const { game_seq, teams_count, edit } = route.params;
  const clubId = useStackId("clubId");
  const gameId = useStackId("gameId");
  const place = { clubId, gameId, gameSeq: parseId(game_seq) ?? 1 };
  // With `edit` the stored teams are asked for, otherwise the server deals the given number of
  // teams. A count that does not parse becomes 1, which makes a single team named 개인전.
  const lineup = useQuery(lineupQuery(place, edit ? "saved" : (parseId(teams_count) ?? 1)));
  useLeaveOnFailedRead(lineup);

  return (
    <FormSource query={lineup}>
      {({ lineup, ...opened }) => <Teams {...opened} place={place} loaded={lineup} />}
    </FormSource>
  );
}

interface TeamsProps {
  place: GamePlace;
  loaded: Lineup;
  /**
   * What the server held when the screen opened. Without `edit` it is empty, even though `loaded`
   * then has the dealt teams.
   */
  saved: Team[];
  /** All games of the meetup. */
  games: MeetupGame[];
}

function Teams({ place, loaded, saved, games }: TeamsProps) {
  // `loaded` counts on the first render only, so a later query result does not overwrite edits.
  const [lineup, setLineup] = useState(loaded);
  /** The team that the open dialog is about. */
  const [teamName, setTeamName] = useState("");
  const [refusal, setRefusal] = useState("");
  const addMemberModal = useRef<SwitchingModalHandle>(null);
  const removeTeamModal = useRef<SwitchingModalHandle>(null);
  const refusalModal = useRef<SwitchingModalHandle>(null);
  // The baseline is the saved teams, not the loaded ones, as a proposal has not been stored
  // anywhere yet.
  const savedPlaces = useSavedPlaces(teamPlaces(saved));
  const save = useSaveTeams(place, games, savedPlaces);
  const ids = gameIds(place.clubId, place.gameId);
  const { teams, waits } = lineup;

  function openAddMemberModal(name: string) {
    setTeamName(name);
    addMemberModal.current?.setVisible(true);
  }

  function askToRemove(name: string) {
    setTeamName(name);
    removeTeamModal.current?.setVisible(true);
  }

  // The team is dropped without moving its bowlers to `waits`. TeamBlock offers this for an empty
  // team, so nobody gets lost from the lineup.
  function confirmRemoval() {
    setLineup(removeTeam(lineup, teamName));
    removeTeamModal.current?.setVisible(false);
    flash("팀이 삭제되었습니다.");
  }

  function refuse(message: string) {
    setRefusal(message);
    refusalModal.current?.setVisible(true);
  }

  function submit() {
    // The first team without bowlers: with A팀 filled and B팀 and C팀 empty, the message names B팀. It
    // is also undefined when there are no teams, so that case needs its own check.
    const empty = teams.find((team) => team.teamMember.length === 0);
    if (teams.length === 0) return refuse("팀이 없습니다.");
    if (empty) return refuse(`${empty.teamName}에 선수가 없습니다.\n확인해주세요.`);
    // The result is the number of the game as found again while saving, so the Show screen opens
    // with that one and not with the route's `game_seq`.
    save.mutate(teams, {
      onSuccess: (game_seq) =>
        returnTo(["MeetupNavigation", "Show"], { ...ids, game_seq, deployed: true }),
    });
  }

  return (
    <>
      <FormPage
        style={classes("bg-slate50")}
        contentContainerStyle={classes("p-24 gap-24")}
        footer={<SaveBar text="확인" isSubmitting={save.isPending} submit={submit} />}
      >
        {teams.map((team) => (
          <TeamBlock
            key={team.teamName}
            team={team}
            hasRivals={teams.length > 1}
            onChange={setLineup}
            onAdd={() => openAddMemberModal(team.teamName)}
            onRemove={() => askToRemove(team.teamName)}
          />
        ))}
      </FormPage>
      <AddMemberModal
        {...ids}
        modal={addMemberModal}
        title="선수 추가"
        waits={waits}
        placed={teams.flatMap((team) => team.teamMember)}
        onAdd={(picked) => setLineup(addMembers(lineup, teamName, picked))}
        onGuestsSaved={(changes) => {
          savedPlaces.forget(changes.removed);
          // The updater form applies the guest changes to the newest lineup rather than to the one
          // this callback closed over.
          setLineup((present) => applyGuests(present, changes));
        }}
      />
      <AcceptModal
        ref={removeTeamModal}
        theme={palette.red}
        withLogoMessage={`${teamName}을 삭제하시겠습니까?`}
        accept={confirmRemoval}
      />
      <AcceptModal ref={refusalModal} cancelable={false} withLogoMessage={refusal} />
    </>
  );
}
