/*
 * Renders a small caption above a bold title with an arrow, all of it one touch target that runs
 * onPress.
 */
import { TouchableOpacity, View } from "react-native";

import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";

interface SectionLinkProps {
  caption: string;
  /**
   * Kept to a single line and cut when too long, because it can be text from users such as the
   * name of a game.
   */
  title: string;
  onPress: () => void;
}

/** The heading of a block of the home tab, which leads to more. */
export function SectionLink({ caption, title, onPress }: SectionLinkProps) {
  return (
    <TouchableOpacity role="button" style={classes("px-30 gap-6")} onPress={onPress}>
      <Base size={28}>{caption}</Base>
      <View style={classes("flex-row align-center gap-12")}>
        <Base size={34} isBold numberOfLines={1} wordBreak>
          {title}
        </Base>
        <SmallIcon type="arrow-right" size={vw(26)} />
      </View>
    </TouchableOpacity>
  );
}
