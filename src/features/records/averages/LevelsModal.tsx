/*
 * Lists the level families in a dialog, a row for each, with the labels on the left and the
 * family's figure on the right. The opener controls it through the ref, which goes straight to the
 * `Modal`. The family's name links the two sources: `levels` gives the rows and `figures` the
 * drawings.
 */
import type { Ref } from "react";
import { ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vh } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { Figure } from "./Figure";
import { MarkedTitle } from "./MarkedTitle";
import { figures } from "./tierFigures";
import { levels } from "./tiers";

/** All levels with their figures. */
export function LevelsModal({ ref }: { ref: Ref<SwitchingModalHandle> }) {
  // The height is capped so that a long list scrolls inside the dialog.
  return (
    <Modal ref={ref} label="레벨기준" bodyStyles={classes("rounded-40")}>
      <ScrollView
        style={{ maxHeight: vh(1100) }}
        contentContainerStyle={classes("px-50 pt-50 pb-30")}
        showsVerticalScrollIndicator={false}
      >
        <MarkedTitle size={48} color={palette.pink100}>
          레벨기준
        </MarkedTitle>
        <View style={classes("mt-24")}>
          {levels.map(({ family, labels }, index) => (
            <Level key={family} family={family} labels={labels} isFirst={index === 0} />
          ))}
        </View>
      </ScrollView>
    </Modal>
  );
}

interface LevelProps {
  /**
   * Serves as the key of the row and to look up the figure, so it must be unique in `levels`.
   */
  family: string;
  labels: readonly string[];
  isFirst: boolean;
}

function Level({ family, labels, isFirst }: LevelProps) {
  // A family without a drawing still gets its row, with the place on the right left empty.
  const figure = figures[family];
  // Labels stand one to a line of 36, so two take 72 of the row's 102. `stroke` comes after the
  // spread and so wins over one in `listed`. The first row has no line above it.
  return (
    <View
      style={classes(
        `h-102 flex-row align-center justify-space-between ${isFirst ? "" : "border-top-1 border-top-gray100"}`,
      )}
    >
      <Base size={26} isBold style={classes("lh-36")}>
        {labels.join("\n")}
      </Base>
      <View style={classes("w-100 align-center")}>
        {figure && (
          <Figure {...figure.listed} layers={figure.layers} stroke={4.8} color={palette.black} />
        )}
      </View>
    </View>
  );
}
