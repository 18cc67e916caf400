/*
 * Explains the permissions in a modal that can't be cancelled and has a single button to go on. It
 * draws one row for each entry of `kinds`, in the given order, with the texts and the icon taken
 * from a table. It asks the phone for nothing itself: the parent learns through `onClosed` that
 * the modal is gone and does the asking then.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import type { PermissionKind } from "@/platform/permissions/types";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { ring } from "@/ui/icons/shapes";
import { AcceptModal } from "@/ui/modals/AcceptModal";

/**
 * A new `PermissionKind` needs an entry here, or the lookup by kind no longer compiles. The icons
 * are line paths on a grid of 24, and the ring is appended to the same path, so one shape draws
 * the whole icon.
 */
const rows = {
  photo: {
    title: "저장공간(선택)",
    use: "프로필/게시글/클럽/볼링장에 사진첨부, 파일저장",
    icon: "M3 7Q3 5 5 5H9.5L12 8H19Q21 8 21 10V17Q21 19 19 19H5Q3 19 3 17Z",
  },
  location: {
    title: "위치정보(선택)",
    use: "내주변의 클럽/볼링장 안내",
    icon: `M12 21C8 17 5 13.5 5 10A7 7 0 0 1 19 10C19 13.5 16 17 12 21Z${ring(12, 10, 2.5)}`,
  },
  camera: {
    title: "카메라(선택)",
    use: "프로필/게시글/클럽/볼링장 콘텐츠용 사진촬영",
    icon: `M5 7H7.5L9 4.5H15L16.5 7H19Q21 7 21 9V17Q21 19 19 19H5Q3 19 3 17V9Q3 7 5 7Z${ring(12, 12.5, 3.2)}`,
  },
};

interface PermissionPromptProps {
  /**
   * May be only some of the kinds. An empty list would leave the heading and the note with nothing
   * between them, so the parent renders this only when there is something to ask.
   */
  kinds: PermissionKind[];
  /**
   * Tied to the hiding of the modal and not to the press, so that the phone's own question does
   * not come up while this one is still on screen.
   */
  onClosed: () => void;
}

/** Says what the permissions are for, before the phone asks for them. */
export function PermissionPrompt({ kinds, onClosed }: PermissionPromptProps) {
  // `isVisible` is true as long as this is mounted; the parent ends it by no longer rendering it
  // after `onClosed`.
  return (
    <AcceptModal isVisible cancelable={false} acceptText="다음" onModalHide={onClosed}>
      <View style={classes("px-40 pt-56 pb-44 gap-32")}>
        <Base size={32} isBold role="heading" style={classes("text-center lh-46 mb-8")}>
          {"본 앱을 이용하기 위해 \n 다음의 앱 권한을 허용해주세요."}
        </Base>
        {kinds.map((kind) => (
          <View key={kind} style={classes("flex-row align-center gap-20")}>
            <View style={classes("w-80 h-80 rounded-40 flex-center bg-sky600")}>
              <Drawing
                shapes={[{ line: rows[kind].icon }]}
                grid={[24, 24]}
                width={vw(44)}
                height={vw(44)}
                color={palette.blue}
              />
            </View>
            <View style={classes("flex gap-4")}>
              <Base size={28} isBold>
                {rows[kind].title}
              </Base>
              <Base size={22} color={palette.stone700}>
                {rows[kind].use}
              </Base>
            </View>
          </View>
        ))}
        <Base size={22} color={palette.stone700} style={classes("text-center lh-34 mt-8")}>
          {"*선택적 항목을 허용하지 않을경우\n일부 서비스 이용이 제한될 수 있습니다"}
        </Base>
      </View>
    </AcceptModal>
  );
}
