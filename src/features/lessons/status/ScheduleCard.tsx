/*
 * Draws one scheduled lesson in one of three states. A completed one is a short row with a badge,
 * and returns early. The others share a full panel, where `confirm` switches the heading, the hint
 * and the accept button. The card changes nothing itself: its buttons call the handlers it was
 * given, and the parent passes new data down.
 */
import dayjs from "dayjs";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { LessonButton } from "../shared/LessonButton";
import { Panel, Rule } from "../shared/Panel";
import { greetingOf } from "./rules";
import type { LessonSchedule } from "./types";

interface ScheduleCardProps {
  schedule: LessonSchedule;
  /**
   * Counted from 0; the card shows it plus one, so index 0 reads "1회차".
   */
  index: number;
  lessonCount: number;
  /**
   * Called by the accept button, which is there only until the date is confirmed.
   */
  onConfirm: () => void;
  /** Absent while the lesson can't be completed. */
  onComplete?: () => void;
}

/** One lesson: to accept, accepted or done. */
export function ScheduleCard(props: ScheduleCardProps) {
  const { schedule, index, lessonCount, onConfirm, onComplete } = props;
  // `complete` is looked at first, so a completed lesson gets the short row whatever `confirm`
  // says.
  const { date, confirm, complete, toStudent } = schedule;
  // Built once, because the short row and the full panel both show it.
  const numberLine = (
    <Base size={26} wordBreak>
      <Base size={26} isBold>{`[ ${index + 1}회차 ]`}</Base>
      {dayjs(date).format("  YYYY. MM. DD. HH시 mm분")}
      {complete && (
        <Base size={26} isBold color={palette.red}>
          {" ✓"}
        </Base>
      )}
    </Base>
  );

  if (complete) {
    return (
      <Panel look="flex-row align-center justify-between">
        {numberLine}
        <View style={classes("px-18 py-8 rounded-8 bg-gray100")}>
          <Base size={22} isBold color={palette.stone700}>
            완료
          </Base>
        </View>
      </Panel>
    );
  }

  // The greeting and the line appear only after the date is confirmed; before that a fixed request
  // to check the date stands in the heading. `isLast` only enlarges the line, from 26 to 32. The
  // "레슨완료" button depends on `onComplete` alone, so the rule for it stays with the parent.
  const { greeting, line, isLast } = greetingOf(index, lessonCount);
  return (
    <Panel>
      <View style={classes("flex-row align-center gap-12 nh-68")}>
        <Base size={28} isBold wordBreak>
          {confirm ? greeting : "강의 일정을 확인해주세요!"}
        </Base>
        {!confirm && (
          <View style={classes("px-8 py-2 rounded-6 border-2 border-red")}>
            <Base size={18} isBold color={palette.red}>
              Check
            </Base>
          </View>
        )}
        <View style={classes("ml-auto")}>
          {!confirm && <LessonButton isSmall look="light" text="일정수락" onPress={onConfirm} />}
          {onComplete && <LessonButton isSmall text="레슨완료" onPress={onComplete} />}
        </View>
      </View>
      <Rule />
      {numberLine}
      {confirm && line ? (
        <Base size={isLast ? 32 : 26} isBold color={palette.blue}>
          {line}
        </Base>
      ) : null}
      {toStudent ? (
        <View style={classes("gap-12")}>
          <Base isBold>📢 강사님 전달 메시지</Base>
          <View style={classes("p-20 rounded-12 border-2 border-slate100")}>
            <Base color={palette.dark100} style={classes("lh-36")}>
              {toStudent}
            </Base>
          </View>
        </View>
      ) : null}
      <Base size={22} color={palette.red}>
        {confirm
          ? "레슨이 끝난 후 레슨완료 버튼을 눌러주세요"
          : "레슨전에 미리 일정을 확인 후 수락해주세요"}
      </Base>
    </Panel>
  );
}
