/*
 * Shows a registration with its teacher, its price and a card for each scheduled lesson, and lets
 * the student accept dates and complete lessons. A card's button only records an index and a step
 * in `dialog`, which makes the matching modal visible. Accepting there closes it and runs that
 * step's mutation, which rewrites the cached status this page reads. The functions from `rules`
 * decide when completing is offered and which closing panels appear.
 */
import { useRoute, type RouteProp } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { parseId, type Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { Touch } from "@/ui/Touch";

import type { LessonRoutes } from "../routes";
import { openCenter, openTeacher } from "../shared/LessonDialog";
import { Panel, PanelPage, Rule } from "../shared/Panel";
import { PendingPage } from "../shared/PendingPage";
import { TeacherLine } from "../shared/TeacherLine";
import { LessonCompleteModal, LessonConfirmModal } from "./dialogs";
import { statusQuery, useScheduleStep } from "./queries";
import { canComplete, lacksNextLesson, showsClosing } from "./rules";
import { ScheduleCard } from "./ScheduleCard";

/**
 * Names the dialog to show as well as the mutation in `steps` that it runs.
 */
type Step = "confirm" | "complete";

/** A paid registration, lesson by lesson. */
export default function Status() {
  // The rule for "레슨완료" reads the clock at every drawing.
  "use no memo";
  const route = useRoute<RouteProp<LessonRoutes, "Status">>();
  // May be undefined when the route has no usable id; the query is then disabled and the page
  // stays blank.
  const classRegistId = parseId(route.params?.classRegistId);
  const query = useQuery(statusQuery(classRegistId));
  // Both hooks run at every drawing, ahead of the early return below, because React needs the same
  // hooks in the same order each time.
  const steps = {
    confirm: useScheduleStep(classRegistId, "confirm"),
    complete: useScheduleStep(classRegistId, "complete"),
  };
  // The index stays when a dialog closes, so that its text does while it fades.
  const [dialog, setDialog] = useState<{ index: number; step?: Step }>({ index: 0 });

  const lesson = query.data;
  // Tests the data and not the error, so a failed refetch leaves the loaded registration on the
  // screen.
  if (!lesson) return <PendingPage query={query} />;
  // `schedules` can be missing, hence the optional access further down.
  const { schedules, lessonCount } = lesson;

  // Drops only the step: `{ index: 2, step: "confirm" }` becomes `{ index: 2 }`, which hides both
  // dialogs while the text still reads "3회차".
  const close = () => setDialog({ index: dialog.index });
  // Both dialogs are drawn all the time with the same index, and differ in the step that makes
  // them visible. An index past the end gives an undefined schedule, for which they draw nothing.
  const dialogOf = (step: Step) => ({
    round: dialog.index + 1,
    schedule: schedules?.[dialog.index],
    visible: dialog.step === step,
    onCancel: close,
    // Closes first, so the result shows on the card and not in the dialog. `id` is the schedule's
    // own, not its index.
    onAccept(id: Id) {
      close();
      steps[step].mutate(id);
    },
  });

  // Cards are numbered by their place in the list, so the order of `schedules` is what the student
  // reads as the order of lessons. The panel for a lesson without a date takes the next number:
  // with two schedules it says "3회차".
  return (
    <PanelPage>
      <Touch onPress={() => navigate(["LessonNavigator", "Show"], { lesson })}>
        <Panel>
          <Base size={34} isBold>
            {lesson.title}
          </Base>
        </Panel>
      </Touch>
      <Panel look="flex-row align-center justify-between">
        <TeacherLine
          name={lesson.teacherName}
          avatar={lesson.teacherAvatar}
          pictureSize={200}
          suffix="강사"
          onPress={() => openTeacher(lesson)}
          center={{ name: lesson.centerName, onPress: () => openCenter(lesson) }}
        />
        <View style={classes("align-flex-end gap-4")}>
          <Base size={30} isBold>{`${KrCurrency(lesson.price)} 원`}</Base>
          <Base color={palette.gray200}>{`총 ${lessonCount} 회`}</Base>
        </View>
      </Panel>
      {schedules?.map((schedule, index) => (
        <ScheduleCard
          key={schedule.id}
          schedule={schedule}
          index={index}
          lessonCount={lessonCount}
          onConfirm={() => setDialog({ index, step: "confirm" })}
          onComplete={
            canComplete(schedules, index, now())
              ? () => setDialog({ index, step: "complete" })
              : undefined
          }
        />
      ))}
      {schedules && lacksNextLesson(schedules, lessonCount) && (
        <Panel>
          <View style={classes("flex-row gap-12")}>
            <Base size={26} isBold color={palette.gray200}>
              {`[ ${schedules.length + 1}회차 ]`}
            </Base>
            <Base size={26} color={palette.gray200}>
              등록된 일정이 없습니다.
            </Base>
          </View>
          <Rule />
          <Base size={26}>강사님께 일정 등록을 요청해주세요</Base>
        </Panel>
      )}
      {schedules && showsClosing(schedules, lessonCount) && (
        <Panel look="align-center">
          <Base size={30} isBold color={palette.blue}>
            레슨 완료
          </Base>
        </Panel>
      )}
      <LessonConfirmModal {...dialogOf("confirm")} />
      <LessonCompleteModal {...dialogOf("complete")} />
    </PanelPage>
  );
}
