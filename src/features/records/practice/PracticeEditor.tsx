/*
 * Holds the form of one practice and joins its parts: the outing fields, the tabs, the typed or
 * lane games and the save button. `useGameEntry` works on the same form object and decides the
 * mode, so the parts agree through the form and `entry` rather than with each other. Stored lane
 * games, a proposed centre and a picked centre each enter through an effect. A save builds the
 * body for the current mode, and only its success leaves the screen.
 */
import { useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent } from "react";
import { useForm } from "react-hook-form";
import { View } from "react-native";

import { haptics } from "@/core/haptics";
import { goBack, navigate } from "@/core/navigation/navigate";
import { useUser } from "@/core/session/useAuth";
import { reviewAsync } from "@/core/store/slices/review";
import { modalShow } from "@/core/store/slices/soloMissionModal";
import { useAppDispatch } from "@/core/store/store";
import { classes } from "@/core/styles";
import { usePickedCenter } from "@/features/centers/shared/centerPicker";
import type { CenterSummary } from "@/features/centers/types";
import { FormPage } from "@/ui/fields/FormPage";

import { latestRecordsQuery } from "../queries";
import { EntryTabs } from "./EntryTabs";
import { lanePractice, type PracticeFields, typedPractice } from "./form";
import { GameGrid } from "./GameGrid";
import { LaneGames } from "./LaneGames";
import { LaneNotice } from "./LaneNotice";
import { OutingFields } from "./OutingFields";
import { centerProposalQuery, useSavePractice } from "./queries";
import { SaveButton } from "./SaveButton";
import { useGameEntry } from "./useGameEntry";

interface PracticeEditorProps {
  initial: PracticeFields;
  /** The record to update; absent for a new one. */
  pgr_seq?: number;
  /** The centre that the picker handed back. */
  center?: CenterSummary;
  /** "soloRegist": the screen that opened the form waits for the new record. */
  from?: "soloRegist";
}

/** The fields of a practice, and their saving. */
export function PracticeEditor({ initial, pgr_seq, center, from }: PracticeEditorProps) {
  // Tested against undefined, so any number passed in counts as a stored record.
  const isNew = pgr_seq === undefined;
  const dispatch = useAppDispatch();
  // `initial` is read on the first render only. A stored record must therefore be loaded before
  // this component mounts.
  const form = useForm<PracticeFields>({ defaultValues: initial, mode: "onChange" });
  const entry = useGameEntry(form);
  const saving = useSavePractice(pgr_seq);
  // Asked for only when nothing else decides the centre: an edit has its own, and a picked one
  // takes precedence.
  const { data: proposal } = useQuery({ ...centerProposalQuery(), enabled: isNew && !center });
  // After silence, `lookForPractice` tells the new record from these.
  const memberId = Number(useUser()?.member_idx);
  useQuery({ ...latestRecordsQuery(memberId, { type: "practice" }), enabled: isNew });

  // As an effect event it sees the latest `entry` without being a dependency; otherwise each
  // render could run the effect again.
  const restoreSearch = useEffectEvent(entry.restoreSearch);
  // A record with lane games starts from its stored search; one with typed games has nothing to
  // restore.
  const hasStoredLaneGames = initial.lpsData.length > 0;
  useEffect(() => {
    if (hasStoredLaneGames) restoreSearch();
  }, [hasStoredLaneGames]);

  const applyProposal = useEffectEvent(entry.applyProposal);
  useEffect(() => {
    // The proposal arrives after the first render, so this waits for the data and runs again only
    // if that changes.
    if (isNew && proposal) applyProposal(proposal);
  }, [isNew, proposal]);

  usePickedCenter(center, entry.changeCenter);

  function leaveAfterSave() {
    void haptics.notification("success");
    if (isNew) dispatch(reviewAsync.request({ condition: "countRecordPractice" }));
    // The waiting screen lies below this one in the stack, so it goes back and skips both the main
    // screen and the modal.
    if (from === "soloRegist") return goBack();
    navigate("Main");
    if (isNew) dispatch(modalShow());
  }

  function save() {
    // Read at the press, so the body holds the latest input without this component watching every
    // field.
    const fields = form.getValues();
    const practice = entry.mode === "lps" ? lanePractice(fields, isNew) : typedPractice(fields);
    saving.mutate(practice, { onSuccess: leaveAfterSave });
  }

  return (
    <>
      <FormPage
        style={classes("flex bg-slate50")}
        contentContainerStyle={classes("pb-60")}
        footer={
          <SaveButton
            control={form.control}
            mode={entry.mode}
            isSaving={saving.isPending}
            onPress={save}
          />
        }
      >
        <OutingFields control={form.control} entry={entry} pgr_seq={pgr_seq} />
        <EntryTabs entry={entry} />
        <View style={classes("px-30")}>
          {entry.mode === "lps" ? (
            <LaneGames form={form} entry={entry} />
          ) : (
            <GameGrid form={form} onFocus={entry.switchToManual} />
          )}
        </View>
      </FormPage>
      {entry.notice && (
        <LaneNotice
          kind={entry.notice}
          centerName={form.getValues("center_name")}
          onClosed={entry.closeNotice}
        />
      )}
    </>
  );
}
