/*
 * Lets a member gather games found on the lanes and save them to one record. The outer component
 * loads the form and mounts the picker only when the form is there, because the picker takes its
 * first selection from it. In the picker, choosing a lane sets the search, the search drives the
 * query for found games, and a tap on a card adds a game to the selection or takes it out. The
 * selection is kept apart from the search, so games from several lanes can be saved together.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { ActivityIndicator, Keyboard, ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { navigate } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { type FoundGame, isIn } from "@/features/records/shared/foundGames";
import { FoundGamesCard } from "@/features/records/shared/FoundGamesCard";
import { playedGames } from "@/features/records/shared/score";
import type { LaneSearchRequest } from "@/features/records/types";
import { Base } from "@/ui/Base";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";
import { ScaleButton } from "@/ui/ScaleButton";

import { Guide, NoGames } from "./guide";
import type { LinkedGame } from "./link";
import { foundGamesQuery, type LinkForm, linkFormQuery, useLinkLaneGames } from "./queries";
import { SearchPanel } from "./SearchPanel";

/** Attaches the games of a centre's lane machines to the member's record of a regular game. */
export default function GamesLpsForm({
  route,
}: RootScreenProps<"GamesLpsCreate" | "GamesLpsEdit">) {
  const { record_idx } = route.params;
  const { data: form, isError, error, refetch } = useQuery(linkFormQuery(record_idx));

  // Data is tested before the error, so a failed refetch leaves the picker and its selection on
  // screen. The key mounts a new picker for another record; without it the earlier record's
  // selection would stay.
  if (form)
    return (
      <GamePicker
        key={record_idx}
        form={form}
        record_idx={record_idx}
        edit={route.name === "GamesLpsEdit"}
      />
    );
  return isError ? <FailedNotice error={error} onRetry={() => void refetch()} /> : <SlowLoading />;
}

interface GamePickerProps {
  form: LinkForm;
  record_idx: Id;
  edit: boolean;
}

function GamePicker({ form: { record, linked, lanes, scope }, record_idx, edit }: GamePickerProps) {
  const [bname, setBname] = useState("");
  // Undefined until the first lane is chosen; until then the guide is shown.
  const [search, setSearch] = useState<LaneSearchRequest>();
  // The games already linked are only the starting value: a later refetch of the form does not
  // touch what the member has picked since.
  const [selected, setSelected] = useState<LinkedGame[]>(linked);
  const found = useQuery(foundGamesQuery(search));
  const link = useLinkLaneGames({ record_idx, club_idx: record.club_idx, edit });

  function chooseLane(lane: number) {
    Keyboard.dismiss();
    // The typed name enters the search only when a lane is chosen, so typing alone does not change
    // the query.
    if (lane !== search?.lane) setSearch({ ...scope, bname, lane });
  }

  // Taking a game out is tried first, so the limit cannot block it. The limit is the number of
  // games played in the record: with three played and three picked, tapping a fourth only shows
  // the message.
  function select(game: FoundGame) {
    // Compared through isIn and not by identity: linked games come from the form and found ones
    // from the search, so one game may be two objects.
    if (isIn(selected, game)) setSelected(selected.filter((other) => !isIn([game], other)));
    else if (selected.length >= playedGames(record).length)
      flash("등록된 게임수를 초과 할 수 없습니다.");
    else setSelected([...selected, game]);
  }

  // Sends the whole selection, games linked earlier included, and not just the changes. The screen
  // is left only on success; after a failure the selection stays for another try.
  const submit = () => link.mutate(selected, { onSuccess: () => navigate("Main") });

  return (
    <View style={classes("flex bg-gray400")}>
      <SearchPanel
        record={record}
        bname={bname}
        onChangeName={setBname}
        lanes={lanes}
        chosenLane={search?.lane}
        isActiveLane={(lane) => selected.some((game) => Number(game.lane) === lane)}
        onChooseLane={chooseLane}
      />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={classes("p-30 pb-220 gap-20")}
      >
        {!search && <Guide />}
        {found.isLoading && (
          <ActivityIndicator size="large" color={palette.blue} style={classes("h-400")} />
        )}
        {found.isError && <FailedNotice error={found.error} onRetry={() => void found.refetch()} />}
        {found.data?.length === 0 && <NoGames />}
        {found.data?.map((game) => (
          <FoundGamesCard key={game.sidx} games={[game]} picked={selected} onPick={select} />
        ))}
      </ScrollView>
      <SaveButton count={selected.length} isSaving={link.isPending} onPress={submit} />
    </View>
  );
}

interface SaveButtonProps {
  count: number;
  isSaving: boolean;
  onPress: () => void;
}

/**
 * Disabled at a count of 0, so a record cannot be saved without games from here, and during a
 * save, so a second press does not send it twice. The label carries the count, as in 저장(2).
 */
function SaveButton({ count, isSaving, onPress }: SaveButtonProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <ScaleButton
      disabled={count === 0 || isSaving}
      aria-busy={isSaving}
      onPress={onPress}
      style={[
        classes(
          `absolute left-190 w-340 h-96 rounded-48 flex-center shadow3 ${count ? "bg-red" : "bg-gray700"}`,
        ),
        { bottom: bottom + vw(40) },
      ]}
    >
      <Base size={32} isBold color={palette.white}>
        {count ? `저장(${count})` : "저장"}
      </Base>
    </ScaleButton>
  );
}
