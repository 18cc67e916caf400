/*
 * Shows one application as a card with the centre's name and address and, for a state listed in
 * looks, a line on its progress with a button. The button leads to the centre's own screens or
 * calls edit, which leaves it to the parent how the form is opened.
 */
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import { joinAddress } from "./draft";
import type { CenterApplication } from "./types";

type Look = Record<"title" | "color" | "description" | "button", string>;

/**
 * By the state of an application. Being Partial, a lookup may give undefined, which makes the
 * compiler insist on the check before look is used.
 */
const looks: Partial<Record<string, Look>> = {
  W: {
    title: "신청완료",
    color: palette.black,
    description: "심사대기중(2~3일소요).",
    button: "수정",
  },
  F: {
    title: "등록보류",
    color: palette.blue,
    description: "등록정보 보완후 재신청해주세요.",
    button: "재신청",
  },
  T: {
    title: "등록완료",
    color: palette.red,
    description: "볼링장 정보를 관리해보세요.",
    button: "볼링장관리",
  },
};

export function ApplyCard({ apply, edit }: { apply: CenterApplication; edit: () => void }) {
  // A state other than W, F and T finds no look. The card then ends after the address, and without
  // the button onPress cannot be reached.
  const look = looks[apply.state];

  // T goes to the centre's screens. W and F both open the form, under different labels.
  function onPress() {
    if (apply.state === "T") navigate("CentersNavigation", { center_idx: apply.center_idx });
    else edit();
  }

  return (
    <View style={classes("p-30 gap-8 rounded-20 border-2 border-gray100")}>
      <Base size={30} isBold>
        {apply.center_name}
      </Base>
      <Base color={palette.blue}>{joinAddress(apply.addr1, apply.addr2)}</Base>
      {look && (
        <View style={classes("flex-row align-center gap-16 mt-24")}>
          <DefaultIcon type="comment" />
          <View style={classes("flex gap-4")}>
            <Base isBold>
              <Base isBold color={look.color}>
                {look.title}
              </Base>
              되었습니다.
            </Base>
            <Base size={22} color={palette.gray200}>
              {look.description}
            </Base>
          </View>
          <ScaleButton
            style={[
              classes("nw-140 h-72 px-24 rounded-36 flex-center"),
              { backgroundColor: look.color },
            ]}
            onPress={onPress}
          >
            <Base isBold color={palette.white}>
              {look.button}
            </Base>
          </ScaleButton>
        </View>
      )}
    </View>
  );
}
