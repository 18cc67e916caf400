/*
 * Draws a row of tabs with a red underline that slides to the active one, and a button that opens
 * the search. The tabs report their measured places, and the underline takes its own from the
 * place stored for the active index. The parent holds that index and hears of presses through
 * onPress.
 */
import { useState } from "react";
import { type LayoutChangeEvent, type LayoutRectangle, Pressable, View } from "react-native";
import Animated from "react-native-reanimated";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { Touch } from "@/ui/Touch";

interface MenuProps {
  labels: string[];
  active: number;
  onPress: (index: number) => void;
}

/** The names of the pages, the one in view underlined, and the way to the search. */
export function Menu({ labels, active, onPress }: MenuProps) {
  const [layouts, setLayouts] = useState<Record<number, LayoutRectangle>>({});
  // Undefined until the active tab has been measured; no underline is drawn before that.
  const underlined = layouts[active];

  // Tabs can report in one batch, so each update builds on the latest state; spreading the layouts
  // of this render would lose the others' entries.
  function menuOnLayout({ nativeEvent: { layout } }: LayoutChangeEvent, index: number) {
    // A browser measures a screen that lies below another as empty.
    if (layout.width > 0) setLayouts((known) => ({ ...known, [index]: layout }));
  }

  // A tab's x counts from the tablist, but the underline is placed in the outer row, so the row's
  // padding of 30 is added. With the tab's own 20 that makes 50, where the label begins, and 20
  // off each side makes the width 40 less. These numbers must change together with px-30 and
  // px-20.
  return (
    <View style={classes("flex-row align-center gap-29 px-30 border-bottom-2 border-gray100")}>
      <View role="tablist" style={classes("flex flex-row justify-space-between h-100")}>
        {labels.map((label, index) => (
          <Pressable
            key={label}
            role="tab"
            aria-selected={index === active}
            style={classes("px-20 justify-center")}
            onLayout={(event) => menuOnLayout(event, index)}
            onPress={() => onPress(index)}
          >
            <Base isBold>{label}</Base>
          </Pressable>
        ))}
      </View>
      <Touch aria-label="랭킹 검색" hitSlop={vw(24)} onPress={() => navigate("RankingSearch")}>
        <DefaultIcon type="search" fill={palette.black} />
      </Touch>
      {underlined && (
        <Animated.View
          testID="underline"
          style={[
            classes("absolute bottom-n2 h-4 bg-red"),
            {
              left: underlined.x + vw(50),
              width: underlined.width - vw(40),
              transitionProperty: ["left", "width"],
              transitionDuration: 400,
            },
          ]}
        />
      )}
    </View>
  );
}
