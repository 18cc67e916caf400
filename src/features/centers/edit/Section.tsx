/*
 * Gives the parts of the edit page a common frame: a heading row with optional icon and hint, the
 * content, and an error line below it. It does not know the form; callers decide when an error may
 * be seen and pass undefined until then.
 */
import type { ComponentProps, ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { SmallIcon } from "@/ui/icons/SmallIcon";

interface SectionProps {
  title: string;
  hint?: string;
  /**
   * Taken from the props of SmallIcon, so an icon name it does not accept fails to compile.
   */
  icon?: ComponentProps<typeof SmallIcon>["type"];
  error?: string;
  children: ReactNode;
}

export function Section({ title, hint, icon, error, children }: SectionProps) {
  return (
    <View style={classes("mt-50")}>
      <View style={classes("flex-row align-center gap-10 mb-20")}>
        {icon && <SmallIcon type={icon} />}
        <Base role="heading" size={28} isBold>
          {title}
        </Base>
        {hint ? <Base color={palette.gray200}>{hint}</Base> : null}
      </View>
      {children}
      {error ? <InvalidFeedback>{error}</InvalidFeedback> : null}
    </View>
  );
}
