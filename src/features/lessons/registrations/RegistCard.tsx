/*
 * Draws one registration with the step its `state` allows: cancelling under `request`, paying
 * under `accept`, the schedule under `paid`. The chat button does not depend on the state. The
 * card itself only remembers which dialog is open; cancelling and ordering are passed up to its
 * owner, and a new state comes back down through `regist`.
 */
import { useState } from "react";
import { View } from "react-native";
import Animated from "react-native-reanimated";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";

import { LessonButton } from "../shared/LessonButton";
import { openCenter, openTeacher } from "../shared/LessonDialog";
import { Panel, Rule } from "../shared/Panel";
import { RequestChatModal } from "../shared/RequestChatModal";
import { TeacherLine } from "../shared/TeacherLine";
import type { LessonRegistration } from "../types";
import { CancelRegistModal } from "./CancelRegistModal";
import { PackageLine } from "./PackageLine";

interface RegistCardProps {
  regist: LessonRegistration;
  onCancelRegist: (id: Id) => void;
  /**
   * Takes the whole registration, since an order also needs its names and price, where cancelling
   * needs just the id.
   */
  onOrderLesson: (regist: LessonRegistration) => void;
}

/**
 * Looked up by the server's state. One without an entry gives undefined, and the hint's bar is
 * then left out.
 */
const hints: Record<string, string | undefined> = {
  request: "신청한 레슨을 강사님이 확인중이에요",
  accept: "결제하기 버튼을 눌러 결제를 완료해주세요.",
  paid: "강사님과 일정 확인후 레슨을 시작해주세요.",
};

export function RegistCard({ regist, onCancelRegist, onOrderLesson }: RegistCardProps) {
  // One value for both dialogs, so they can't be open together; undefined means that neither is.
  const [dialog, setDialog] = useState<"chat" | "cancel">();
  const close = () => setDialog(undefined);
  const { id, state, teacherName, teacherAvatar, centerName } = regist;
  const hint = hints[state];

  return (
    <View testID={`regist-${id}`} style={classes("px-30 py-10")}>
      <Panel>
        <View style={classes("flex-row align-center justify-between gap-20")}>
          <TeacherLine
            name={teacherName}
            avatar={teacherAvatar}
            suffix="강사"
            onPress={() => openTeacher(regist)}
            center={{ name: centerName, onPress: () => openCenter(regist) }}
          />
          <LessonButton
            isSmall
            look="framed"
            text="채팅문의"
            icon={<DefaultIcon type="chat" size={vw(30)} fill={palette.blue} />}
            onPress={() => setDialog("chat")}
          />
        </View>
        <Rule />
        <View style={classes("flex-row align-center justify-between gap-20")}>
          <PackageLine regist={regist} prefix="총 " />
          {state === "request" && (
            <LessonButton
              isSmall
              look="framed"
              text="취소하기"
              onPress={() => setDialog("cancel")}
            />
          )}
          {state === "accept" && (
            <LessonButton isSmall text="결제하기" onPress={() => onOrderLesson(regist)} />
          )}
          {state === "paid" && (
            <View style={classes("h-68 px-24 rounded-12 flex-center bg-gray100")}>
              <Base isBold color={palette.stone700}>
                만나서 결제
              </Base>
            </View>
          )}
        </View>
        {hint ? (
          <View style={classes("flex-row flex-center gap-12 p-18 rounded-12 bg-sky100")}>
            <Base wordBreak color={palette.dark100}>
              {hint}
            </Base>
            {state === "request" && <Waiting />}
          </View>
        ) : null}
        {state === "paid" && (
          <LessonButton
            text="일정 확인하기"
            onPress={() => navigate(["LessonNavigator", "Status"], { classRegistId: id })}
          />
        )}
      </Panel>
      <RequestChatModal
        lesson={{ ...regist, center: centerName }}
        visible={dialog === "chat"}
        onCancel={close}
      />
      <CancelRegistModal
        regist={regist}
        visible={dialog === "cancel"}
        onCancel={close}
        onAccept={() => {
          // Closes without waiting for the answer, so the dialog stays closed even if the
          // cancelling fails. The card goes on showing the old state until its owner passes a new
          // one.
          close();
          onCancelRegist(id);
        }}
      />
    </View>
  );
}

/** A ring in blue and red that turns while the teacher decides. */
function Waiting() {
  // One turn takes 1.2 seconds. With only `to` given, it starts from the unrotated ring, and as
  // 360 degrees looks the same as none, the restart does not show. Linear timing keeps it from
  // slowing down at each turn's end. The red top edge is what makes the turning visible.
  return (
    <Animated.View
      style={[
        classes("w-26 h-26 rounded-13 border-4 border-blue border-top-red"),
        {
          animationName: { to: { transform: [{ rotate: "360deg" }] } },
          animationDuration: "1200ms",
          animationTimingFunction: "linear",
          animationIterationCount: "infinite",
        },
      ]}
    />
  );
}
