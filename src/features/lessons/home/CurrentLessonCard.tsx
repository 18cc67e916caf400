/*
 * Draws one running lesson as a card with its next date, centre, weekdays and progress. Everything
 * comes from the lesson passed in, so nothing is fetched here. A press opens the Status screen,
 * which receives only the classRegistId.
 */
import dayjs from "dayjs";
import { Pressable, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { Badge } from "../shared/Badge";
import { TeacherPortrait } from "../shared/TeacherPortrait";
import type { CurrentLesson } from "../types";
import { getWeekDaysString } from "../weekdays";

export function CurrentLessonCard({ lesson }: { lesson: CurrentLesson }) {
  const { classRegistId, nextLessonDate, lessonCount } = lesson;
  // A missing count reads as 0, so a course of 10 starts at "0 / 10회". At 10 or more the 완료 badge
  // joins it.
  const done = lesson.completeScheduleCount ?? 0;
  const days = getWeekDaysString(lesson.week);

  // Without a lessonCount the progress row is left out. The `!!` matters there: a bare 0 would be
  // rendered as text outside a Text element, which React Native rejects.
  return (
    <Pressable
      role="button"
      style={classes("flex-row align-center gap-28")}
      onPress={() => navigate(["LessonNavigator", "Status"], { classRegistId })}
    >
      <TeacherPortrait lesson={lesson} pixels={160} />
      <View style={classes("flex gap-10")}>
        <View>
          <Base color={palette.stone700}>다음 레슨일</Base>
          <Base size={28} isBold color={nextLessonDate ? palette.black : palette.red}>
            {nextLessonDate
              ? dayjs(nextLessonDate).format("MM월 DD일(dd) A HH시mm분")
              : "예정된 레슨이 없습니다."}
          </Base>
        </View>
        <View style={classes("flex-row flex-wrap align-center gap-10")}>
          <Base wordBreak>{lesson.centerName}</Base>
          {days !== "" && <Badge>{days}</Badge>}
        </View>
        {!!lessonCount && (
          <View style={classes("flex-row align-center gap-10")}>
            <Base color={palette.stone700}>진행률</Base>
            <Base size={26} isBold color={palette.blue}>
              {done} / {lessonCount}회
            </Base>
            {done >= lessonCount && <Badge>완료</Badge>}
          </View>
        )}
      </View>
    </Pressable>
  );
}
