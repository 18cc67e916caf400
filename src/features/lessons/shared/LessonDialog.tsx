/*
 * Builds the common frame of dialogs about a lesson: a layer with a title, links to the teacher
 * and the centre, and whatever children the particular dialog adds. The owner controls visibility,
 * and the dialog can only ask to be closed through onCancel. The box may shrink and scrolls
 * inside, so long content does not run off the screen.
 */
import type { ReactNode } from "react";
import { Pressable, ScrollView, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ModalLayer } from "@/ui/modals/ModalLayer";

import type { LessonTeacher } from "../types";
import { TeacherPicture } from "./TeacherPicture";

export interface LessonDialogProps {
  lesson: LessonTeacher & { center: string };
  visible: boolean;
  /**
   * Runs on going back, on a press beside the dialog and before either link is followed, so it has
   * to hide the dialog and should do nothing that suits just one of these.
   */
  onCancel: () => void;
}

/**
 * The route gets the id as a string, whatever form it has in the lesson.
 */
export const openTeacher = ({ teacherTovrinId }: LessonTeacher) =>
  navigate("MembersShow", { member_idx: String(teacherTovrinId) });

export const openCenter = ({ centerId }: LessonTeacher) =>
  navigate("CentersNavigation", { center_idx: String(centerId) });

/** A dialog about a lesson: under its title it says who teaches and where, and leads to both. */
export function LessonDialog(
  props: LessonDialogProps & { title: string; titleColor?: string; children: ReactNode },
) {
  const { lesson, visible, onCancel, title, titleColor, children } = props;

  // Takes either opener, since both need nothing but the lesson. The dialog is cancelled first
  // because visible belongs to the owner: without that call, following a link would leave it set
  // to open.
  function leaveFor(open: typeof openTeacher) {
    onCancel();
    open(lesson);
  }

  return (
    <ModalLayer
      isVisible={visible}
      entrance="rise"
      avoidKeyboard
      label={title}
      style={classes("flex-center")}
      onBack={onCancel}
      onBackdropPress={onCancel}
    >
      <View style={classes("w-640 my-80 flex-shrink rounded-32 bg-white overflow-hidden")}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={classes("p-40 gap-24")}
        >
          <Base size={34} isBold color={titleColor} role="heading">
            {title}
          </Base>
          <View style={classes("px-24 py-12 rounded-20 bg-sky100")}>
            <Pressable
              role="link"
              style={classes("flex-row align-center gap-16 py-8")}
              onPress={() => leaveFor(openTeacher)}
            >
              <TeacherPicture path={lesson.teacherAvatar} size={64} pixels={64} />
              <Named name={`${lesson.teacherName} `} rest="강사님과" />
            </Pressable>
            <Pressable
              role="link"
              style={classes("flex-row align-center gap-16 py-12")}
              onPress={() => leaveFor(openCenter)}
            >
              <Base size={36} aria-hidden style={classes("w-64 text-center")}>
                🎳
              </Base>
              <Named name={lesson.center} rest="에서 진행해요" />
            </Pressable>
          </View>
          {children}
        </ScrollView>
      </View>
    </ModalLayer>
  );
}

/**
 * Nested texts flow and wrap as one sentence. Nothing is put between the two parts, so the
 * teacher's name comes with its own trailing space, while the centre's name is joined directly to
 * the particle after it.
 */
function Named({ name, rest }: { name: string; rest: string }) {
  return (
    <Base size={28} wordBreak>
      <Base size={28} isBold color={palette.blue}>
        {name}
      </Base>
      {rest}
    </Base>
  );
}
