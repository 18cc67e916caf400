/*
 * Draws two pills that choose the order of a list. No state is kept here: order decides which pill
 * looks chosen, and a press passes the pill's value to onChangeOrder by way of useMemberAction.
 * The look therefore changes only when the parent hands down a new order.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes, vw } from "@/core/styles";
import { JOIN_FIRST } from "@/features/posts/shared/writeGate";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { ring } from "@/ui/icons/shapes";
import { ScaleButton } from "@/ui/ScaleButton";

import type { ListOrder } from "./types";

const pills = [
  { value: "latest", label: "전체" },
  { value: "location", label: "나의관심지역" },
] as const;

/**
 * Drawn for the 20 by 20 grid given to Drawing. The arc runs from x 3.5 to 16.5, which is 13 or
 * twice its radius of 6.5, so it is a half circle around (10, 8). The ring gets the same point,
 * and the two have to be moved together.
 */
const marker =
  "M10 18.5C6.2 14.9 3.5 11.6 3.5 8A6.5 6.5 0 0 1 16.5 8C16.5 11.6 13.8 14.9 10 18.5Z" +
  ring(10, 8, 2.4);

interface LocationFilterProps {
  order: ListOrder;
  onChangeOrder: (next: ListOrder) => void;
}

export function LocationFilter({ order, onChangeOrder }: LocationFilterProps) {
  // The action is wrapped rather than the button disabled, so both pills stay pressable for
  // everybody.
  const asMember = useMemberAction(JOIN_FIRST);

  return (
    <View role="tablist" style={classes("flex-row gap-14")}>
      {pills.map(({ value, label }) => {
        const isChosen = value === order;
        const color = isChosen ? palette.black : palette.gray200;
        return (
          <ScaleButton
            key={value}
            role="tab"
            aria-selected={isChosen}
            hitSlop={{ top: vw(10), bottom: vw(10) }}
            style={[
              classes("flex-row flex-center gap-6 h-64 px-26 rounded-32 border-2"),
              classes(isChosen ? "bg-white border-dark100" : "bg-gray400 border-gray400"),
            ]}
            onPress={() => asMember(() => onChangeOrder(value))}
          >
            {value === "location" && (
              <Drawing
                shapes={[isChosen ? { area: marker } : { line: marker }]}
                grid={[20, 20]}
                stroke={1.6}
                width={vw(28)}
                height={vw(28)}
                color={color}
              />
            )}
            <Base size={26} isBold={isChosen} color={color}>
              {label}
            </Base>
          </ScaleButton>
        );
      })}
    </View>
  );
}
