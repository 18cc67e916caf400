/*
 * The form for both making and editing a meetup. Its fields live in one values object that starts
 * from `data`; typing, the latest game and a picked centre all merge their changes into it. Errors
 * are worked out from it on every render and decide whether a save is sent. After a save the user
 * is taken to the meetup's own screens.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { replace, returnTo } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { openCenterPicker, usePickedCenter } from "@/features/centers/shared/centerPicker";
import type { PickedCenter } from "@/features/centers/types";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { SubmitButton } from "@/ui/fields/SubmitButton";

import { useRecentGame } from "../queries";
import { DetailsField, FormHead, PushSwitch, ScheduleFields } from "../shared/GameFields";
import {
  centerValues,
  isValid,
  recentValues,
  scheduleErrors,
  type GameValues,
} from "../shared/gameForm";
import { useSaveMeetup } from "./queries";

interface MeetupFormProps {
  edit?: boolean;
  /**
   * Both the first values of the form and what the save measures edits against, so it has to be
   * the record as it was opened.
   */
  data: GameValues;
  center?: PickedCenter;
}

export function MeetupForm({ edit = false, data, center }: MeetupFormProps) {
  const { club_idx, game_idx } = data;
  const { bottom } = useSafeAreaInsets();
  const [values, setValues] = useState(data);
  // Turns true at the first attempt, also when errors stop it, and goes to the schedule fields
  // together with those errors.
  const [isSubmitted, setIsSubmitted] = useState(false);
  const recent = useRecentGame({ game_type: 2, club_idx });
  const saving = useSaveMeetup(data);

  // Merges into the newest values, so changes made one after another do not undo each other.
  const change = (changes: Partial<GameValues>) => setValues((old) => ({ ...old, ...changes }));
  usePickedCenter(center, (picked) => change(centerValues(picked)));
  const errors = scheduleErrors(values, "볼링장을 선택해주세요.");
  const canSave = isValid(errors);

  // When the club has no earlier game to give, the form stays as it is.
  const loadRecent = () =>
    recent.mutate(undefined, { onSuccess: (game) => game && change(recentValues(game)) });

  // The choice does not come back from this call but through `center`, once the picker has led
  // back to the named route.
  const pickCenter = () =>
    openCenterPicker({
      navigate: edit ? "MeetupNavigation" : "MeetupCreate",
      params: { club_idx, game_idx },
    });

  function save() {
    setIsSubmitted(true);
    if (!canSave) return;
    saving.mutate(values, {
      onSuccess(saved) {
        // A new meetup has no id in `data`, so the id is taken from the result.
        const ids = { club_idx, game_idx: saved.game_idx };
        if (edit) returnTo(["MeetupNavigation", "Show"], { ...ids, updated: true });
        else replace("MeetupNavigation", ids);
      },
    });
  }

  // The bottom inset is added to the height and again as padding, so an inset of 34 makes the bar
  // taller while the label stays above it.
  const button = (
    <SubmitButton
      submit={save}
      isValid={canSave}
      isSubmitting={saving.isPending}
      validColors={palette.blue}
      invalidColors={palette.gray100}
      style={[classes("border-none"), { height: vw(110) + bottom }]}
      buttonStyle={{ paddingBottom: bottom }}
    >
      <Base size={30} isBold color={canSave ? palette.white : palette.gray200}>
        만들기
      </Base>
    </SubmitButton>
  );

  return (
    <FormPage footer={button} contentContainerStyle={classes("p-40 gap-24")}>
      <FormHead kind="벙개" onLoad={loadRecent} />
      <Base color={palette.red}>벙개 기록은 개인 연습기록 및 전체 기록에 포함됩니다.</Base>
      <ScheduleFields
        {...{ values, errors, isSubmitted }}
        centerPlaceholder="볼링장 선택"
        onChange={change}
        onPickCenter={pickCenter}
      />
      <View style={classes("h-88 justify-center border-bottom-2 border-gray100")}>
        <Base size={30} isBold>
          {values.club_nick_name}
        </Base>
      </View>
      <DetailsField values={values} onChange={change} placeholder="(선택)상세 안내" />
      <PushSwitch values={values} onChange={change} />
    </FormPage>
  );
}
