import { useQuery } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { ScrollView, type TextInput } from "react-native";

import { haptics } from "@/core/haptics";
import { goBack } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";
import { classes, vw } from "@/core/styles";
import { handicapPolicyQuery } from "@/features/clubs/queries";
import { asSent } from "@/features/meetups/shared/scoreEdits";
import { AboveKeyboard } from "@/ui/AboveKeyboard";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ListNotice } from "@/ui/lists/ListNotice";
import { RefreshControl } from "@/ui/lists/RefreshControl";
import { SlowLoading } from "@/ui/loading/SlowLoading";

import { myRecordQuery } from "../queries";
import type { GameIds } from "../types";
import { changeCell, editCells, mergeCells, scoreOf } from "./cells";
import { HandicapNotice } from "./HandicapNotice";
import { inclusionOf, type OwnScores, useSaveMyRecord } from "./queries";
import { RecordInputCard } from "./RecordInputCard";
import { RecordPanel } from "./RecordPanel";
import type { MyGameRecord, ScoreCell } from "./types";

/** In design units: how far the list moves for each card. */
const SCROLL_STEP = 90;

/** A member enters their own scores while the game runs. */
export default function RecordSelf() {
  const ids = { clubId: useStackId("clubId"), gameId: useStackId("gameId") };
  const {
    data: record,
    dataUpdatedAt,
    isError,
    isFetching,
    error,
    refetch,
  } = useQuery(myRecordQuery(ids.clubId, ids.gameId));
  // The game screen's copy may be older than a manager's entries, which a save would then undo.
  const [cachedAt] = useState(dataUpdatedAt);
  // Whoever is taken off the lanes meanwhile keeps the form, and with it what was typed.
  const [shown, setShown] = useState<MyGameRecord>();
  if (record && record !== shown && dataUpdatedAt !== cachedAt) setShown(record);

  if (dataUpdatedAt === cachedAt) {
    return isError && !isFetching ? (
      <FailedNotice error={error} onRetry={() => void refetch()} />
    ) : (
      <SlowLoading />
    );
  }
  if (!shown) return <ListNotice kind="empty">배정된 레인이 없습니다.</ListNotice>;
  return <ScoreForm ids={ids} record={shown} refetch={refetch} />;
}

interface ScoreFormProps {
  ids: GameIds;
  record: MyGameRecord;
  refetch: () => Promise<unknown>;
}

function ScoreForm({ ids, record, refetch }: ScoreFormProps) {
  const list = useRef<ScrollView>(null);
  const inputs = useRef<(TextInput | null)[]>([]);
  const { data: policy } = useQuery(handicapPolicyQuery(ids.clubId));
  const inclusion = inclusionOf(record, policy);
  const stored = record.records ?? [];
  // Others may enter scores meanwhile: only what this member has changed lies over the server's cells.
  const [scores, setScores] = useState<OwnScores>({ edits: {} });
  const cells = mergeCells(stored, scores.edits);
  const save = useSaveMyRecord(ids, (change) => setScores((held) => ({ ...held, ...change })));

  const setRecords = (change: (cells: ScoreCell[]) => ScoreCell[]) =>
    setScores((held) => ({
      edits: editCells(stored, held.edits, change),
      inclusion: held.inclusion ?? inclusion,
    }));

  const scrollTo = (index: number) =>
    list.current?.scrollTo({ y: vw(index * SCROLL_STEP), animated: true });

  function onFocusInput(index: number) {
    inputs.current[index]?.focus();
    // By then the keyboard has begun to make room.
    setTimeout(() => scrollTo(index), 100);
  }

  function onChangeScore(gameNumber: number, text: string) {
    setRecords((cells) => changeCell(cells, gameNumber, () => ({ score: scoreOf(text) })));
    if (text.length !== 3) return;
    inputs.current[gameNumber]?.focus();
    scrollTo(gameNumber);
  }

  function onRefresh() {
    // A save under way may fail, and what is typed from now on stays.
    if (!save.isPending) setScores({ edits: {} });
    return refetch();
  }

  function submit() {
    void haptics.notification("success");
    save.mutate(scores, { onSuccess: () => goBack() });
    setScores((held) => ({ ...held, edits: asSent(held.edits) }));
  }

  return (
    <AboveKeyboard>
      <ScrollView
        ref={list}
        keyboardShouldPersistTaps="handled"
        refreshControl={<RefreshControl onRefresh={onRefresh} minRefreshTime={1000} />}
        contentContainerStyle={classes("px-30 pb-40 gap-12")}
      >
        <HandicapNotice clubId={ids.clubId} inclusion={inclusion} />
        {cells.map((cell, index) => (
          <RecordInputCard
            key={cell.gameNumber}
            ref={(input) => void (inputs.current[index] = input)}
            index={index}
            record={cell}
            editable={!save.isPending}
            onChangeScore={onChangeScore}
            setRecords={setRecords}
            onFocusInput={onFocusInput}
          />
        ))}
      </ScrollView>
      <RecordPanel record={record} cells={cells} isSaving={save.isPending} onSave={submit} />
    </AboveKeyboard>
  );
}
