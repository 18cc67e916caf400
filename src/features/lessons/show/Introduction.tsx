/*
 * Draws the top card of a lesson page: the cover, then the teacher, the centre, the lowest price,
 * the title and the description. It only reads the lesson, and presses go to the shared
 * `openTeacher` and `openCenter`.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { getLessonImage } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";
import { Touch } from "@/ui/Touch";

import { openCenter, openTeacher } from "../shared/LessonDialog";
import { TeacherPicture } from "../shared/TeacherPicture";
import type { Lesson } from "../types";

/**
 * The cover is requested at 640 by 360 and drawn at 720 by 405, both 16:9, so nothing is cut or
 * padded. The name's touch area grows upwards and the centre's downwards, which keeps the two
 * stacked links from claiming each other's presses.
 */
export function Introduction({ lesson }: { lesson: Lesson }) {
  // A `minPerPrice` of 0 or null hides the price. The double negation below matters, since a bare
  // 0 would be rendered as a text outside any text component.
  const { coverPath, minPerPrice } = lesson;
  return (
    <View style={classes("rounded-24 bg-white overflow-hidden")}>
      <Picture
        isUrgent
        fit="contain"
        source={coverPath && getLessonImage({ path: coverPath, w: 640, h: 360 })}
        style={classes("w-720 h-405")}
      />
      <View style={classes("p-30 gap-24")}>
        <View style={classes("flex-row align-center gap-16")}>
          <Touch aria-label="강사 프로필" onPress={() => openTeacher(lesson)}>
            <TeacherPicture path={lesson.teacherAvatar} size={88} pixels={80} />
          </Touch>
          <View style={classes("flex")}>
            <Touch hitSlop={{ top: 12 }} onPress={() => openTeacher(lesson)}>
              <Base size={28} isBold>
                {lesson.teacherName} 강사
              </Base>
            </Touch>
            <Touch hitSlop={{ bottom: 12 }} onPress={() => openCenter(lesson)}>
              <Base color={palette.stone700}>{lesson.center}</Base>
            </Touch>
          </View>
          {!!minPerPrice && (
            <Base size={28} isBold color={palette.blue}>
              회당 {KrCurrency(minPerPrice)} 원 ~
            </Base>
          )}
        </View>
        <Base size={38} isBold role="heading">
          {lesson.title}
        </Base>
        <Base size={26} color={palette.dark100} style={classes("lh-42")}>
          {lesson.description}
        </Base>
      </View>
    </View>
  );
}
