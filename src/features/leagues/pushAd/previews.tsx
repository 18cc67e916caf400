/*
 * Imitates how a push notification looks on each platform, with placeholders for a title or copy
 * that is still empty. The iOS version is static and cuts the title after one line and the copy
 * after two. The Android version starts collapsed and gets a chevron if there is more to see. To
 * find that out it lays the text out twice, once visibly and once expanded and transparent, and
 * measures the second.
 */
import { useState } from "react";
import { View, type LayoutChangeEvent } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Chevron } from "@/ui/icons/drawings";
import { Picture } from "@/ui/media/Picture";
import { Touch } from "@/ui/Touch";

interface PreviewProps {
  title: string;
  copy: string;
}

const logo: number = require("@/assets/app/icon.png");
const NO_TITLE = "대회명을 입력해주세요.";
const NO_COPY = "광고 문구를 입력해주세요.";
const BANNER = "flex-row align-center gap-16 p-20 rounded-30 bg-gray100";
/**
 * Both the line height of the Android text and the unit in which its height is judged. The two
 * must stay the same for `measure` to be right.
 */
const LINE = 34;

export function IosPushPreview({ title, copy }: PreviewProps) {
  return (
    <View style={classes(BANNER)}>
      <Picture source={logo} style={classes("w-68 h-68 rounded-16")} />
      <View style={classes("flex")}>
        <View style={classes("flex-row justify-between gap-10")}>
          <Base isBold wordBreak numberOfLines={1}>
            {title || NO_TITLE}
          </Base>
          <Base size={20} color={palette.gray200}>
            3분 전
          </Base>
        </View>
        <Base numberOfLines={2}>{copy || NO_COPY}</Base>
      </View>
    </View>
  );
}

export function AndroidPushPreview(props: PreviewProps) {
  const [isExpanded, setExpanded] = useState(false);
  // Derived from the unseen copy and not from the visible text, so expanding the preview doesn't
  // change it and the chevron stays for collapsing.
  const [isCut, setCut] = useState(false);
  // Collapsed text takes one line of title and one of copy, 2 × 34 = 68 before scaling. The limit
  // is 2.5 lines, or 85: two lines stay below it and three, at 102, exceed it, with half a line to
  // spare for rounding. The layout event fires again when typing changes the height.
  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    setCut(nativeEvent.layout.height > vw(LINE) * 2.5);

  return (
    <View style={classes(BANNER)}>
      <Picture source={logo} style={classes("w-68 h-68 rounded-34")} />
      <View style={classes("flex")}>
        <AndroidLines {...props} isExpanded={isExpanded} />
        {/* Unseen: how high the expanded text is tells whether the collapsed one is cut. */}
        <View aria-hidden style={classes("absolute left-0 right-0 opacity-0")} onLayout={measure}>
          <AndroidLines {...props} isExpanded />
        </View>
      </View>
      {isCut && (
        <Touch
          aria-label={isExpanded ? "접기" : "펼치기"}
          hitSlop={16}
          onPress={() => setExpanded(!isExpanded)}
        >
          <View style={{ transform: [{ scaleY: isExpanded ? -1 : 1 }] }}>
            <Chevron color={palette.gray200} />
          </View>
        </Touch>
      )}
    </View>
  );
}

/**
 * Expanded, the title may take two lines and the copy three; collapsed, each has one. Every text
 * gets the same line height, the smaller time included, so that the total height is a whole number
 * of lines.
 */
function AndroidLines({ title, copy, isExpanded }: PreviewProps & { isExpanded: boolean }) {
  const line = classes(`lh-${LINE}`);
  return (
    <>
      <View style={classes("flex-row gap-10")}>
        <Base isBold wordBreak numberOfLines={isExpanded ? 2 : 1} style={line}>
          {title || NO_TITLE}
        </Base>
        <Base size={20} color={palette.gray200} style={line}>
          오후 7:10
        </Base>
      </View>
      <Base numberOfLines={isExpanded ? 3 : 1} style={line}>
        {copy || NO_COPY}
      </Base>
    </>
  );
}
