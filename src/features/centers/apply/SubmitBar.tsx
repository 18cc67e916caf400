/*
 * Draws the bar below the application form: the consent checkbox, a link to the full terms and the
 * submit button. It keeps no state of its own; the tick follows the terms prop, and a press
 * reports the wished value to the parent, which has to pass it back before the box changes.
 */
import { Pressable, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { useBottomInset } from "@/ui/modals/useBottomInset";

import { TickIcon } from "./TickIcon";

interface SubmitBarProps {
  terms: boolean;
  /**
   * Receives the new value, not the old one: with terms false, a press calls it with true.
   */
  onChangeTerms: (terms: boolean) => void;
  /** Only the looks: a press on the grey button shows what is missing. */
  isReady: boolean;
  /**
   * Runs on a press even while isReady is false, so it has to check the form itself.
   */
  submit: () => void;
}

export function SubmitBar({ terms, onChangeTerms, isReady, submit }: SubmitBarProps) {
  const inset = useBottomInset();
  return (
    <View style={classes("bg-white border-top-2 border-gray100")}>
      <View style={classes("flex-row h-100")}>
        <Pressable
          role="checkbox"
          aria-label="이용약관 및 스코어 제휴 동의 (필수)"
          aria-checked={terms}
          style={classes("flex flex-row align-center gap-16 pl-30")}
          onPress={() => onChangeTerms(!terms)}
        >
          <TickIcon value={terms} theme={palette.red} />
          <Base>
            이용약관 및 스코어 제휴 동의 <Base color={palette.red}>(필수)</Base>
          </Base>
        </Pressable>
        <Pressable
          role="link"
          style={classes("px-30 justify-center")}
          onPress={() => navigate("ScoreInterlockTerms")}
        >
          <Base color={palette.gray200} style={classes("text-underline")}>
            보기
          </Base>
        </Pressable>
      </View>
      <Pressable
        role="button"
        style={[classes(isReady ? "bg-blue" : "bg-gray100"), { paddingBottom: inset }]}
        onPress={submit}
      >
        <View style={classes("h-100 flex-center")}>
          <Base size={28} isBold color={isReady ? palette.white : palette.gray200}>
            신청하기
          </Base>
        </View>
      </Pressable>
    </View>
  );
}
