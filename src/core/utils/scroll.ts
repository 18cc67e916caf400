/*
 * Scrolls views and lists back to their start; a list needs just the two methods of `List`.
 */
import type { RefObject } from "react";
import type { ScrollView } from "react-native";

interface List {
  scrollToIndex(target: { index: number; viewPosition?: number }): void;
  scrollToOffset(target: { offset: number; animated?: boolean }): void;
}

/**
 * Does nothing while the ref is empty.
 */
export function toTop(view: RefObject<ScrollView | null>): void {
  view.current?.scrollTo({ y: 0 });
}

export function toTopFlatList(list: List): void {
  list.scrollToIndex({ index: 0, viewPosition: 0.5 });
}

export function toTopFlatListOffset(list: List): void {
  list.scrollToOffset({ offset: 0, animated: true });
}
