/*
 * Draws the congratulation shown over a new club's administration, with a list of the settings
 * that its founder should fill in. It holds no state of its own and passes `isVisible` straight to
 * the modal.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Logo } from "@/ui/icons/drawings";
import { Modal } from "@/ui/modals/Modal";

/**
 * Ends in "3) " without a line break because the third entry follows as a nested text in red;
 * anything added after it would push that entry off its number.
 */
const settings = "1) 회원관리\n  - 핸디설정\n  - 기준에버설정\n\n2) 게시판관리\n\n3) ";

/** Greets the founder of a club. `isVisible` counts only when it is mounted. */
export function ClubWelcomeModal({ isVisible }: { isVisible: boolean }) {
  return (
    <Modal isVisible={isVisible} bodyStyles={classes("rounded-20")}>
      <View style={classes("h-150 flex-center bg-blue")}>
        <Logo width={vw(200)} color={palette.white} />
      </View>
      <View style={classes("px-40 pt-44 pb-40 gap-20")}>
        <Base size={36} isBold style={classes("text-center")}>
          클럽 개설을 축하합니다.
        </Base>
        <Base size={26} isBold color={palette.blue} style={classes("text-center lh-40")}>
          {"우리 클럽의 운영 설정을 꼭\n등록해주세요. (클럽관리)"}
        </Base>
        <View style={classes("mt-10 py-30 align-center rounded-16 bg-slate50")}>
          <Base size={26} style={classes("lh-36")}>
            {settings}
            <Base size={26} color={palette.red}>
              점수입력관리
            </Base>
          </Base>
        </View>
      </View>
    </Modal>
  );
}
