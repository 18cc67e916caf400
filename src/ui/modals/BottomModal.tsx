import type { ReactNode } from "react";
import { View } from "react-native";

import { classes, vw } from "@/core/styles";

import { Base } from "../Base";
import { Touch } from "../Touch";
import { Gap } from "./Gap";
import { SheetBox } from "./SheetBox";
import { BoxContent, SlideUpModal } from "./SlideUpModal";

interface BottomModalProps {
  isVisible: boolean;
  onCancel: () => void;
  /** Shows the link "오늘하루보지않기"; its owner remembers the day and closes. */
  isNotToday?: () => void;
  /** Shows the link "창닫기". */
  close?: () => void;
  /** Of the top corners, in design units. */
  radius?: number;
  label?: string;
  children?: ReactNode;
}

/** A white sheet at the bottom of the screen, with its links above it. */
export function BottomModal({
  isVisible,
  onCancel,
  isNotToday,
  close,
  radius,
  label,
  children,
}: BottomModalProps) {
  return (
    <SlideUpModal
      isVisible={isVisible}
      onClose={onCancel}
      label={label}
      style={classes("justify-flex-end")}
    >
      {(isNotToday || close) && (
        <View
          style={classes(`flex-row px-48 ${close ? "justify-space-between" : "justify-flex-end"}`)}
        >
          {isNotToday ? <SheetLink text="오늘하루보지않기" onPress={isNotToday} /> : <Gap />}
          {close && <SheetLink text="창닫기" onPress={close} />}
        </View>
      )}
      <SheetBox radius={radius}>
        <BoxContent>{children}</BoxContent>
      </SheetBox>
    </SlideUpModal>
  );
}

/** The shade keeps a link apart from the words of the screen beneath it. */
function SheetLink({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Touch
      hitSlop={vw(24)}
      style={[
        classes("mb-16 mx-n20 px-20 py-8 rounded-30"),
        { backgroundColor: "rgba(0, 0, 0, 0.75)" },
      ]}
      onPress={onPress}
    >
      <Base size={26} style={classes("text-white")}>
        {text}
      </Base>
    </Touch>
  );
}
