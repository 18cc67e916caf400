/*
 * Reads a meetup when the screen opens and hands it to a sheet that keeps its own copy, with the
 * typed entries held apart from it. A save passes both to the mutation, which reads the meetup
 * again and either posts the scores or hands back the newer meetup. In the latter case the copy,
 * the active tab and the entries are replaced together, since entry keys make sense only against
 * the games they were typed for. A successful save leads back to the Show screen.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { returnTo } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";
import { useLeaveOnFailedRead } from "@/core/navigation/useLeaveOnFailure";
import { palette } from "@/core/palette";
import { recordUpdate } from "@/core/store/slices/recordUpdatedReducer";
import { store } from "@/core/store/store";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { parseId } from "@/core/wire";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import type { ScoreMark } from "@/ui/fields/ScoreField";
import { ScaleButton } from "@/ui/ScaleButton";
import { Switch } from "@/ui/switches/Switch";

import { GameTabs } from "../board/GameTabs";
import { byName, teamsOf } from "../board/rankings";
import { findGame } from "../board/sameGame";
import { SaveBar } from "../shared/SaveBar";
import { gameIds } from "../queries";
import type { MeetupStackRoutes } from "../routes";
import { FormSource } from "../shared/FormSource";
import { GameBadge } from "../shared/GameBadge";
import { asSent } from "../shared/scoreEdits";
import type { MeetupDetail } from "../types";
import { type Entries, moveEntries } from "./entries";
import { scoreSheetQuery, useSaveScores } from "./queries";
import { TeamScores } from "./TeamScores";

const markModes = [
  { mark: "allCover", label: "올커버" },
  { mark: "perfect", label: "퍼펙트" },
] as const;

/** Takes the scores of all games of a meetup, and saves them together. */
export default function Record({ route }: StackScreenProps<MeetupStackRoutes, "Record">) {
  const meetup = useQuery(scoreSheetQuery(useStackId("clubId"), useStackId("gameId")));
  useLeaveOnFailedRead(meetup);
  // Without a usable game number in the route the sheet opens at game 1.
  const firstGame = parseId(route.params.game_seq) ?? 1;

  return (
    <FormSource query={meetup}>
      {(detail) => <ScoreSheet opened={detail} firstGame={firstGame} />}
    </FormSource>
  );
}

/**
 * The `opened` prop only seeds the state: a later value of it does not reach a sheet that is
 * already mounted.
 */
function ScoreSheet({ opened, firstGame }: { opened: MeetupDetail; firstGame: number }) {
  const clubId = useStackId("clubId");
  const gameId = useStackId("gameId");
  const [active, setActive] = useState(firstGame);
  // The meetup that the keys in `entries` refer to. It must change only together with them, or a
  // score would end up at another game.
  const [detail, setDetail] = useState(opened);
  const [entries, setEntries] = useState<Entries>({});
  // One value per game, so turning on one mark turns off the other, and undefined means that
  // scores are typed. Each tab keeps its own mode.
  const [modes, setModes] = useState<{ [game: number]: ScoreMark | undefined }>({});
  // Stays undefined when no game has the active number; the sheet then shows the same panel as for
  // a game that is not set up.
  const game = detail.aGames.find(({ game_seq }) => Number(game_seq) === active);
  // Runs when the mutation finds that entries have lost their place or that the games can't be
  // matched clearly. The old `detail` is needed for both the tab and the entries. If game 1 of
  // three was deleted, tab 2 becomes tab 1 and the entry "2 12" becomes "1 12"; a deleted active
  // game falls back to tab 1.
  const saving = useSaveScores(clubId, gameId, (now) => {
    setDetail(now);
    setActive(Number((game && findGame(now.aGames, game, detail.aGames))?.game_seq ?? 1));
    // The updater form is needed because the entries may have changed since this callback was
    // made: `asSent` is applied right after the save starts. Entries without a place are dropped
    // here.
    setEntries((typed) => moveEntries(typed, detail.aGames, now.aGames).moved);
  });
  const teams = teamsOf(game).sort(byName);
  // Takes the active tab along, so that the Show screen gets the game that was being edited here.
  const shown = { ...gameIds(clubId, gameId), game_seq: String(active) };

  // The mutation is handed the entries of this render, and `asSent` is applied to the state
  // afterwards. The store flag and `recorded` are set only on success.
  function save() {
    saving.mutate(
      { shown: detail, entries },
      {
        onSuccess() {
          flash("저장되었습니다");
          store.dispatch(recordUpdate(true));
          returnTo(["MeetupNavigation", "Show"], { ...shown, recorded: true });
        },
      },
    );
    setEntries(asSent);
  }

  // Scores typed in the other games are saved before the sheet is left. Unlike `save`, it shows no
  // message and sets neither the store flag nor `recorded`.
  function saveAndSetUp() {
    saving.mutate(
      { shown: detail, entries },
      {
        onSuccess: () => returnTo(["MeetupNavigation", "Show"], shown),
      },
    );
    setEntries(asSent);
  }

  // While a save is pending the score fields are locked. The two switches and the fields show only
  // for a game whose `bIsSetted` is "T".
  return (
    <>
      <View style={classes("flex-row align-center px-30 pt-20 gap-16 bg-white")}>
        <GameBadge kind="벙개" />
        <Base size={32} isBold wordBreak numberOfLines={2}>
          {detail.aGameSchedule.title}
        </Base>
      </View>
      <GameTabs
        tabs={detail.aGames.map(({ game_seq }) => Number(game_seq))}
        active={active}
        onChange={setActive}
      />
      <FormPage
        style={classes("bg-slate50")}
        contentContainerStyle={classes("p-24 gap-24")}
        footer={<SaveBar text="저장" isSubmitting={saving.isPending} submit={save} />}
      >
        {game?.bIsSetted === "T" ? (
          <>
            <View style={classes("flex-row justify-flex-end gap-32 py-8")}>
              {markModes.map(({ mark, label }) => (
                <View key={mark} style={classes("flex-row align-center gap-12")}>
                  <Base size={26}>{label}</Base>
                  <Switch
                    size="sm"
                    aria-label={label}
                    value={modes[active] === mark}
                    onChange={(isOn) => setModes({ ...modes, [active]: isOn ? mark : undefined })}
                  />
                </View>
              ))}
            </View>
            {teams.map((team) => (
              <TeamScores
                key={team.name}
                game={game}
                team={team}
                entries={entries}
                editable={!saving.isPending}
                editedMark={modes[active]}
                setEntries={setEntries}
              />
            ))}
          </>
        ) : (
          <UnsetGame onPress={saveAndSetUp} />
        )}
      </FormPage>
    </>
  );
}

function UnsetGame({ onPress }: { onPress: () => void }) {
  return (
    <View style={classes("py-80 rounded-20 bg-white align-center gap-20")}>
      <Base size={36} isBold>
        게임 세팅을 해주세요!
      </Base>
      <Base size={26} color={palette.stone700} style={classes("text-center lh-40")}>
        {"팀과 게임 참석 인원을\n세팅하신 후 기록 입력이 가능합니다."}
      </Base>
      <ScaleButton
        style={classes("mt-20 h-88 px-48 rounded-44 flex-center bg-red")}
        onPress={onPress}
      >
        <Base size={28} isBold color={palette.white}>
          게임세팅하러가기
        </Base>
      </ScaleButton>
    </View>
  );
}
