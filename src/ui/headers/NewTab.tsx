import type { StackNavigationOptions } from "@react-navigation/stack";
import type { ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { haptics } from "@/core/haptics";
import { type PaletteColor } from "@/core/palette";
import { classes } from "@/core/styles";

import { DefaultIcon } from "../icons/DefaultIcon";
import { ScaleButton } from "../ScaleButton";
import { pressBack, type HeaderNavigation } from "./back";
import { HeaderBar, HeaderTitle } from "./HeaderBar";

export interface NewTabProps {
  navigation: HeaderNavigation;
  title?: string;
  /** Laid over the bar, mostly for its background. */
  style?: StyleProp<ViewStyle>;
  /** Replaces the way back, but not that of the phone's button: `useBackButton` sets both. */
  onBack?: () => void;
  right?: ReactNode;
  share?: () => void;
}

/** The header of stacked screens. */
export function NewTab({ navigation, title, style, onBack, right, share }: NewTabProps) {
  function goBack() {
    void haptics.selection();
    pressBack(navigation);
  }

  return (
    <HeaderBar style={style}>
      <ScaleButton aria-label="뒤로" scale={1.1} hitSlop={12} onPress={onBack ?? goBack}>
        <DefaultIcon type="back" />
      </ScaleButton>
      <HeaderTitle>{title}</HeaderTitle>
      {(right || share) && (
        <View style={classes("ml-auto flex-row align-center")}>
          {right}
          {share && (
            <ScaleButton aria-label="공유" scale={1.1} hitSlop={12} onPress={share}>
              <DefaultIcon type="share" fill="#000" />
            </ScaleButton>
          )}
        </View>
      )}
    </HeaderBar>
  );
}

/** The options of a screen whose header has the colour of the page under it. */
export const headerOn = (color: PaletteColor): StackNavigationOptions => ({
  header: ({ navigation, options }) => (
    <NewTab navigation={navigation} title={options.title} style={classes(`bg-${color}`)} />
  ),
});
