/*
 * Opens the app's dialogs from buttons, in two groups for the two ways in which they are
 * controlled. ByReference holds refs and calls setVisible or switch on a modal's handle, so no
 * state here says what is open. ByProperty holds one state value that names the open dialog, and
 * each dialog compares it with its own name for isVisible. The groups share nothing, so closing a
 * dialog in one leaves the other as it is.
 */
import { useRef, useState } from "react";
import { Pressable, ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";

import { Base } from "../Base";
import { Material } from "../fields/Material";
import { AcceptModal } from "../modals/AcceptModal";
import { BottomModal } from "../modals/BottomModal";
import { BottomSheet } from "../modals/BottomSheet";
import { CloseModal } from "../modals/CloseModal";
import { ConfirmModal } from "../modals/ConfirmModal";
import { Modal } from "../modals/Modal";
import { NewConfirmModal } from "../modals/NewConfirmModal";
import { SimpleAcceptModal } from "../modals/SimpleAcceptModal";
import { SnapShotModal } from "../modals/SnapShotModal";
import { TitledBottomModal } from "../modals/TitledBottomModal";
import { TitledConfirmModal } from "../modals/TitledConfirmModal";
import type { SwitchingModalHandle } from "../modals/types";
import { Group } from "./Group";
import { Open } from "./Open";

export default function Modals() {
  return (
    <View style={classes("gap-60")}>
      <ByReference />
      <ByProperty />
    </View>
  );
}

/**
 * The deletion path runs over three handles: the button shows menu, either entry of the menu
 * switches to question, and accepting question switches to done. The modals are siblings rendered
 * from the start, so the next handle is there when switch is called; rendering one only on demand
 * would pass null.
 */
function ByReference() {
  const menu = useRef<SwitchingModalHandle>(null);
  const question = useRef<SwitchingModalHandle>(null);
  const done = useRef<SwitchingModalHandle>(null);
  // Shown with cancelable off and with empty handlers for the backdrop and the back button, in
  // keeping with its text, which says that it closes on the confirm button.
  const locked = useRef<SwitchingModalHandle>(null);
  const form = useRef<SwitchingModalHandle>(null);
  const tall = useRef<SwitchingModalHandle>(null);
  // Held here rather than in the dialog, so the typed text is still there when the form opens
  // again. The save button is disabled while it is empty, and the first character enables it.
  const [name, setName] = useState("");

  return (
    <Group name="Modal, AcceptModal">
      <Open name="메뉴에서 삭제까지" onPress={() => menu.current?.setVisible(true)} />
      <Open name="닫을 수 없는 안내" onPress={() => locked.current?.setVisible(true)} />
      <Open name="입력" onPress={() => form.current?.setVisible(true)} />
      <Open
        name="토스트와 긴 안내"
        onPress={() => {
          // Toast and modal are requested in the same press, the toast first. The modal has 40
          // lines, numbered from 제1조 at index 0 to 제40조 at index 39.
          flash("약관이 바뀌었습니다.");
          tall.current?.setVisible(true);
        }}
      />

      <AcceptModal ref={tall} acceptText="동의" bodyStyles={classes("rounded-32")}>
        <View style={classes("p-40 gap-30")}>
          {Array.from({ length: 40 }, (_, index) => (
            <Base key={index}>{`제${index + 1}조 레인에서는 볼링화를 신습니다.`}</Base>
          ))}
        </View>
      </AcceptModal>

      <Modal ref={menu} fromBottom label="게시글 메뉴">
        <View style={classes("py-40")}>
          {["수정하기", "삭제하기"].map((text) => (
            <Pressable
              key={text}
              role="button"
              style={classes("px-50 py-30")}
              onPress={() => menu.current?.switch(question.current)}
            >
              <Base size={30}>{text}</Base>
            </Pressable>
          ))}
        </View>
      </Modal>
      <AcceptModal
        ref={question}
        withLogoMessage="정말 삭제하시겠습니까?\n삭제한 글은 되돌릴 수 없습니다."
        accept={() => question.current?.switch(done.current)}
      />
      <AcceptModal ref={done} cancelable={false} withLogoMessage="삭제되었습니다." />

      <AcceptModal
        ref={locked}
        cancelable={false}
        bodyStyles={classes("rounded-32")}
        onBackdropPress={() => {}}
        onBackPress={() => {}}
      >
        <View style={classes("px-30 py-50 gap-20 align-center")}>
          <Base size={36} isBold style={classes("text-center")}>
            본인인증이 필요해요
          </Base>
          <Base>확인을 눌러야 닫힙니다.</Base>
        </View>
      </AcceptModal>

      <AcceptModal ref={form} avoidKeyboard disabled={!name} acceptText="저장">
        <View style={classes("p-40")}>
          <Material label="클럽 이름" value={name} onChangeText={setName} />
        </View>
      </AcceptModal>
    </Group>
  );
}

/**
 * The one list behind the buttons, the type of `open` and the names compared below. `as const`
 * keeps the strings literal, so a misspelt comparison fails to compile. A new entry gets its
 * button by itself but opens nothing until a dialog compares `open` with it. NewConfirmModal is
 * listed twice, since its singleButton form needs a name of its own.
 */
const kinds = [
  "SimpleAcceptModal",
  "ConfirmModal",
  "NewConfirmModal",
  "NewConfirmModal, 버튼 하나",
  "CloseModal",
  "TitledConfirmModal",
  "TitledBottomModal",
  "BottomModal",
  "BottomSheet",
  "SnapShotModal",
] as const;

function ByProperty() {
  // A single value, so at most one dialog of this group is visible: setting another name hides the
  // former in the same update. It starts undefined, which matches no kind.
  const [open, setOpen] = useState<(typeof kinds)[number]>();
  // Works for whichever dialog is open, since there is just the one value to clear.
  const close = () => setOpen(undefined);

  // The dialogs stay in the tree and are told by isVisible when to show: pressing CloseModal makes
  // its own comparison true and the other nine false. The two titled dialogs take their body as a
  // content function, the others as children, and the titled ones' buttons take class names such
  // as w-260 for their style. Picking an order in the BottomSheet just closes it; the choice is
  // not kept.
  return (
    <Group name="isVisible">
      {kinds.map((kind) => (
        <Open key={kind} name={kind} onPress={() => setOpen(kind)} />
      ))}

      <SimpleAcceptModal
        isVisible={open === "SimpleAcceptModal"}
        title="출석체크 완료!"
        titleColor="text-blue"
        accept={{ text: "확인", onPress: close, bgColor: "bg-blue" }}
      >
        <Base size={28}>오늘도 토브린과 함께해 주셔서 감사합니다.</Base>
      </SimpleAcceptModal>

      <ConfirmModal
        isVisible={open === "ConfirmModal"}
        title="게임을 마감할까요?"
        confirm={{ text: "마감하기", onPress: () => flash("게임을 마감했습니다.") }}
        cancel={{ text: "취소", onPress: close }}
      >
        <Base size={28}>마감한 뒤에는 점수를 고칠 수 없습니다.</Base>
      </ConfirmModal>

      <NewConfirmModal
        isVisible={open === "NewConfirmModal"}
        title="응모하시겠어요?"
        confirm={{ text: "응모하기", onPress: close }}
        cancel={{ text: "다음에", onPress: close }}
      >
        <Base size={26}>핀 10개를 사용합니다.</Base>
      </NewConfirmModal>

      <NewConfirmModal
        isVisible={open === "NewConfirmModal, 버튼 하나"}
        singleButton
        title="10.00초 성공!"
        titleColor="text-red"
        confirm={{ text: "확인", onPress: close }}
        close={close}
      >
        <Base size={26}>핀 30개를 받았습니다.</Base>
      </NewConfirmModal>

      <CloseModal
        isVisible={open === "CloseModal"}
        title="이용 안내"
        close={{ text: "닫기", onPress: close }}
      >
        <Base size={26} wordBreak>
          하루에 한 번 참여할 수 있습니다.
        </Base>
      </CloseModal>

      <TitledConfirmModal
        isVisible={open === "TitledConfirmModal"}
        title="리그 참가 신청"
        content={() => <Base size={26}>참가비는 현장에서 결제합니다.</Base>}
        confirm={{ text: "신청하기", onPress: close, style: "w-260" }}
        cancel={{ text: "취소", onPress: close, style: "w-180" }}
      />

      <TitledBottomModal
        isVisible={open === "TitledBottomModal"}
        title="내 글을 더 눈에 띄게!"
        content={() => <Base size={28}>핀 10개로 제목을 강조할 수 있어요.</Base>}
        confirm={{ text: "강조하기", onPress: close, style: "w-400" }}
        cancel={{ text: "다음에", onPress: close, style: "w-200" }}
        close={close}
      />

      <BottomModal
        isVisible={open === "BottomModal"}
        onCancel={close}
        isNotToday={close}
        close={close}
      >
        <ScrollView style={classes("xh-500")} contentContainerStyle={classes("p-50 gap-30")}>
          <Base size={36} isBold>
            새로운 미션이 열렸어요
          </Base>
          {Array.from({ length: 20 }, (_, index) => (
            <Base key={index} size={26}>
              {`${index + 1}. 이번 주 스트라이크 챌린지`}
            </Base>
          ))}
        </ScrollView>
      </BottomModal>

      <BottomSheet isVisible={open === "BottomSheet"} onClose={close} stop={40} label="정렬">
        <View style={classes("p-50")}>
          {["최신순", "인기순", "댓글순"].map((order) => (
            <Pressable
              key={order}
              role="button"
              style={classes("h-88 justify-center")}
              onPress={close}
            >
              <Base size={30}>{order}</Base>
            </Pressable>
          ))}
        </View>
      </BottomSheet>

      <SnapShotModal isVisible={open === "SnapShotModal"} onCancel={close} isShareButton>
        <View style={classes("w-560 h-640 bg-blue flex-center gap-20")}>
          <Base size={120} isBold color={palette.white}>
            278
          </Base>
          <Base size={30} color={palette.white}>
            개인 최고 기록
          </Base>
        </View>
      </SnapShotModal>
    </Group>
  );
}
