import { useRef, useState } from "react";
import { Pressable, View } from "react-native";

import { classes } from "@/core/styles";

import { Base } from "../Base";
import { Material } from "../fields/Material";
import { AcceptModal } from "../modals/AcceptModal";
import { Modal } from "../modals/Modal";
import type { SwitchingModalHandle } from "../modals/types";

export default function Modals() {
  return (
    <View style={classes("gap-60")}>
      <AcceptModals />
    </View>
  );
}

function Open({ name, onPress }: { name: string; onPress: () => void }) {
  return (
    <Pressable role="button" onPress={onPress} style={classes("bg-sky600 px-30 py-24 rounded-16")}>
      <Base size={26}>{name}</Base>
    </Pressable>
  );
}

function AcceptModals() {
  const menu = useRef<SwitchingModalHandle>(null);
  const question = useRef<SwitchingModalHandle>(null);
  const done = useRef<SwitchingModalHandle>(null);
  const locked = useRef<SwitchingModalHandle>(null);
  const form = useRef<SwitchingModalHandle>(null);
  const [name, setName] = useState("");

  return (
    <View style={classes("gap-20")}>
      <Base isBold>Modal, AcceptModal</Base>
      <Open name="메뉴에서 삭제까지" onPress={() => menu.current?.setVisible(true)} />
      <Open name="업데이트 안내" onPress={() => locked.current?.setVisible(true)} />
      <Open name="입력" onPress={() => form.current?.setVisible(true)} />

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
        acceptText="업데이트 하러가기"
        bodyStyles={classes("rounded-32")}
        onBackdropPress={() => {}}
        onBackPress={() => {}}
      >
        <View style={classes("px-30 py-50 gap-20 align-center")}>
          <Base size={36} isBold style={classes("text-center")}>
            새로운 버전이{"\n"}업데이트 되었어요!
          </Base>
          <Base>v3.10.0 으로 업데이트해주세요😊</Base>
        </View>
      </AcceptModal>

      <AcceptModal ref={form} avoidKeyboard disabled={!name} acceptText="저장">
        <View style={classes("p-40")}>
          <Material label="클럽 이름" value={name} onChangeText={setName} />
        </View>
      </AcceptModal>
    </View>
  );
}
