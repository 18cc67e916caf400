/*
 * Edits what a practice has besides its games: the day, the centre and the memo. The day and the
 * centre are only read from the form here. Their changes go through `entry`, or through the centre
 * picker's screen, because the lane search depends on them too. The memo touches nothing else, so
 * it is bound to the form directly.
 */
import { useState } from "react";
import { type Control, useController, useWatch } from "react-hook-form";
import { View } from "react-native";

import { now } from "@/core/clock";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { openCenterPicker } from "@/features/centers/shared/centerPicker";
import { Base } from "@/ui/Base";
import { DateTimePickerModal } from "@/ui/fields/DateTimePickerModal";
import { DefaultField } from "@/ui/fields/DefaultField";
import { CircledCross } from "@/ui/icons/drawings";
import { ScaleButton } from "@/ui/ScaleButton";
import { Touch } from "@/ui/Touch";

import { dayText, longestMemo, type PracticeFields } from "./form";
import type { GameEntry } from "./useGameEntry";

interface OutingFieldsProps {
  control: Control<PracticeFields>;
  entry: GameEntry;
  /**
   * Absent for a new practice. It decides which screen the centre picker returns to.
   */
  pgr_seq?: number;
}

/** The date, the centre and the memo. */
export function OutingFields({ control, entry, pgr_seq }: OutingFieldsProps) {
  // Only the open state is local; the chosen day goes to the form through `entry`.
  const [isDateOpen, setDateOpen] = useState(false);
  // An unset centre is "", which shows the grey prompt and hides the button that clears it.
  const [day, centerName] = useWatch({ control, name: ["game_date", "center_name"] });
  // The field accepts one character more than the rule allows. The 201st can thus be typed and
  // makes the form invalid, where a cut at 200 would drop it silently.
  const memo = useController({
    control,
    name: "memo",
    rules: { maxLength: { value: longestMemo, message: "메모가 200자보다 많습니다." } },
  });

  // The choice isn't returned from this call. The picker navigates to the named route, whose
  // `center` param carries it back into the form; `pgr_seq` goes along so that an edit finds its
  // record again.
  function chooseCenter() {
    openCenterPicker({
      navigate: pgr_seq ? "PracticesEdit" : "PracticesCreate",
      params: { pgr_seq },
      noCreate: true,
    });
  }

  return (
    <View style={classes("bg-white px-30 pb-24")}>
      <View style={classes("flex-row gap-20")}>
        <ScaleButton
          scale={0.98}
          aria-label={`날짜 ${day}`}
          onPress={() => setDateOpen(true)}
          style={classes("w-210 h-100 px-10 justify-center border-bottom-2 border-gray100")}
        >
          <Base size={30} isBold>
            {day}
          </Base>
        </ScaleButton>
        <View style={classes("flex")}>
          <ScaleButton
            scale={0.98}
            aria-label={centerName ? `볼링장 ${centerName}` : undefined}
            onPress={chooseCenter}
            style={classes("h-100 pl-10 pr-70 justify-center border-bottom-2 border-gray100")}
          >
            <Base
              size={28}
              isBold={centerName !== ""}
              numberOfLines={1}
              color={centerName ? palette.black : palette.gray200}
            >
              {centerName || "볼링장을 선택해주세요."}
            </Base>
          </ScaleButton>
          {centerName !== "" && (
            <Touch
              aria-label="볼링장 지우기"
              hitSlop={vw(20)}
              onPress={entry.clearCenter}
              style={classes("position-absolute right-10 top-30")}
            >
              <CircledCross size={vw(40)} color={palette.gray600} />
            </Touch>
          )}
        </View>
      </View>

      <DefaultField
        multiline
        height={120}
        maxLength={longestMemo + 1}
        placeholder="메모를 입력해주세요.(200자)"
        returnKeyType="default"
        value={memo.field.value}
        onChangeText={memo.field.onChange}
        style={classes("px-10 pt-24 pb-10")}
      />

      <DateTimePickerModal
        value={day}
        isVisible={isDateOpen}
        maximumDate={now()}
        onCancel={() => setDateOpen(false)}
        onConfirm={(date) => {
          // Closes the modal first, so it is gone whatever the change of date sets off.
          setDateOpen(false);
          // The form keeps days as "YYYY-MM-DD" text; the time of the picked date is dropped.
          entry.changeDate(dayText(date));
        }}
      />
    </View>
  );
}
