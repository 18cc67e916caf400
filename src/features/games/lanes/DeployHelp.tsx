/*
 * Draws a tappable line with a question mark, which opens a dialog holding a carousel with one
 * page for each way of placing bowlers. The line and the dialog are joined by a ref alone: a press
 * calls setVisible on the dialog's handle, so no visibility state is kept here. The pages come
 * from a constant list, and their titles are taken from the plan module, so they read the same as
 * the buttons that start a placement.
 */
import { useRef } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Carousel } from "@/ui/Carousel";
import { Highlight } from "@/ui/Highlight";
import { Logo } from "@/ui/icons/drawings";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { Touch } from "@/ui/Touch";

import { typeText } from "./plan";

/**
 * One entry makes one page. The note is optional: the SELF entry has none, and renderItem tests
 * for it, so that page ends after its text.
 */
const pages = [
  {
    title: typeText.S,
    text: "기준에버 상위클럽원에게\n레인수별 1시드를 부여한후\n테이블별 평균에버를 고려하여 배치합니다.",
    note: "(테이블별 평균을 고려하려면 pick!)",
  },
  {
    title: typeText.A,
    text: "전체 참여인원의 에버를 산정 후\n각 레인별 평균과\n최대한 비슷하도록 배치합니다.",
    note: "(레인별 평균에버가 중요하면 pick!)",
  },
  { title: typeText.SELF, text: "각 레인에 참여 인원을\n직접 선택하여 배치합니다." },
];

/** The line that opens the explanation of the three ways to place bowlers. */
export function DeployHelp() {
  // Null until the dialog has mounted, hence the optional call in onPress.
  const modal = useRef<SwitchingModalHandle>(null);
  return (
    <>
      <Touch
        style={classes("h-80 flex-row flex-center gap-12")}
        onPress={() => modal.current?.setVisible(true)}
      >
        <Base size={26} color={palette.dark100}>
          레인배치 기준이 궁금하세요?
        </Base>
        <View style={classes("w-38 h-38 rounded-19 flex-center border-2 border-blue")}>
          <Base size={22} isBold color={palette.blue}>
            ?
          </Base>
        </View>
      </Touch>
      <AcceptModal
        ref={modal}
        label="레인배치 기준"
        cancelable={false}
        theme={palette.red}
        bodyStyles={classes("w-590 rounded-20")}
      >
        <View style={classes("p-30 pb-40 align-flex-end")}>
          <Logo width={vw(110)} />
          <Carousel
            data={pages}
            width={vw(530)}
            paginationStyle={{ activeColor: palette.red }}
            renderItem={({ item }) => (
              <View style={classes("pt-24 pb-10 align-center gap-28")}>
                <Highlight size={50}>{item.title}</Highlight>
                <Base size={26} isBold style={classes("text-center lh-42")}>
                  {item.text}
                </Base>
                {item.note ? (
                  <Base size={22} color={palette.blue}>
                    {item.note}
                  </Base>
                ) : null}
              </View>
            )}
          />
        </View>
      </AcceptModal>
    </>
  );
}
