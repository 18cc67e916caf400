/*
 * Stacks a teacher's picture, name and title in a narrow centred column, without any press
 * handling.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import type { LessonTeacher } from "../types";
import { TeacherPicture } from "./TeacherPicture";

interface TeacherPortraitProps {
  /**
   * Narrowed to the two fields that are read, so any object with a name and an avatar will do.
   */
  lesson: Pick<LessonTeacher, "teacherName" | "teacherAvatar">;
  pixels: number;
}

/** The left column of a card. */
export function TeacherPortrait({ lesson, pixels }: TeacherPortraitProps) {
  return (
    <View style={classes("w-140 align-center")}>
      <TeacherPicture path={lesson.teacherAvatar} size={128} pixels={pixels} />
      <Base size={26} isBold numberOfLines={2} style={classes("mt-10 text-center")}>
        {lesson.teacherName}
      </Base>
      <Base size={22} color={palette.stone700}>
        강사님
      </Base>
    </View>
  );
}
