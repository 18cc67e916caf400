/*
 * Draws a header that floats over a picture, and the row of items it shares with
 * MissionTransparentTab. TransparentTab supplies the positioned bar, the white colour and the
 * scrim; PlainHeaderItems turns the given callbacks into buttons. Back presses go to pressBack
 * unless the caller passes onBack.
 */
import { StatusBar } from "expo-status-bar";
import type { ReactNode } from "react";
import { TouchableOpacity, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { DefaultIcon } from "../icons/DefaultIcon";
import { BackArrow } from "../icons/drawings";
import { Picture } from "../media/Picture";
import { Reach } from "../Reach";
import { pressBack, type HeaderNavigation } from "./back";
import { HeaderBar, HeaderTitle } from "./HeaderBar";

const kakao: number = require("@/assets/kakao.png");

export interface PlainHeaderProps {
  navigation: HeaderNavigation;
  title?: string;
  /**
   * Takes the place of pressBack entirely, so its focus check and a screen's own way back do not
   * apply.
   */
  onBack?: () => void;
  right?: ReactNode;
  share?: () => void;
  kakaoShare?: () => void;
}

/** The back button, title and actions of the transparent headers; without haptics. */
export function PlainHeaderItems({
  navigation,
  title,
  onBack,
  right,
  share,
  kakaoShare,
  color,
  hasScrim = false,
}: PlainHeaderProps & { color: string; hasScrim?: boolean }) {
  // The back arrow is there in any case; right, share and kakaoShare appear only when given, and a
  // lone one reaches the right edge through ml-auto.
  return (
    <>
      <TouchableOpacity
        role="button"
        aria-label="뒤로"
        hitSlop={12}
        onPress={onBack ?? (() => pressBack(navigation))}
      >
        <Reach slop={12} />
        {hasScrim && <Scrim />}
        <BackArrow color={color} />
      </TouchableOpacity>
      <HeaderTitle>{title}</HeaderTitle>
      {right && <View style={classes("ml-auto flex-row align-center")}>{right}</View>}
      {share && (
        <TouchableOpacity
          role="button"
          aria-label="공유"
          hitSlop={12}
          onPress={share}
          style={classes("ml-auto")}
        >
          <Reach slop={12} />
          {hasScrim && <Scrim />}
          <DefaultIcon type="share" fill={color} />
        </TouchableOpacity>
      )}
      {kakaoShare && (
        <TouchableOpacity
          role="button"
          aria-label="카카오톡으로 공유"
          onPress={kakaoShare}
          style={classes("ml-auto")}
        >
          <Picture source={kakao} color="transparent" style={classes("w-70 h-70 rounded-35")} />
        </TouchableOpacity>
      )}
    </>
  );
}

/** A dark disc behind a white icon, which a light or missing picture would swallow. */
function Scrim() {
  // The n12 offsets let it reach 12 units past the button's box on each side, and the negative
  // z-index keeps it behind the icon.
  return (
    <View
      style={classes(
        "absolute top-n12 right-n12 bottom-n12 left-n12 rounded-60 bg-black opacity-0.45 z-index-n1",
      )}
    />
  );
}

/** Lies without a background over the top of a full-bleed screen. */
export function TransparentTab(props: PlainHeaderProps) {
  // Absolute position lets the screen start at the very top, under the bar; w-full is then needed,
  // as the bar no longer stretches to its parent. These classes replace the white background and
  // side padding that HeaderBar sets.
  return (
    <HeaderBar style={classes("position-absolute w-full px-32 bg-transparent")}>
      <StatusBar style="dark" />
      <PlainHeaderItems {...props} color={palette.white} hasScrim />
    </HeaderBar>
  );
}
