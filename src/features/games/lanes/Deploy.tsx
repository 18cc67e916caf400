/*
 * Lets the user arrange a game's bowlers on lanes and save the result. The plan lives in local
 * state: a parent fills it through the ref, the lane blocks and dialogs replace it with changed
 * copies, and submitting checks it before sending its seats. Guests are the exception, being saved
 * from their own dialog and then merged into the plan. Alongside the plan, savedPlaces keeps track
 * of the places stored earlier, so both must be updated together.
 */
import { type Ref, useImperativeHandle, useRef, useState } from "react";
import { ScrollView, View } from "react-native";

import { haptics } from "@/core/haptics";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { gameIds } from "@/features/meetups/queries";
import { AddMemberModal } from "@/features/meetups/shared/lineup/AddMemberModal";
import type { GuestChanges } from "@/features/meetups/shared/lineup/types";
import { useSavedPlaces } from "@/features/meetups/shared/lineup/useSavedPlaces";
import { SaveBar } from "@/features/meetups/shared/SaveBar";
import { Base } from "@/ui/Base";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import type { GameIds } from "../types";
import { invalidateAttendance } from "../waiting/queries";
import { EditLanes } from "./EditLanes";
import { LaneBlock } from "./LaneBlock";
import {
  addBowlers,
  applyGuests,
  emptyPlan,
  laneNumbers,
  lanePlaces,
  planError,
  planOf,
  seatsOf,
  setLanesInUse,
  typeText,
} from "./plan";
import { fetchBowlers, useSaveLanes } from "./queries";
import type { LanePlan, PlanSource } from "./types";

export interface DeployHandle {
  /** Replaces the plan. It rejects, and changes nothing, when the waiting list cannot be read. */
  setData(...source: PlanSource): Promise<void>;
}

interface DeployProps extends GameIds {
  ref: Ref<DeployHandle>;
  /** The plan has been saved. */
  deployed: (lanes: LanePlan["lanes"]) => void;
}

/** The editor of a lane plan. Nothing but its guests reaches the server before "배치 완료". */
export function Deploy({ ref, clubId, gameId, deployed }: DeployProps) {
  const ids = { clubId, gameId };
  const [plan, setPlan] = useState(emptyPlan);
  /** The lane that the open dialog is about. */
  const [lane, setLane] = useState(0);
  const [refusal, setRefusal] = useState("");
  const addMemberModal = useRef<SwitchingModalHandle>(null);
  const removeLaneModal = useRef<SwitchingModalHandle>(null);
  const refusalModal = useRef<SwitchingModalHandle>(null);
  const savedPlaces = useSavedPlaces();
  const save = useSaveLanes(ids, savedPlaces);

  // Without a dependency list the handle is rebuilt on each render, so setData works with the
  // current ids and savedPlaces.
  useImperativeHandle(ref, () => ({
    async setData(...source) {
      // The bowlers are awaited before any state is set, which is why a failed read leaves both
      // the plan and the saved places untouched.
      setPlan(planOf(source, await fetchBowlers(ids)));
      const [list, type] = source;
      // Only a plan without a type was saved before.
      savedPlaces.open(type ? [] : lanePlaces(list));
    },
  }));

  // The one modal serves all lanes, so the lane must be set along with showing it; the title and
  // the adding of bowlers both read it.
  function visibleAddMemberModal(number: number) {
    setLane(number);
    addMemberModal.current?.setVisible(true);
  }

  function visibleRemoveLaneModal(number: number) {
    setLane(number);
    removeLaneModal.current?.setVisible(true);
  }

  // Works from the lane that the dialog was opened for. With lanes 3, 4 and 5 in use and 4 chosen,
  // others is 3 and 5, and the plan is rebuilt for those two.
  function removeLane() {
    const others = laneNumbers(plan).filter((other) => other !== lane);
    setPlan(setLanesInUse(plan, others));
    removeLaneModal.current?.setVisible(false);
    flash("레인이 삭제되었습니다.");
  }

  // Runs after guests were saved from the dialog. Removed ones are dropped from the saved places
  // as well as from the plan, or the two would disagree at the next save.
  function updatedGuests(changes: GuestChanges) {
    savedPlaces.forget(changes.removed);
    // Applied to the newest plan and not to the one this function was created with, so changes
    // made in the meantime survive.
    setPlan((present) => applyGuests(present, changes));
    // The attendance lists are refreshed right away, because the guests are already stored even if
    // the plan itself is never saved.
    invalidateAttendance(ids);
    flash("저장되었습니다.");
  }

  // Sends the plan only if planError finds nothing; otherwise its message is shown in a dialog and
  // the plan stays open for editing. On success the parent receives the lanes as they were when
  // the button was pressed, since plan is the value of that render.
  function submit() {
    void haptics.impact("light");
    const error = planError(plan);
    if (!error) return save.mutate(seatsOf(plan), { onSuccess: () => deployed(plan.lanes) });
    setRefusal(error);
    refusalModal.current?.setVisible(true);
  }

  // Object.entries turns the lane numbers into strings, hence the Number below, and lists integer
  // keys in ascending order: lane 3 is drawn before lane 12, whichever was added first.
  return (
    <>
      <ScrollView style={classes("flex bg-slate50")} contentContainerStyle={classes("p-24 gap-20")}>
        {plan.type && (
          <Base size={34} isBold style={classes("mt-6 mx-6")}>
            {typeText[plan.type]}
          </Base>
        )}
        <View style={classes("flex-row align-center pl-84")}>
          <Base isBold color={palette.blue} style={classes("w-80 text-center")}>
            레인
          </Base>
          <Base isBold color={palette.red} style={classes("ml-16 w-120 text-center")}>
            기준에버
          </Base>
          <EditLanes plan={plan} onChange={setPlan} />
        </View>
        {Object.entries(plan.lanes).map(([number, seats]) => (
          <LaneBlock
            key={number}
            lane={Number(number)}
            seats={seats}
            setPlan={setPlan}
            onAdd={visibleAddMemberModal}
            onRemove={visibleRemoveLaneModal}
          />
        ))}
      </ScrollView>
      <SaveBar text="배치 완료" isSubmitting={save.isPending} submit={submit} />
      <AddMemberModal
        {...gameIds(clubId, gameId)}
        modal={addMemberModal}
        title={`${lane}레인 선수 추가`}
        waits={plan.waits}
        placed={seatsOf(plan)}
        onAdd={(picked) => setPlan(addBowlers(plan, lane, picked, gameId))}
        onGuestsSaved={updatedGuests}
      />
      <AcceptModal
        ref={removeLaneModal}
        theme={palette.red}
        withLogoMessage={`${lane}레인을 삭제하시겠습니까?`}
        accept={removeLane}
      />
      <AcceptModal ref={refusalModal} cancelable={false} withLogoMessage={refusal} />
    </>
  );
}
