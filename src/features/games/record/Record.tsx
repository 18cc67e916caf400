/*
 * Runs the score entry of a game: one page for the cells and, for the owner, a second for members
 * and lanes. The sheet is copied into state on opening, and typed scores are kept apart from it as
 * edits, so a newer sheet can be put underneath without losing them. Both saving and changing the
 * lanes bring in such a sheet through `showAnew`. A successful save leaves for the game screen.
 */
import { useQuery } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { Keyboard, View } from "react-native";

import { useMutation } from "@/core/mutation";
import { returnTo } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";
import { useLeaveOnFailure } from "@/core/navigation/useLeaveOnFailure";
import { classes } from "@/core/styles";
import { toFlag } from "@/core/wire";
import type { HandicapInclusion } from "@/features/clubs/types";
import { gameIds } from "@/features/meetups/queries";
import { FormSource } from "@/features/meetups/shared/FormSource";
import { GameBadge } from "@/features/meetups/shared/GameBadge";
import { asSent } from "@/features/meetups/shared/scoreEdits";
import { alert } from "@/platform/alert";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { ListNotice } from "@/ui/lists/ListNotice";
import { ScaleButton } from "@/ui/ScaleButton";

import { Deploy, type DeployHandle } from "../lanes/Deploy";
import { TwoPages } from "../lanes/TwoPages";
import type { GameIds } from "../types";
import { HandicapRow } from "./HandicapRow";
import { LanePages } from "./LanePages";
import { sheetQuery, useReloadSheet, useSaveGameScores } from "./queries";
import { SaveButtons } from "./SaveButtons";
import type { Scores } from "./scores";
import { inclusionChanges, inclusionOf, type Sheet } from "./sheet";

/** Takes the scores of everybody on the lanes of a regular game. */
export default function Record() {
  const ids = { clubId: useStackId("clubId"), gameId: useStackId("gameId") };
  const query = useQuery(sheetQuery(ids));
  return (
    <FormSource query={query} leavesOnFailure>
      {(sheet) => (sheet === "early" ? <TooEarly /> : <ScoreSheet ids={ids} opened={sheet} />)}
    </FormSource>
  );
}

/**
 * A component of its own because hooks can't be called conditionally: leaving is triggered simply
 * by rendering it.
 */
function TooEarly() {
  useLeaveOnFailure(true, "모임날부터 점수등록을 할 수 있습니다.");
  return null;
}

function ScoreSheet({ ids, opened }: { ids: GameIds; opened: Sheet }) {
  const editor = useRef<DeployHandle>(null);
  const [page, setPage] = useState<1 | 2>(1);
  // `opened` is only the starting value. Later results of the query don't replace the sheet being
  // edited; `showAnew` does.
  const [sheet, setSheet] = useState(opened);
  const [scores, setScores] = useState<Scores>({});
  /** Chosen here; it reaches the server with the next save. */
  const [inclusion, setInclusion] = useState<HandicapInclusion>();
  const { aGameSchedule: schedule, aJoin, is_owner } = sheet.detail;
  const isOwner = is_owner === "T";
  const isFinal = schedule.is_finish === "T";

  function showAnew(now: Sheet) {
    // `sheet` still holds the previous one in this render, so the comparison below sees old and
    // new. With "F" picked here over a stored "T", a new sheet with "T" keeps the pick, and one
    // with "FM" drops it.
    setSheet(now);
    // Only another choice ends this one: the scores were typed by it.
    if (inclusionOf(now) !== inclusionOf(sheet)) setInclusion(undefined);
  }

  const saving = useSaveGameScores(ids, sheet, showAnew);
  const reload = useReloadSheet(ids);
  // Gives the lane editor the seats of the sheet now shown, each marked as chosen. It is a
  // mutation so that the page turns only after `setData` has succeeded.
  const handOver = useMutation({
    mutationFn: () =>
      editor.current?.setData(aJoin.map((seat) => ({ ...seat, choice: "T" as const }))),
  });

  function editLanes() {
    Keyboard.dismiss();
    handOver.mutate(undefined, { onSuccess: () => setPage(2) });
  }

  // When the reload fails the editor stays, and with it what was typed: saving again tries anew.
  function deployed() {
    reload.mutate(undefined, {
      // Compares the new sheet with the one on screen and with the pick made here before
      // `showAnew` replaces them. Only the first message is shown. The typed scores are left
      // alone.
      onSuccess(now) {
        const [message] = inclusionChanges({ shown: sheet, now, inclusion });
        if (message) alert({ title: "", message });
        showAnew(now);
        setPage(1);
      },
    });
  }

  // "R" is an ordinary save and "T" makes the game final. Both send the inclusion picked here,
  // which is undefined if nobody picked one.
  function submit(is_complete: "R" | "T", isPushed: boolean) {
    const result = { ...gameIds(ids.clubId, ids.gameId), recorded: true };
    saving.mutate(
      { is_complete, push: toFlag(isPushed), inclusion, scores },
      { onSuccess: () => returnTo(["GamesNavigation", "Show"], result) },
    );
    // Runs as soon as the save has been started, not once it succeeds. The request already has
    // this render's `scores`, so the update doesn't alter what is sent.
    setScores(asSent);
  }

  // Once the game is final, "저장" is gone for everybody. The owner can still edit and save through
  // "최종완료", while others get read-only cells and no button.
  const entry = (
    <FormPage
      contentContainerStyle={classes("f-1")}
      footer={
        <SaveButtons
          canSave={!isFinal}
          canComplete={isOwner}
          saving={saving.pending[0]?.is_complete}
          submit={submit}
        />
      }
    >
      <View style={classes("px-30 pt-20 flex-row align-center gap-16")}>
        <GameBadge kind="정모" />
        <Base size={34} isBold numberOfLines={2} style={classes("flex")}>
          {schedule.title}
        </Base>
        {isOwner && (
          <ScaleButton
            style={classes("h-68 px-22 rounded-34 flex-center border-2 border-gray600")}
            onPress={editLanes}
          >
            <Base isBold>선수/레인변경</Base>
          </ScaleButton>
        )}
      </View>
      <HandicapRow
        inclusion={inclusion ?? inclusionOf(sheet)}
        setting={sheet.setting}
        canChange={isOwner}
        setHandiType={setInclusion}
      />
      {aJoin.length > 0 ? (
        <LanePages
          sheet={sheet}
          scores={scores}
          setScores={setScores}
          isReadOnly={isFinal && !isOwner}
          isSaving={saving.isPending}
        />
      ) : (
        <ListNotice kind="empty">배정된 레인이 없습니다.</ListNotice>
      )}
    </FormPage>
  );

  // The editor is mounted for the owner alone, as is the button leading to it, so `editor.current`
  // is needed only where it can be set.
  return (
    <TwoPages
      page={page}
      previous={() => setPage(1)}
      first={entry}
      second={isOwner && <Deploy {...ids} ref={editor} deployed={deployed} />}
    />
  );
}
