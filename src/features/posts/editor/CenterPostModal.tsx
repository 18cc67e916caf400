/*
 * Lays out a confirmation dialog around a switch whose value the parent owns. Accepting only calls
 * `accept`; the push choice travels separately through `onChangePush`, so the parent must combine
 * the two when it saves. Nothing is stored or sent from here.
 */
import type { Ref } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Logo } from "@/ui/icons/drawings";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { Switch } from "@/ui/switches/Switch";

/**
 * Serves both as the visible text and as the switch's `aria-label`, so that a screen reader
 * announces the same words that are on screen.
 */
const PUSH_LABEL = "상주클럽원에게 푸시를 발송합니다.";

interface CenterPostModalProps {
  /**
   * Goes straight to `AcceptModal`. There is no visibility prop, so the parent works the dialog
   * through this handle.
   */
  ref: Ref<SwitchingModalHandle>;
  sendsPush: boolean;
  /**
   * Must update the parent's `sendsPush`, because the switch shows that value and keeps none of
   * its own here.
   */
  onChangePush: (sendsPush: boolean) => void;
  accept: () => void;
}

/** Asks before a post goes on a centre's board, and whether the clubs based there get a push. */
export function CenterPostModal({ ref, sendsPush, onChangePush, accept }: CenterPostModalProps) {
  return (
    <AcceptModal
      ref={ref}
      theme={palette.red}
      cancelTheme={palette.gray500}
      bodyStyles={classes("w-580 rounded-30")}
      accept={accept}
    >
      <View style={classes("p-40 align-center")}>
        <View style={classes("align-self-flex-end mb-24")}>
          <Logo width={vw(110)} />
        </View>
        {["게시글을", "등록하시겠습니까?"].map((line) => (
          <View key={line}>
            <View style={classes("absolute left-0 right-0 bottom-6 h-18 bg-pink100")} />
            <Base size={45} isBold style={classes("lh-64")}>
              {line}
            </Base>
          </View>
        ))}
        <Base size={25} isBold style={classes("mt-36 text-center lh-38")}>
          {"공지, 이벤트 등 소식 알림을\n상주 클럽원 모두에게 발송됩니다."}
        </Base>
        <View style={classes("mt-36 w-full p-24 rounded-20 bg-slate50 flex-row align-center")}>
          <Base style={classes("flex")}>{PUSH_LABEL}</Base>
          <Switch
            aria-label={PUSH_LABEL}
            size="sm"
            reverse
            value={sendsPush}
            onChange={onChangePush}
          />
        </View>
      </View>
    </AcceptModal>
  );
}
