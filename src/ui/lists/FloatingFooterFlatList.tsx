import { FlashList, type FlashListProps, type FlashListRef } from "@shopify/flash-list";
import type { ReactNode, Ref } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { FloatingFooter } from "./FloatingFooter";
import { useFloatingFooter } from "./useScrollActions";

interface FloatingFooterFlatListProps<Row> extends Omit<FlashListProps<Row>, "onScroll"> {
  FloatingComponent?: ReactNode;
  FloatingComponentStyle?: StyleProp<ViewStyle>;
  /** The list's own. */
  ref?: Ref<FlashListRef<Row>>;
}

/** A list with something floating over its end, out of the way while the reader moves down. */
export function FloatingFooterFlatList<Row>({
  FloatingComponent,
  FloatingComponentStyle,
  ...list
}: FloatingFooterFlatListProps<Row>) {
  const { footer, onScroll } = useFloatingFooter();
  return (
    <View style={{ flex: 1 }}>
      <FlashList {...list} scrollEventThrottle={16} onScroll={onScroll} />
      <FloatingFooter shown={footer} style={FloatingComponentStyle}>
        {FloatingComponent}
      </FloatingFooter>
    </View>
  );
}
