/*
 * Puts a section list and a footer in one view that fills its parent. `useFloatingFooter` joins
 * the two: the list reports its scrolling to `onScroll`, and the `footer` value from the same hook
 * goes to the footer as `shown`.
 */
import type { ReactNode, Ref } from "react";
import {
  SectionList,
  View,
  type SectionListProps,
  type StyleProp,
  type ViewStyle,
} from "react-native";

import { FloatingFooter } from "./FloatingFooter";
import { useFloatingFooter } from "./useScrollActions";

/**
 * `onScroll` is left out because the hook's handler is set after the props are spread.
 */
interface FloatingFooterSectionListProps<Item, Section> extends Omit<
  SectionListProps<Item, Section>,
  "onScroll"
> {
  FloatingComponent?: ReactNode;
  FloatingComponentStyle?: StyleProp<ViewStyle>;
  /** The list's own. */
  ref?: Ref<SectionList<Item, Section>>;
}

/** `FloatingFooterFlatList` over sections. */
export function FloatingFooterSectionList<Item, Section = object>({
  FloatingComponent,
  FloatingComponentStyle,
  ...list
}: FloatingFooterSectionListProps<Item, Section>) {
  const { footer, onScroll } = useFloatingFooter();
  return (
    <View style={{ flex: 1 }}>
      <SectionList {...list} scrollEventThrottle={16} onScroll={onScroll} />
      <FloatingFooter shown={footer} style={FloatingComponentStyle}>
        {FloatingComponent}
      </FloatingFooter>
    </View>
  );
}
