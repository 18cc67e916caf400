import { useImperativeHandle, useRef } from "react";
import { ScrollView, View } from "react-native";

import { isTyping } from "../typing";
import type { KeyboardFooterProps, KeyboardProviderProps, KeyboardScrollViewProps } from "./types";

// In a browser the keyboard shrinks the page (see the viewport in index.html), so no library is needed.

export function KeyboardProvider({ children }: KeyboardProviderProps) {
  return children;
}

/** Scrolls the focused field into view when the keyboard takes its room or content pushes it away. */
export function KeyboardScrollView({
  clearance,
  footerHeight,
  onLayout,
  onContentSizeChange,
  ref,
  ...props
}: KeyboardScrollViewProps) {
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle<ScrollView | null, ScrollView | null>(ref, () => scroller.current, []);
  const height = useRef(0);

  /** `onlyIfNear`: leave a field alone that the user has scrolled away from. */
  function revealField(onlyIfNear: boolean) {
    const page: unknown = scroller.current?.getScrollableNode();
    const field = document.activeElement;
    if (!(page instanceof HTMLElement) || !field || !isTyping() || !page.contains(field)) return;
    const visible = page.getBoundingClientRect();
    const { top, bottom } = field.getBoundingClientRect();
    if (onlyIfNear && top > visible.bottom + clearance) return;
    const hidden = Math.min(bottom + clearance - visible.bottom, top - visible.top);
    if (hidden > 0) page.scrollTop += hidden;
  }

  return (
    <ScrollView
      {...props}
      ref={scroller}
      onLayout={(event) => {
        if (event.nativeEvent.layout.height < height.current) revealField(false);
        height.current = event.nativeEvent.layout.height;
        onLayout?.(event);
      }}
      onContentSizeChange={(...size) => {
        revealField(true);
        onContentSizeChange?.(...size);
      }}
    />
  );
}

export function KeyboardFooter(props: KeyboardFooterProps) {
  return <View {...props} />;
}
