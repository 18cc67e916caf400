/*
 * Shows a question whose answer unfolds beneath it at a tap. Every card keeps its own open state,
 * so several can be open at once. The arrow, the weight of the title and the collapsed part all
 * follow that one state.
 */
import { Fragment, useState } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Collapsible } from "@/ui/Collapsible";
import { Html } from "@/ui/content/Html";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { Touch } from "@/ui/Touch";

import type { Faq } from "./types";

interface FaqCardProps {
  faq: Faq;
  /** Stands in blue wherever the title holds it. */
  highlight?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * The flat edge is at y 0 and the tip at y 12; `up` mirrors it on the same 20 by 12 grid, so
 * swapping them moves nothing.
 */
const down: Shape[] = [{ area: "M0 0H20L10 12Z" }];
const up: Shape[] = [{ area: "M0 12H20L10 0Z" }];

export function FaqCard({ faq, highlight, style }: FaqCardProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Splitting removes the word, and the render puts it back in blue before every piece but the
  // first. "볼링장 볼링화" split at "볼링" gives "", "장 " and "화". An empty word must not reach `split`,
  // which would cut the title into single characters.
  const pieces = highlight ? faq.title.split(highlight) : [faq.title];

  return (
    <View style={style}>
      <Touch
        aria-expanded={isOpen}
        style={classes("flex-row align-center p-30 nh-110 gap-30")}
        onPress={() => setIsOpen(!isOpen)}
      >
        <Base size={28} isBold={isOpen} style={classes("flex lh-42")}>
          {pieces.map((piece, index) => (
            <Fragment key={index}>
              {index > 0 && (
                <Base size={28} isBold={isOpen} color={palette.blue}>
                  {highlight}
                </Base>
              )}
              {piece}
            </Fragment>
          ))}
        </Base>
        <Drawing
          shapes={isOpen ? up : down}
          grid={[20, 12]}
          width={vw(20)}
          height={vw(12)}
          color={palette.gray200}
        />
      </Touch>
      <Collapsible collapsed={!isOpen}>
        <View style={classes("p-30 bg-slate50 border-top-2 border-gray100")}>
          <Html source={{ html: faq.content }} contentWidth={vw(660)} />
        </View>
      </Collapsible>
    </View>
  );
}
