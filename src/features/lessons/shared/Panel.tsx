import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";

/** A white box on the pale page; `look` adds classes. */
export function Panel({ look = "", children }: { look?: string; children: ReactNode }) {
  return <View style={classes(`p-30 gap-24 rounded-20 bg-white shadow1 ${look}`)}>{children}</View>;
}

/** A scrolling column of panels, over a `footer` that stays at the bottom. */
export function PanelPage({ footer, children }: { footer?: ReactNode; children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[classes("flex bg-sky100"), { paddingBottom: bottom }]}>
      <ScrollView contentContainerStyle={classes("p-30 gap-20")}>{children}</ScrollView>
      {footer ? <View style={classes("px-30 pt-16 pb-30")}>{footer}</View> : null}
    </View>
  );
}

/** A grey label with its value at the right: a text, or views of one's own. */
export function Fact({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={classes("flex-row justify-between gap-30")}>
      <Base size={26} color={palette.gray200}>
        {label}
      </Base>
      {typeof children === "string" ? (
        <Base size={26} isBold wordBreak style={classes("text-right")}>
          {children}
        </Base>
      ) : (
        <View style={classes("flex-shrink align-flex-end gap-4")}>{children}</View>
      )}
    </View>
  );
}

export const Rule = () => <View style={[classes("bg-slate100"), { height: Math.max(vw(2), 1) }]} />;
