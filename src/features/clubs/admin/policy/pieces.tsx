/*
 * Gives the policy screens their common look: a heading, a grey panel and the cards that lie in
 * it.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

export function PolicyTitle({ children }: { children: string }) {
  return (
    <Base size={36} isBold role="heading" style={classes("px-40 pt-30 pb-36 lh-52")}>
      {children}
    </Base>
  );
}

export function PolicyPanel({ children }: { children: ReactNode }) {
  return <View style={classes("p-30 mb-20 gap-20 bg-gray400")}>{children}</View>;
}

/**
 * Leaving isOff out gives the white card, which suits cards that have no switch.
 */
export function PolicyCard({ isOff, children }: { isOff?: boolean; children: ReactNode }) {
  return (
    <View style={classes(`px-30 py-24 gap-8 rounded-20 ${isOff ? "bg-gray300" : "bg-white"}`)}>
      {children}
    </View>
  );
}
