import type { ReactNode } from "react";
import { View } from "react-native";

import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Logo } from "@/ui/icons/drawings";

interface LogoNoticeProps {
  /** Large, and marked as with a pen. */
  lines: string[];
  /** What stands below them. */
  children?: ReactNode;
}

/** What a dialog has to say, under the app's name. */
export function LogoNotice({ lines, children }: LogoNoticeProps) {
  return (
    <>
      <View style={classes("align-flex-end pt-30 px-30")}>
        <Logo width={vw(110)} />
      </View>
      <View style={classes("align-center gap-24 pt-36 pb-60 px-30")}>
        <View>
          <View style={classes("position-absolute left-n10 right-n10 bottom-2 h-24 bg-pink")} />
          {lines.map((line) => (
            <Base key={line} size={40} isBold style={classes("text-center lh-54")}>
              {line}
            </Base>
          ))}
        </View>
        {children}
      </View>
    </>
  );
}
