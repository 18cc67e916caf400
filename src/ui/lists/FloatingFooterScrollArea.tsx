import type { ReactNode, Ref } from "react";
import {
  ScrollView,
  View,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from "react-native";

import { FloatingFooter } from "./FloatingFooter";
import { useFloatingFooter } from "./useScrollActions";

interface FloatingFooterScrollAreaProps extends Omit<ScrollViewProps, "onScroll"> {
  FloatingComponent?: ReactNode;
  FloatingComponentStyle?: StyleProp<ViewStyle>;
  /** The scroll view's own. */
  ref?: Ref<ScrollView>;
}

/** A page with something floating over its end, out of the way while the reader moves down. */
export function FloatingFooterScrollArea({
  FloatingComponent,
  FloatingComponentStyle,
  ...scroll
}: FloatingFooterScrollAreaProps) {
  const { footer, onScroll } = useFloatingFooter();
  return (
    <View style={{ flex: 1 }}>
      <ScrollView {...scroll} scrollEventThrottle={16} onScroll={onScroll} />
      <FloatingFooter shown={footer} style={FloatingComponentStyle}>
        {FloatingComponent}
      </FloatingFooter>
    </View>
  );
}
