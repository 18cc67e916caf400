/*
 * Asks the student to confirm a step for one scheduled lesson, either accepting its date or
 * marking it as done. Both exported dialogs are the same `ScheduleModal` with different texts, so
 * layout and behaviour are changed in one place. Neither holds state: visibility, the schedule and
 * both handlers come from the parent.
 */
import dayjs from "dayjs";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { ModalLayer } from "@/ui/modals/ModalLayer";

import { LessonButton } from "../shared/LessonButton";
import type { LessonSchedule } from "./types";

interface ScheduleModalProps {
  /** The lesson's number, from 1. */
  round: number;
  /**
   * Undefined when there is no lesson at the chosen index, as with an empty list at index 0.
   */
  schedule?: LessonSchedule;
  visible: boolean;
  /**
   * Gets the schedule's id. The dialog doesn't close itself afterwards, so the handler has to see
   * to it.
   */
  onAccept: (id: Id) => void;
  /**
   * Shared by the cancel button, the backdrop and the back action.
   */
  onCancel: () => void;
}

/**
 * What differs between the two dialogs; `dateForm` is a dayjs pattern.
 */
interface Texts {
  /**
   * Without it the box begins with the heading.
   */
  title?: string;
  heading: string;
  dateForm: string;
  question: string;
  acceptText: string;
}

function ScheduleModal(props: ScheduleModalProps & Texts) {
  const { schedule, visible, onAccept, onCancel, title, heading } = props;
  // The date and the id below are read from the schedule, so nothing can be drawn without one.
  if (!schedule) return null;
  return (
    <ModalLayer
      isVisible={visible}
      entrance="rise"
      label={heading}
      style={classes("flex-center")}
      onBack={onCancel}
      onBackdropPress={onCancel}
    >
      <View style={classes("w-640 p-40 gap-30 rounded-32 bg-white")}>
        {title ? (
          <Base size={30} isBold style={classes("text-center")}>
            {title}
          </Base>
        ) : null}
        <View style={classes("align-center gap-12 p-30 rounded-20 bg-sky100")}>
          <Base size={28} isBold>
            {heading}
          </Base>
          <Base size={36} isBold color={palette.blue}>
            {dayjs(schedule.date).format(props.dateForm)}
          </Base>
        </View>
        <Base size={28} style={classes("text-center")}>
          {props.question}
        </Base>
        <View style={classes("flex-row gap-16")}>
          <LessonButton fills look="red" text="취소" onPress={onCancel} />
          <LessonButton fills text={props.acceptText} onPress={() => onAccept(schedule.id)} />
        </View>
      </View>
    </ModalLayer>
  );
}

/**
 * The form includes the time, as in "03월 05일 14시 30분", since the hour is part of what is being
 * accepted.
 */
export function LessonConfirmModal(props: ScheduleModalProps) {
  return (
    <ScheduleModal
      {...props}
      title="🗓 강사님이 일정 확인을 요청했어요"
      heading={`[ ${props.round}회차 ] 레슨 일정`}
      dateForm="MM월 DD일 HH시 mm분"
      question="해당일에 일정을 수락하시겠습니까?"
      acceptText="일정수락"
    />
  );
}

/**
 * Shows the day alone, as in "03월 05일", and has no title.
 */
export function LessonCompleteModal(props: ScheduleModalProps) {
  return (
    <ScheduleModal
      {...props}
      heading={`[ ${props.round}회차 ] 레슨 완료  🎉`}
      dateForm="MM월 DD일"
      question="레슨을 모두 마치셨나요?"
      acceptText="레슨완료"
    />
  );
}
